/*
 * Decides by country group whether an ad follows a level, and shows it. BYMN counts endings, while
 * the other groups compare the level with a configured one and may have a quiet time after a
 * video.
 */
#include "parking/level/play/level_end_ads.h"

#include "framework/messages/msg_dispatcher.h"
#include "parking/base/tables/setting_config.h"
#include "parking/global_event_type.h"
#include "parking/level/play/game_manager.h"
#include "parking/level/play/white_mask_ui.h"
#include "parking/player/progress/level_data.h"
#include "sdk/ads/ads_manager.h"

namespace parking {

namespace {
constexpr bool pausesGame = true;
}

bool LevelEndAds::IsDue(CountryGroup group, int level, int firstLevel) {
    if (group != CountryGroup::BYMN) return level > firstLevel && (group == CountryGroup::Other || quietSeconds <= 0);
    constexpr int first = 11, early = 50;
    if (level < first) return false;
    ++endings;
    // Level 11 raises the count to 3 once, so its first ending is due at once. After that each
    // third ending is due, and above level 50 each second one.
    if (level == first && !std::exchange(hadFirst, true)) endings = 3;
    if (endings < (level > early ? 2 : 3)) return false;
    endings = 0;
    return true;
}

void LevelEndAds::OnVideo(CountryGroup group) {
    if (group == CountryGroup::AAY) quietSeconds = 30;
}

LevelEndAdsControl::LevelEndAdsControl() {
    MsgDispatcher::AddEventListener(GlobalEventType::ShowAdsVideo, Bind<&LevelEndAdsControl::OnVideo>(this));
}

void LevelEndAdsControl::OnVideo(const Args*) {
    rule.OnVideo(ProcessControl::Instance().countryGroup);
    // Without this, the countdown of an earlier video would cut the new quiet time short.
    quiet.Cancel();
    quiet.Run(&LevelEndAdsControl::CountDown, this);
}

Task<> LevelEndAdsControl::CountDown() {
    // The value isn't lowered gradually: it stays at 30 and then drops to 0.
    co_await Seconds(rule.quietSeconds);
    rule.quietSeconds = 0;
}

void LevelEndAdsControl::OnChallengeEnd() {
    if (CurrentLevel() >= Setting().InterstLevel) AdsManager::Instance().ShowInterst(pausesGame);
}

bool LevelEndAdsControl::ShowIfDue() {
    AdsManager& ads = AdsManager::Instance();
    if (!rule.IsDue(ProcessControl::Instance().countryGroup, CurrentLevel(), Setting().InterstLevel)) return false;
    // This is asked before the call, since showing the ad may change the answer.
    const bool isReady = ads.IsCanShowInters();
    ads.ShowInterst(pausesGame);
    return isReady;
}

Task<> LevelEndAdsControl::AfterRestart() {
    co_await RealSeconds(1.5);
    if (!ShowIfDue()) co_return;
    co_await Seconds(.5);
    // The player may have left or lost the level meanwhile.
    if (GameManager::Instance()->CanPlay()) UIModule::Show<WhiteMaskUI>();
}

}  // namespace parking
