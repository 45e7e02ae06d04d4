/*
 * Shows or hides the ad banner and moves the lower edge of the window and pop-up layers to match,
 * so that it doesn't cover them.
 */
#include "parking/player/banner/banner.h"

#include "framework/modules/game_frame_entry.h"
#include "framework/screens/ui_module.h"
#include "parking/base/tables/setting_config.h"
#include "parking/player/progress/level_data.h"
#include "sdk/ads/ads_manager.h"

namespace parking {

namespace {
constexpr int lowerEdge = 1;
bool IsDue() { return CurrentLevel() >= Setting().BannerLevel; }

// A share of .1 leaves the layers the upper 90% of their parent; 0 gives them its full height
// again.
void PutWindowsAbove(float share) {
    UIModule& screens = GameFrameEntry::GetModule<UIModule>();
    for (const EUINode layer : {EUINode::UIWindow, EUINode::UIPopup})
        screens.GetUINode(ToName(layer)).transform.SetAnchors({0, share}, Vec2(1));
}
}  // namespace

void Banner::Show() {
    if (!IsDue()) return;
    AdsManager::Instance().ShowBanner(lowerEdge, true);
    PutWindowsAbove(Share());
}

void Banner::Hide() {
    AdsManager::Instance().HideBanner();
    PutWindowsAbove(0);
}

// Zero below the banner level, so that no space is reserved.
float Banner::Share() { return IsDue() ? AdsManager::GetBannerSizeScale(lowerEdge) : 0; }

}  // namespace parking
