/*
 * Decides when ads, gift windows and the request for a rating appear, and fills the records that
 * report levels, items and activities. OnInit must run first: it reads a rule for each occasion
 * and fetches the model with the counters. The Show methods then follow one pattern: leave if ads
 * are suppressed or a guide is running where that matters, ask the rule with the current Facts,
 * show, and set the counter back. The gift for tubes takes two steps, as one method marks it as
 * due and another opens it. The Report methods get a record from ReportManager, add their fields
 * and pass it on.
 */
#include "watersort/ads/ad_control.h"

#include "engine/ui/pointer.h"
#include "framework/data/data_manager_pool.h"
#include "framework/log/c_log.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/ui_module.h"
#include "sdk/ads/ads_manager.h"
#include "sdk/report/report_manager.h"
#include "sdk/services/app_user_manager.h"
#include "watersort/config/config_mgr.h"
#include "watersort/flow/adjust_tool.h"
#include "watersort/flow/process_control.h"
#include "watersort/guides/item_use_guide.h"
#include "watersort/levels/level_control.h"

namespace watersort {

namespace {
const SettingConfig& Setting() { return ConfigMgr::Instance().settingConfig; }
bool IsGuideRunning() { return ItemUseGuideUICtrl::Instance().loadGuideLving; }
/// There the game stands still while an ad comes.
bool PausesGame() { return ProcessControl::Instance().IsGooglePlatform(); }
}  // namespace

void AdControl::OnInit() {
    // The numbers under which the rules are read, from 1001 to 1005 in this order. A new entry in
    // the middle would shift those after it.
    enum Parameter { Timed = 1001, LevelEnds, CompletedCups, Steps, Endless };
    timed = TimedInsert(OnlineValue::Read(Timed));
    levelEnd = LevelEndInsert(OnlineValue::Read(LevelEnds));
    completedTubes = CompletedTubesInsert(OnlineValue::Read(CompletedCups));
    steps = StepsInsert(OnlineValue::Read(Steps));
    endless = EndlessInsert(OnlineValue::Read(Endless));
    // On this platform just the rule for the end of a level stays in force. The other four are
    // closed here, after they have been read, so a value from online can't open them.
    if (ProcessControl& process = ProcessControl::Instance(); process.IsGooglePlatform()) {
        if (levelEnd.isOpenRestart) process.curProcessData.isOpenRestartPop = true;
        timed.isOpen = completedTubes.isOpen = steps.isOpen = endless.isOpen = false;
    }
    // The rule for the end of a level brings its own first levels for ads, rating and banner.
    // While it is closed, those of the setting table apply.
    insertAdShowLevel = levelEnd.isOpen ? levelEnd.insertADShowLevel : Setting().InsertAdShowLevel;
    evaluateShowLevel = levelEnd.isOpen ? levelEnd.evaluateShowLevel : Setting().EvaluateShowLevel;
    bannerShowLevel = levelEnd.isOpen ? levelEnd.bannerShowLevel : Setting().BannerShowLevel;

    adManager = DataManagerPool::Instance().GetModel<ADManager>();
    isGiftDue = isGiftOver = false;
}

void AdControl::Updata(float, float realSeconds) {
    // At -1 the clock stands still. ShowCupComInsertADByTime sets it to 0, and from there it
    // counts up.
    if (timed.isOpen && adManager->lastSpT != -1) adManager->lastSpT += realSeconds;
}

// Read anew at each call, so the rules judge the present state of the level.
InsertFacts AdControl::Facts() const {
    const LevelControl& levels = LevelControl::Instance();
    return {.mode = levels.CurLevelModelType,
            .level = levels.CurLevelIndex(),
            .maxLevel = levels.CurMaxLevelIndex(),
            .stepsLeft = levels.curStep,
            .pours = levels.step_NoItemNum};
}

// Applies on the one platform, while pointer input is switched off there.
bool AdControl::IsSuppressed() const {
    return ProcessControl::Instance().IsGooglePlatform() && !PointerEvents::Instance().isOn;
}

// ---- interstitials

void AdControl::ShowInsertAD(bool isRestart, bool skipsLevelEnd) {
    // A restart with its own ad neither asks nor changes the count of levels, and skipsLevelEnd
    // doesn't hold it back. Any other call goes by the highest level reached.
    if (IsSuppressed()) return;
    if (isRestart && levelEnd.isOpenRestart)
        AdsManager::Instance().ShowInterstNew(levelEnd.key, PausesGame());
    else if (!skipsLevelEnd && Facts().maxLevel >= insertAdShowLevel)
        ShowLevelEndInsert();
}

void AdControl::ShowLevelEndInsert() {
    // A reference into the model, so counting and resetting change the stored value.
    int& endsSince = adManager->data.culLevelNumHaveGS;
    if (!levelEnd.IsDue(Facts().maxLevel, endsSince)) {
        ++endsSince;
        return CLog::Log(LogTAG::Ads, "当前插屏累积关卡：" + std::to_string(endsSince));
    }
    // Set back before the rating is tried, so a request for a rating uses up the turn just as an
    // ad does. On the platform where ads pause the game the rating isn't tried here.
    endsSince = 0;
    // The request to rate the application takes the place of the ad.
    if (!PausesGame() && ShowEvaluate()) return;
    AdsManager::Instance().ShowInterstNew(levelEnd.key, PausesGame());
}

void AdControl::ShowCupComInsertADByTime() {
    if (IsSuppressed() || IsGuideRunning() || !timed.IsDue(Facts(), insertAdShowLevel, float(adManager->lastSpT)))
        return;
    AdsManager::Instance().ShowTimerInterst(timed.key, PausesGame());
    // Starts the wait for the next timed ad. The returns above leave the clock as it is, so an ad
    // that is due during a guide can come right after it.
    adManager->lastSpT = 0;
}

void AdControl::ShowMvxTimingInsertControlInsertAD() {
    if (IsSuppressed() || IsGuideRunning() || !steps.IsDue(Facts())) return;
    AdsManager::Instance().ShowTimerInterst(steps.key, PausesGame());
    // Facts passes this count to the rule as pours, so the next ad has to be earned anew.
    LevelControl::Instance().step_NoItemNum = -1;
}

void AdControl::ShowMvxEndlessInsertInsertAD(int tubesInRun) {
    int& tubesSince = adManager->data.culComCupNum;
    // Counted before any test, so tubes completed during a guide or a suppressed phase still count
    // for the next window.
    ++tubesSince;
    // Endless modes other than NoLimit never open this window, though their tubes are counted.
    const bool hasClock = ProcessControl::Instance().curDyProcessConfig.endlessModelType != CurEndlessType::NoLimit;
    if (hasClock || IsSuppressed() || IsGuideRunning() || !endless.IsDue(tubesInRun, tubesSince)) return;
    UIModule::Open("ComCupRewardUI", Args(endless.key, Setting().endlessInsertCoin));
    tubesSince = 0;
}

// ---- the gift for completed tubes

void AdControl::CountLevelStart() {
    // Allows one more gift for the new level. In other modes the level doesn't count towards the
    // next ad.
    isGiftOver = false;
    if (Facts().mode == LevelModelType::NormalModel) ++adManager->data.culLevelNumHaveStart;
}

void AdControl::CheckShowMvxGamingInsertControlInsertAD(int completed, int needed) {
    if (!completedTubes.isOpen) return;
    // Kept for CheckIsShowPro, which has no other source for it, so this method has to run before
    // the bar is asked for.
    neededTubes = needed;
    // The gift becomes due at exactly the number of tubes in the rule and stays due above it. With
    // 3 tubes in the rule and 6 needed it is due at 3, 4 and 5. Going back to 2 withdraws it, and
    // so does the last tube, as the level is then over.
    if (completed < completedTubes.tubes || !isGiftDue) isGiftDue = completed == completedTubes.tubes;
    if (completed == needed) isGiftDue = false;
}

// Whether the bar towards the gift is shown. If the rule asks for as many tubes as the level
// needs, the gift could never become due, so there is no bar.
bool AdControl::CheckIsShowPro() const {
    const InsertFacts facts = Facts();
    return facts.mode == LevelModelType::NormalModel && facts.level >= Setting().showComPro && completedTubes.isOpen &&
           completedTubes.tubes < neededTubes;
}

void AdControl::ShowMvxGamingInsertControlInsertAD() {
    if (!isGiftDue || isGiftOver || Facts().mode != LevelModelType::NormalModel || IsSuppressed()) return;
    // Marked before a window is chosen, so a level gives at most one chance, even if neither
    // branch opens anything.
    isGiftOver = true;
    isGiftDue = false;
    int& startsSince = adManager->data.culLevelNumHaveStart;
    const int coins = Setting().insertRewardCoin;
    if (!IsGuideRunning() && completedTubes.IsDue(Facts(), startsSince)) {
        UIModule::Open("NComCupRewardUI", Args(completedTubes.key, coins));
        // Starts are set back just when the ad goes with the gift. A gift without one leaves the
        // count growing.
        startsSince = 0;
    } else if (CheckIsShowPro()) {
        UIModule::Open("NComCupRewardUI", Args("", coins));  // promised by the bar, also without an ad
    }
}

// Replaces this one rule while the game runs. The counters and the state of the gift stay.
void AdControl::SetMvxGamingInsertControlInsertADValue_GM(const std::string& value) {
    completedTubes = CompletedTubesInsert({"MvxGamingInsertControl_T", value});
}

// ---- other requests

bool AdControl::HasBanner() const {
    return !AdjustToolMono::Instance().isVideoStickModel && Facts().maxLevel >= bannerShowLevel;
}
void AdControl::ShowBanner() const {
    if (HasBanner()) AdsManager::Instance().ShowBanner(1, true);
}
void AdControl::HideBanner() const { AdsManager::Instance().HideBanner(); }

// Holds at exactly one level, not from there on, and goes by the level in play instead of the
// highest one.
bool AdControl::IsEvaluateLevel() const {
    const InsertFacts facts = Facts();
    return facts.mode == LevelModelType::NormalModel && facts.level == evaluateShowLevel &&
           !AdjustToolMono::Instance().isUseApplicationGame;
}
// The level is tested first, so the service is asked at that level alone. True makes
// ShowLevelEndInsert leave out its ad.
bool AdControl::ShowEvaluate() const { return IsEvaluateLevel() && AppUserManager::Instance().ShowEvaluate_M(); }

// ---- reports: the level in play

EventRecord& AdControl::Record(const EventSchema& event) const {
    return ReportManager::Instance().GetNewReportJsonData(event);
}
// Takes the index within the current mode, whereas the activity reports below use CurLevelIndex.
EventRecord& AdControl::LevelRecord(const EventSchema& event) const {
    EventRecord& record = Record(event);
    record.mode_level = LevelControl::Instance().CurModelLevelIndex();
    return record;
}

void AdControl::ReportStartLeve() {
    // A gift that was due but not opened in the level before must not carry over.
    isGiftDue = false;
    ReportManager::Instance().NewReportGameStart(LevelRecord(events::game_start));
}
void AdControl::ReportLevelSucceed() {
    ReportManager::Instance().NewReportGameComplete(LevelRecord(events::game_complete));
}
void AdControl::ReportLevelFail() { ReportManager::Instance().NewReportGameFail(LevelRecord(events::game_fail)); }
void AdControl::ReportLevelRelive() { ReportManager::Instance().NewReportGameRevive(LevelRecord(events::game_revive)); }

// The statistics hear of the pause itself, and take these records then.
void AdControl::ReportLevelPause() {
    // Filled before PauseGame, because the pause itself makes the statistics take it.
    LevelRecord(events::game_pause);
    GameFrameEntry::PauseGame(true, true);
}
void AdControl::ReportLevelContinue() {
    // Without a pause there is nothing to continue, so a second call reports nothing.
    if (!GameFrameEntry::IsPauseGame()) return;
    LevelRecord(events::game_continue);
    GameFrameEntry::PauseGame(false, true);
}
// Counts only from a pause. The quit is reported while the game still stands; ReportLevelContinue
// then ends the pause and adds its own record.
void AdControl::ReportGameQuit() {
    if (!GameFrameEntry::IsPauseGame()) return;
    ReportManager::Instance().NewReportGameQuit();
    ReportLevelContinue();
}

void AdControl::ReportItem(const EventSchema& event, ItemType type, int amount, int balance) const {
    // Other items pass through here without a report.
    if (type != ItemType::Coin) return;
    EventRecord& record = LevelRecord(event);
    record.item_id = Setting().CoinItem;
    record.item_type1 = int(type);
    record.item_number = amount;
    record.item_count = balance;
    ReportManager::Instance().NewReport(record);
}
void AdControl::ReportItemGet(ItemType type, int amount, int balance) {
    ReportItem(events::item_get, type, amount, balance);
}
void AdControl::ReportItemCost(ItemType type, int amount, int balance) {
    ReportItem(events::item_cost, type, amount, balance);
}

// ---- reports: activities

EventRecord& AdControl::ActivityRecord(const EventSchema& event, ActivityLevelType type) const {
    // Sets just the name, which depends on the setting table. The callers add the rest and send
    // the record.
    EventRecord& record = Record(event);
    record.activity_name = ActivityTypeToStr(type, Setting());
    return record;
}

void AdControl::ReportActivity(const EventSchema& event, ActivityLevelType type, int level) const {
    EventRecord& record = ActivityRecord(event, type);
    // A level of 0 or less means that there is none, and the field is left alone.
    if (level > 0) record.activity_param1 = std::to_string(level);
    ReportManager::Instance().NewReport(record);
}
void AdControl::ReportActivityWarmUp(ActivityLevelType type) { ReportActivity(events::activity_warmup, type); }
void AdControl::ReportAcitivityEnter(ActivityLevelType type) { ReportActivity(events::activity_enter, type); }
void AdControl::ReportActivityCom(ActivityLevelType type) { ReportActivity(events::activity_complete, type); }
void AdControl::ReportActivitySuc(ActivityLevelType type, int level) {
    ReportActivity(events::activity_success, type, level);
}
void AdControl::ReportActivityFail(ActivityLevelType type, int level) {
    ReportActivity(events::activity_fail, type, level);
}

void AdControl::ReportActivityStart(ActivityLevelType type, int firstLevel, int lastLevel) {
    EventRecord& record = ActivityRecord(events::activity_start, type);
    record.mode_level = LevelControl::Instance().CurLevelIndex();
    record.activity_mode1 = std::to_string(int(type));
    record.activity_param1 = std::to_string(firstLevel);
    record.activity_param2 = std::to_string(lastLevel);
    ReportManager::Instance().NewReport(record);
}
void AdControl::ReportActivityReset(ActivityLevelType type, int param1, int param2) {
    EventRecord& record = ActivityRecord(events::activity_reset, type);
    record.mode_level = LevelControl::Instance().CurLevelIndex();
    record.activity_mode = std::to_string(int(type));
    record.activity_param1 = std::to_string(param1);
    record.activity_param2 = std::to_string(param2);
    ReportManager::Instance().NewReport(record);
}
void AdControl::ReportActivityUnlock(ActivityLevelType type) {
    EventRecord& record = ActivityRecord(events::activity_unlock, type);
    record.activity_mode1 = std::to_string(int(type));
    ReportManager::Instance().NewReport(record);
}
void AdControl::ReportActivityReward(ActivityLevelType type, int value) {
    EventRecord& record = ActivityRecord(events::activity_reward, type);
    // Values below 1 are reported as an empty text, not as "0".
    const std::string reward = value >= 1 ? std::to_string(value) : "";
    record.activity_mode1 = std::to_string(int(type));
    // For this type the reward goes into activity_param. For the others that field holds the
    // highest level minus one, so "11" when it is 12, and the reward moves to activity_param1.
    if (type == ActivityLevelType::OnlineTimeActivity) {
        record.activity_param = reward;
    } else {
        record.activity_param = std::to_string(LevelControl::Instance().CurMaxLevelIndex() - 1);
        record.activity_param1 = reward;
    }
    ReportManager::Instance().NewReport(record);
}

}  // namespace watersort
