#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "common/spare/red_dot_test.h"

namespace app {

using namespace common;

namespace {

constexpr int giftBadge = 2;

class Badge : public RedDotItemBase {
    void RefreshRedDot(bool isShown) override { object.Child(0).SetActive(isShown); }
};

/// Shows two boxes with a badge. A box checks whether there is a gift when it is pressed. A button makes both check.
class BadgesPage : public Page {
    void Created() override {
        GameFrameEntry::GetModule<RedDotModule>().RegisterTrigger(
            giftBadge, [page = Ref<BadgesPage>(this)](const Args&) { return page && page->hasGift; });
        for (const std::string_view name : {"boxLeft", "boxRight"}) {
            auto& badge = Find(name).Add<Badge>();
            badge.redDotTypes = {giftBadge};
            Find<RedDotTest>(name).mydoItem = &badge;
        }
        OnClick("btnGift", [this] {
            hasGift = !hasGift;
            Show("textGift", hasGift ? "There is a gift" : "There is no gift");
        });
        OnClick("btnTellAll", [this] { Find<RedDotTest>("boxLeft").ClickUI(); });
    }

    bool hasGift = false;
};

}  // namespace

void BeginBadgesPage(Object& page) { page.Add<BadgesPage>(); }

}  // namespace app
