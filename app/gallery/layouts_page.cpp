/*
 * Fills a row with six pictures and a grid with ten, which are buttons built from a line of
 * markup, and lets the pressed ones be hidden.
 */
#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "engine/scene/template.h"

#include <fmt/format.h>

namespace app {

using namespace engine;

namespace {

class LayoutsPage : public Page {
private:
    void Created() override {
        // Two digits with a leading zero: the names run from head-01 to head-06.
        for (int i = 1; i <= 6; ++i) AddPicture("row", fmt::format("head-{:02}", i), 120);
        for (int i = 1; i <= 10; ++i) AddPicture("grid", fmt::format("trophy-{:02}", i), 150);
        HideWhatIsPressed({"row", "column", "grid"}, "btnAll");
    }

    void AddPicture(std::string_view layout, const std::string& picture, int height) {
        const std::string button = fmt::format(R"(<Button sprite="{}" h="{}"/>)", picture, height);
        Template::FromText(button, picture)->Instantiate(&Find(layout));
    }
};

}  // namespace

void BeginLayoutsPage(Object& page) { page.Add<LayoutsPage>(); }

}  // namespace app
