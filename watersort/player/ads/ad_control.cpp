/*
 * Turns events of the game into interstitials, gifts and requests for a rating. OnInit reads one
 * set of rules for each kind from the online parameters, and later calls from the game ask these
 * rules whether an ad is due. The counters that the rules compare are shared: those in ADManager
 * are saved, the pours are counted in LevelControl, and the tubes of the current level are tracked
 * here. OnInit has to run first, because it fetches adManager. In a level,
 * CheckShowMvxGamingInsertControlInsertAD has to come before ShowMvxGamingInsertControlInsertAD,
 * which only acts on its result.
 */
#include "watersort/player/ads/ad_control.h"

#include "common/widgets/banner.h"
#include "framework/data/data_manager_pool.h"
#include "framework/log/c_log.h"
#include "framework/screens/ui_module.h"
#include "sdk/ads/ads_manager.h"
#include "sdk/services/app_user_manager.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/progress/level_manager.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>

namespace watersort {

namespace {
// Meanwhile the timed, pour and endless ads are held back, and the gift for completed tubes can
// only open without its ad.
bool IsGuideRunning() { return LevelControl::Instance().isDemoShown; }
/// On this platform, the game pauses while an ad opens.
bool PausesGame() { return ProcessControl::Instance().IsGooglePlatform(); }
}  // namespace

void AdControl::OnInit() {
    // The numbers count up from 1001, so a new entry in the middle would shift the parameters of
    // all entries behind it.
    enum Parameter { Timed = 1001, LevelEnds, CompletedCups, Steps, Endless };
    timed = TimedInsert(OnlineValue::Read(Timed));
    levelEnd = LevelEndInsert(OnlineValue::Read(LevelEnds));
    completedTubes = CompletedTubesInsert(OnlineValue::Read(CompletedCups));
    steps = StepsInsert(OnlineValue::Read(Steps));
    endless = EndlessInsert(OnlineValue::Read(Endless));
    if (ProcessControl& process = ProcessControl::Instance(); process.IsGooglePlatform()) {
        // On this platform only the ads at level ends and restarts stay on. The other kinds are
        // closed after they have been read, so their IsDue returns false whatever the parameters
        // say.
        if (levelEnd.isOpenRestart) process.curProcessData.isOpenRestartPop = true;
        timed.isOpen = completedTubes.isOpen = steps.isOpen = endless.isOpen = false;
    }
    // The three levels come from the online parameter or from the settings, but not from both: a
    // closed parameter leaves its levels unused, even if they could be read.
    insertAdShowLevel = levelEnd.isOpen ? levelEnd.insertADShowLevel : Setting().InsertAdShowLevel;
    evaluateShowLevel = levelEnd.isOpen ? levelEnd.evaluateShowLevel : Setting().EvaluateShowLevel;
    const int bannerShowLevel = levelEnd.isOpen ? levelEnd.bannerShowLevel : Setting().BannerShowLevel;
    // The level is captured by value, because the condition is called long after this function has
    // returned.
    Banner::Instance().isDue = [bannerShowLevel] {
        return !AdjustToolMono::Instance().isVideoStickModel && SavedProgress().curMaxLevelIndex >= bannerShowLevel;
    };

    adManager = DataManagerPool::Instance().GetModel<ADManager>();
}

void AdControl::Updata(float, float realSeconds) {
    // The -1 has to stay untouched until the first timed ad, because it marks that there was none
    // yet. ShowCupComInsertADByTime sets 0, and from then on the time adds up.
    if (timed.isOpen && adManager->lastSpT != -1) adManager->lastSpT += realSeconds;
}

/// Removes the condition for the banner, because it reads the player's records, which are deleted before the last
/// screens.
void AdControl::OnDispose() { Banner::Instance().isDue = {}; }

// Takes a new copy of the state at each call, so a context that was stored earlier doesn't follow
// later changes of level or pours.
AdContext AdControl::Context() const {
    const LevelControl& levels = LevelControl::Instance();
    return {.mode = levels.CurLevelModelType,
            .level = levels.CurLevelIndex(),
            .maxLevel = levels.CurMaxLevelIndex(),
            .stepsLeft = levels.curStep,
            .pours = levels.step_NoItemNum};
}

bool AdControl::IsSuppressed() const { return PausesGame() && AdsManager::Instance().IsPausing(); }

// ---- interstitials

void AdControl::ShowInsertAD(bool isRestart, bool skipsLevelEnd) {
    if (IsSuppressed()) return;
    // The ad for a restart ignores the first level and the gaps, and leaves the counter of level
    // ends alone. If it is switched off, a restart is treated like a level end unless
    // `skipsLevelEnd` is set.
    if (isRestart && levelEnd.isOpenRestart) {
        AdsManager::Instance().ShowInterstNew(levelEnd.key, PausesGame());
        CLog::Log(LogTAG::Ads, "显示重玩插屏");
    } else if (!skipsLevelEnd && Context().maxLevel >= insertAdShowLevel) {
        ShowLevelEndInsert();
    }
}

void AdControl::ShowLevelEndInsert() {
    int& endsSince = adManager->data.culLevelNumHaveGS;
    // With a gap of 3, the counter goes from 0 to 1 and 2 at the next two level ends, and the
    // third one is due because 2 + 1 >= 3.
    if (!levelEnd.IsDue(Context().maxLevel, endsSince)) {
        ++endsSince;
        return CLog::Log(LogTAG::Ads, "当前插屏累积关卡：" + std::to_string(endsSince));
    }
    // Reset before the request for a rating, so that a request also uses up the turn of the ad and
    // the full gap follows it.
    endsSince = 0;
    // The request to rate the application takes the place of the ad.
    if (!PausesGame() && ShowEvaluate()) return;
    AdsManager::Instance().ShowInterstNew(levelEnd.key, PausesGame());
    CLog::Log(LogTAG::Ads, "显示结算插屏");
}

void AdControl::ShowCupComInsertADByTime() {
    if (IsSuppressed() || IsGuideRunning() || !timed.IsDue(Context(), insertAdShowLevel, float(adManager->lastSpT)))
        return;
    AdsManager::Instance().ShowTimerInterst(timed.key, PausesGame());
    CLog::Log(LogTAG::Ads, "显示每隔一段时间完成试管定时插屏");
    adManager->lastSpT = 0;
}

void AdControl::ShowMvxTimingInsertControlInsertAD() {
    if (IsSuppressed() || IsGuideRunning() || !steps.IsDue(Context())) return;
    AdsManager::Instance().ShowTimerInterst(steps.key, PausesGame());
    // Read before the counter is reset below, so that the log shows the number of pours that made
    // the ad due.
    const AdContext context = Context();
    CLog::Log(LogTAG::Ads,
              fmt::format("显示定时插屏——按操作步数:{}:{}", context.pours, steps.PoursAt(context.maxLevel)));
    LevelControl::Instance().step_NoItemNum = -1;
}

void AdControl::ShowMvxEndlessInsertInsertAD(int tubesInRun) {
    int& tubesSince = adManager->data.culComCupNum;
    // Counted before any condition is checked: tubes completed in runs with a clock or while ads
    // are held back also bring the next gift closer. Only an opened gift resets the count.
    ++tubesSince;
    const bool hasClock = ProcessControl::Instance().curDyProcessConfig.endlessModelType != CurEndlessType::NoLimit;
    if (hasClock || IsSuppressed() || IsGuideRunning() || !endless.IsDue(tubesInRun, tubesSince)) return;
    UIModule::Open("ComCupRewardUI", Args(endless.key, Setting().endlessInsertCoin));
    tubesSince = 0;
}

// ---- the gift for completed tubes

void AdControl::CountLevelStart() {
    // Reset in every mode, while the counter of starts only grows on the numbered path, the only
    // mode in which this gift is given.
    mostTubes = 0;
    if (Context().mode == LevelModelType::NormalModel) ++adManager->data.culLevelNumHaveStart;
}

void AdControl::CheckShowMvxGamingInsertControlInsertAD(int completed, int needed) {
    if (!completedTubes.isOpen) return;
    neededTubes = needed;
    // Comparing with the former maximum gives the gift once per level. With 3 tubes required and 5
    // needed to win, going from 2 to 3 makes it due. If that tube is undone and completed again,
    // the maximum is already 3 and nothing is due. The tube that wins the level earns no gift.
    const int before = std::exchange(mostTubes, std::max(mostTubes, completed));
    isGiftDue = before < completedTubes.tubes && completed >= completedTubes.tubes && completed < needed;
}

bool AdControl::CheckIsShowPro() const {
    const AdContext context = Context();
    // A gift that requires as many tubes as the level needs would fall on the winning tube and not
    // be given, so the bar doesn't promise it. `neededTubes` is only known after
    // CheckShowMvxGamingInsertControlInsertAD was called.
    return context.mode == LevelModelType::NormalModel && context.level >= Setting().showComPro &&
           completedTubes.isOpen && completedTubes.tubes < neededTubes;
}

void AdControl::ShowMvxGamingInsertControlInsertAD() {
    if (!isGiftDue || Context().mode != LevelModelType::NormalModel || IsSuppressed()) return;
    int& startsSince = adManager->data.culLevelNumHaveStart;
    const int coins = Setting().insertRewardCoin;
    // Only a gift with an ad resets the count of starts. One that is given just because of the bar
    // leaves the next ad as close as before.
    if (!IsGuideRunning() && completedTubes.IsDue(Context(), startsSince)) {
        UIModule::Open("NComCupRewardUI", Args(completedTubes.key, coins));
        startsSince = 0;
    } else if (CheckIsShowPro()) {
        UIModule::Open("NComCupRewardUI", Args("", coins));  // the bar has promised the gift, even if no ad is due
    }
}

void AdControl::SetMvxGamingInsertControlInsertADValue_GM(const std::string& value) {
    // Goes through the same constructor as the online parameter, so the key and all numbers are
    // replaced, while the counters go on.
    completedTubes = CompletedTubesInsert({"MvxGamingInsertControl_T", value});
}

// ---- other requests

bool AdControl::IsEvaluateLevel() const {
    const AdContext context = Context();
    // Compares for equality, so passing a later level doesn't ask again.
    return context.mode == LevelModelType::NormalModel && context.level == evaluateShowLevel &&
           !AdjustToolMono::Instance().isUseApplicationGame;
}
bool AdControl::ShowEvaluate() const { return IsEvaluateLevel() && AppUserManager::Instance().ShowEvaluate_M(); }

}  // namespace watersort
