/*
 * Fills two scrolling areas with 20 heads and 40 level buttons, each made from a template text
 * with its number written in.
 */
#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "engine/scene/template.h"

#include <fmt/format.h>

namespace app {

using namespace engine;

namespace {

class ScrollPage : public Page {
private:
    void Created() override {
        // The sprite numbers are padded to two digits, so they run from head-01 to head-20.
        for (int i = 1; i <= 20; ++i)
            Template::FromText(fmt::format(R"(<Image sprite="head-{:02}" h="190"/>)", i), "Head")
                ->Instantiate(&Find("heads"));
        for (int i = 1; i <= 40; ++i)
            Template::FromText(fmt::format(R"(<Button style="row" icon="icon-flag" text="Level {}"/>)", i), "Row")
                ->Instantiate(&Find("rows"));
    }
};

}  // namespace

void BeginScrollPage(Object& page) { page.Add<ScrollPage>(); }

}  // namespace app
