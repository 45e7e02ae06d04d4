/*
 * Shows the banner while at least one enabled request exists and the player has come far enough.
 */
#include "common/widgets/banner.h"

#include "framework/modules/game_frame_entry.h"
#include "framework/screens/ui_module.h"
#include "sdk/ads/ads_manager.h"

#include <cmath>

namespace common {

namespace {
constexpr int lowerEdge = 1;
}

void Banner::ShowWith(const Ref<Object>& screen, bool isWanted) {
    // A screen has a single request, so repeated calls don't count twice. Refresh() is still
    // needed, because IsDue() may have changed while the count hasn't.
    screen->GetOrAdd<BannerRequest>().SetEnabled(isWanted);
    Refresh();
}

void Banner::Refresh() {
    const bool isWanted = requests > 0 && IsDue();
    // Stops here if nothing changes, so onChange reports real changes only.
    if (std::exchange(isShown, isWanted) == isWanted) return;
    isShown ? AdsManager::Instance().ShowBanner(lowerEdge, true) : AdsManager::Instance().HideBanner();
    onChange();
}

float Banner::FullShare() const { return scale * AdsManager::GetBannerSizeScale(lowerEdge); }

float Banner::Height() const {
    return std::trunc(FullShare() * GameFrameEntry::GetModule<UIModule>().UIRoot->transform.Height());
}

void BannerRequest::Count(int change) const {
    if (!banner) return;  // the game has ended
    banner->requests += change;
    banner->Refresh();
}

}  // namespace common
