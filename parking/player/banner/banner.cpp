#include "parking/player/banner/banner.h"

#include "parking/base/tables/setting_config.h"
#include "parking/player/progress/level_data.h"
#include "sdk/ads/ads_manager.h"

namespace parking {

namespace {
constexpr int lowerEdge = 1;
bool IsDue() { return CurrentLevel() >= Setting().BannerLevel; }
}  // namespace

void Banner::Show() {
    if (IsDue()) AdsManager::Instance().ShowBanner(lowerEdge, true);
}

float Banner::Share() { return IsDue() ? AdsManager::GetBannerSizeScale(lowerEdge) : 0; }

void Banner::PutAbove(Object& frame) {
    if (const Object* screen = frame.Parent())
        frame.transform.SetOffsets({0, Share() * screen->transform.Height()}, Vec2(0));
}

}  // namespace parking
