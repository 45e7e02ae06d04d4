/*
 * Fills a list with 10,000 numbered pots, of which one can be chosen by a press or by the button
 * that finds number 6000.
 */
#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "common/base/button_extension.h"
#include "common/widgets/dynamic_list.h"

namespace app {

using namespace common;

namespace {
class GridPage : public Page {
    void Started() override {
        constexpr int count = 10'000, wanted = 6000;
        auto& pots = Find<DynamicList>("pots");
        // The index counts from 0 and the label from 1, which is why pot 6000 is selected as index
        // 5999 below.
        pots.Show<UIObject>(count, [&pots](UIObject& pot, int index) {
            pot.Get<Text>("number")->SetWords(std::to_string(index + 1));
            pot.Get("chosen")->SetActive(pots.Selected() == index);
            AddRemoveListener(pot.sceneObject->Get<Button>()->clicked, {&pots, [&pots, index] { pots.Select(index); }});
        });
        OnClick("btnFind", [&pots] {
            pots.Select(wanted - 1);
            pots.CenteredWithIndex(wanted - 1, .6f);
        });
    }
};
}  // namespace

void BeginGridPage(Object& page) { page.Add<GridPage>(); }

}  // namespace app
