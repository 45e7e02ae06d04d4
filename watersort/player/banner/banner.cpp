/*
 * Shows the banner and tells screens how much room it takes. Show and Room depend on the same
 * condition, so before the first level for the banner, bars stay at the lower edge.
 */
#include "watersort/player/banner/banner.h"

#include "sdk/ads/ads_manager.h"
#include "watersort/base/screens/utility_helper.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/player/progress/level_manager.h"

#include <cmath>

namespace watersort {

bool Banner::IsDue() const {
    return !AdjustToolMono::Instance().isVideoStickModel && SavedProgress().curMaxLevelIndex >= firstLevel;
}
void Banner::Show() const {
    if (IsDue()) AdsManager::Instance().ShowBanner(1, true);
}
void Banner::Hide() const { AdsManager::Instance().HideBanner(); }

// Truncated to whole units. The constructor stores the result in `height`, which doesn't follow
// later changes of the screen.
float Banner::FullHeight() { return std::trunc(AdsManager::GetBannerSizeScale(1) * UtilityHelper::UIScreenHeight()); }

float Banner::PutAbove(Transform& bar, float offset) const {
    // With a height of 100 and an offset of 20 the bar is at 120, or at 20 while no banner is due.
    bar.SetAnchoredPosition({0, Room() + offset});
    return Room() + offset;
}

}  // namespace watersort
