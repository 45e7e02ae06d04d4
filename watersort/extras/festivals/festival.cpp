/*
 * Runs the New Year and Valentine festivals with one class. A FestivalKind holds pointers to the
 * members of the settings and switches, so the same methods read different dates, gifts and skins
 * for each festival. The phase is worked out anew on each call, while the progress lives in the
 * festival's save. OnInit() first drops progress that belongs to other dates. After that, won
 * levels and taken gifts change the save, and both paths end in ReportIfComplete().
 */
#include "watersort/extras/festivals/festival.h"

#include "common/base/utility_ways.h"
#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "framework/messages/msg_dispatcher.h"
#include "sdk/report/report_manager.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/today.h"
#include "watersort/global_event_type.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/levels/setbacks.h"
#include "watersort/player/notices/home_pop_ups.h"
#include "watersort/player/rewards/com_reward_data.h"
#include "watersort/player/skins/skin_table.h"

#include <fmt/format.h>

#include <chrono>

namespace watersort {

namespace {

// Each instantiation is a plain function with the same type, so a constant FestivalKind can name
// its save class without needing the save to exist yet.
template <class Manager>
SpecialLvManager& Saved() {
    return DataManagerPool::Of<Manager>();
}

// Festival keeps only a reference to its kind, so these descriptions must stay in static storage.
// As `showLevel` is left out here, players of every level see this festival.
constexpr FestivalKind newYear{.mode = LevelModelType::NewYearLevel,
                               .activity = ActivityLevelType::NewYearActivity,
                               .saved = Saved<NewYearLevelManager>,
                               .isOpen = &CurProcessData::isOpenNewYearActivity,
                               .noticeDate = &SettingConfig::NewYearNoticeShowT,
                               .startDate = &SettingConfig::NewYearStartT,
                               .endDate = &SettingConfig::NewYearEndT,
                               .rewards = &SettingConfig::NewYearLoadRewards,
                               .skins = &SettingConfig::NewYearSkinRewards,
                               .reportIndexs = &SettingConfig::NewYearlLevelIndexs,
                               .firstRow = 1,
                               .cupLevelName = "NewYearActi_ChallN01",
                               .bgLevelName = "NewYearActi_ChallN02",
                               .activityUI = {.place = 21, .name = "NewYearActivityUI"},
                               .noticeUI = {20, "NewYearNoticeUI"},
                               .wonScreen = "NewYearLvGameSucUI"};
// Both festivals share one level table: New Year uses rows 1 and 2, this one rows 3 and 4. Another
// festival needs two rows of its own.
constexpr FestivalKind valentine{.mode = LevelModelType::ValentineLevel,
                                 .activity = ActivityLevelType::ValentineActivity,
                                 .saved = Saved<ValentineDayLevelManager>,
                                 .isOpen = &CurProcessData::isOpenValentineActivity,
                                 .noticeDate = &SettingConfig::ValentineNoticeShowT,
                                 .startDate = &SettingConfig::ValentineStartT,
                                 .endDate = &SettingConfig::ValentineEndT,
                                 .rewards = &SettingConfig::ValentineLoadRewards,
                                 .skins = &SettingConfig::ValentineSkinRewards,
                                 .reportIndexs = &SettingConfig::ValentineLevelIndexs,
                                 .firstRow = 3,
                                 .showLevel = &SettingConfig::ValentineShowLevel,
                                 .cupLevelName = "ValentineActi_ChallN01",
                                 .bgLevelName = "ValentineActi_ChallN02",
                                 .activityUI = {.place = 22, .name = "ValentineActivityUI"},
                                 .noticeUI = {19, "ValentineNoticeUI"},
                                 .wonScreen = "ValentineGameSucUI"};

/// Returns a date from the settings. A damaged one counts as long past.
DateTime DayOf(const std::vector<int>& date) {
    return date.size() < 3 ? DateTime() : UtilityWays::Date(date[0], date[1], date[2]);
}

}  // namespace

Festival& Festival::NewYear() {
    // The cast holds only because AddAll() registers a Festival under this mode. AddAll() must
    // have run before the first call.
    return static_cast<Festival&>(*LevelControl::Instance().Mode(LevelModelType::NewYearLevel));
}
Festival& Festival::Valentine() {
    return static_cast<Festival&>(*LevelControl::Instance().Mode(LevelModelType::ValentineLevel));
}
void Festival::AddAll() {
    for (const FestivalKind* kind : {&newYear, &valentine})
        LevelControl::Instance().AddMode(Owned<LevelMode>(new Festival(*kind)));
}

// ---- when

Festival::Phase Festival::CurPhase() const {
    // Without a `showLevel` the limit is 0. With a limit of 10, a player whose highest level index
    // is 9 still gets Phase::Away, whatever the date.
    const int firstLevel = kind.showLevel ? Setting().*kind.showLevel : 0;
    if (!(Features().*kind.isOpen) || LevelControl::Instance().CurMaxLevelIndex() < firstLevel) return Phase::Away;
    const DateTime start = DayOf(Setting().*kind.startDate), end = DayOf(Setting().*kind.endDate);
    // The start date is a bound of both periods. Testing this one first makes Running win if both
    // match on that day.
    if (UtilityWays::CheckCurDaysInDuring(start, end) == UtilityWays::During::Running) return Phase::Running;
    const auto announced = UtilityWays::CheckCurDaysInDuring(DayOf(Setting().*kind.noticeDate), start);
    return announced == UtilityWays::During::Running ? Phase::Announced : Phase::Away;
}

int Festival::NoticeTime() const {
    const bool isRunning = CurPhase() == Phase::Running;
    // The extra day makes the last day count in full: with the end date 2027.1.10, the countdown
    // runs to 2027.1.11. In the other phases the goal is the start date.
    const DateTime goal =
        isRunning ? DayOf(Setting().*kind.endDate) + std::chrono::days(1) : DayOf(Setting().*kind.startDate);
    return int(UtilityWays::GetCurGapTimeSec(goal));
}

std::string Festival::Dates() const {
    // Joins the numbers just as they stand in the settings, without leading zeros.
    const auto write = [](const std::vector<int>& date) { return fmt::format("{}", fmt::join(date, ".")); };
    return write(Setting().*kind.startDate) + "—" + write(Setting().*kind.endDate);
}

void Festival::CheckModelUnlock() {
    // The flag is set when the announcement opens, not when it is queued here. BeginAnew() clears
    // it for new dates.
    if (CurPhase() == Phase::Announced && !Data().isHaveAutoPopNotice) HomePopUps::Instance().AddInPopUI(kind.noticeUI);
}

// ---- levels

void Festival::OnInit() {
    // Must come before the kept board is read below, or a board from earlier dates could still
    // decide which level is current.
    BeginAnew();
    LevelMode::OnInit();
    // Finds out which level the kept board belongs to. `isCupLevel` is still true here, so
    // GetLevelReportIndex() returns the first number. With the numbers {901, 902} and a kept board
    // of level 902, the comparison fails and the background level becomes current. Without a kept
    // board, it is the tube level.
    isCupLevel = !HasKeptBoard() || KeptBoard()->level == GetLevelReportIndex();
    Setbacks::Instance().onSetback.Add({this, [this] {
                                            // Each festival listens to all setbacks, so this check
                                            // keeps it from reporting those of another mode.
                                            if (isInModelState)
                                                GameReports::ReportActivityFail(kind.activity, GetLevelReportIndex());
                                        }});
}

void Festival::BeginAnew() {
    SpecialLevelData& data = Data();
    const std::vector<int>& start = Setting().*kind.startDate;
    // Saves of early versions have no date. For them the day of the last gift decides.
    const int64_t notice = TimeHelper::ToTimestampLong(DayOf(Setting().*kind.noticeDate));
    // In a save without a date, the day of the last gift is `never` until a gift is taken. That is
    // the largest possible number, so such a save is not past and keeps its progress.
    const bool isPast = data.startDate.empty() ? data.getDayLimitTimeSpam_Max < notice : data.startDate != start;
    if (isPast) {
        // Clears the won levels, the gift count and day, the announcement flag and the unfinished
        // board together.
        data = {};
        ForgetLevels();
    }
    // Has to follow the reset, which would wipe the date. It is also written when nothing was
    // reset, so a save without a date gets one here.
    data.startDate = start;
}

// The negated flag adds 0 for the tube level and 1 for the background level. For Valentine that
// gives row 3 or 4.
const LevelConfig* Festival::GetModelLevelConfig() const { return levels.Find(kind.firstRow + !isCupLevel); }

int Festival::GetLevelReportIndex() const {
    const std::vector<int>& numbers = Setting().*kind.reportIndexs;
    // The first number belongs to the tube level, the second to the background level. An
    // incomplete setting gives 0 for both.
    return numbers.size() < 2 ? 0 : numbers[!isCupLevel];
}

std::string Festival::SkinName(bool cupLevel) const {
    return LangModule::Get(cupLevel ? kind.cupLevelName : kind.bgLevelName);
}
std::string Festival::Title() const {
    return fmt::format("{}\n<{}>", LangModule::Get("NewYearActiSuc_Lv"), SkinName(isCupLevel));
}
std::string Festival::Subtitle() const {
    const LevelControl& levels = LevelControl::Instance();
    return levels.curLevelConfig.comStepNum > 0 ? levels.GetStepTexShow() : "";
}

void Festival::Play(bool cupLevel) {
    // Set before the lookup, because GetModelLevelConfig() chooses the row by it. If the table
    // lacks that row, no level starts.
    isCupLevel = cupLevel;
    if (GetModelLevelConfig()) EnterModel();
}

void Festival::ReportModelStart() {
    ReportManager::Instance().StartGameModel(MineGameModel::LevelModel);
    GameReports::ReportActivityStart(kind.activity, 0, 0);
}

int Festival::TakeSkin() {
    ComOneLevel();
    const std::vector<int>& skins = Setting().*kind.skins;
    // Same order as the report numbers: tube skin first, then background. With fewer than two
    // entries the ID is 0.
    const int skin = skins.size() < 2 ? 0 : skins[!isCupLevel];
    // std::exchange marks the level as won and returns the old value, so the skin and the reports
    // come only with the first win. A repeated win just returns the ID. The flag must be set
    // before ReportIfComplete() reads it.
    if (!std::exchange(isCupLevel ? Data().isComCupLevel : Data().isComBgLevel, true)) {
        ComRewardData{.RewardId = skin, .RewardType = ItemType::Skin, .RewardNum = 1}.GetReward();
        GameReports::ReportActivitySuc(kind.activity, GetLevelReportIndex());
        GameReports::ReportActivityReward(kind.activity, -1);
        ReportIfComplete();
        DataManagerPool::Instance().SaveData();
    }
    return skin;
}

/// The player returns to the screen of the festival, if it still runs.
void Festival::OnLeave() {
    LevelMode::OnLeave();
    if (CurPhase() == Phase::Running) HomePopUps::Instance().AddInPopUI(kind.activityUI);
}

// ---- a gift for each visit

std::vector<Festival::Gift> Festival::Gifts() const {
    std::vector<Gift> gifts;
    // Each setting packs type and amount into one number: 2005 means type 2, amount 5. An amount
    // can therefore be 999 at most.
    for (const int each : Setting().*kind.rewards) gifts.push_back({ItemType(each / 1000), each % 1000});
    return gifts;
}

bool Festival::CheckIsCanGetLoadReward() const { return CurPhase() == Phase::Running && HasGiftLeft(); }

bool Festival::HasGiftLeft() const {
    const SpecialLevelData& data = Data();
    // The count grows only when a gift is taken, so a missed day doesn't cost a gift: the same one
    // is offered on the next visit while the festival runs.
    return data.loadGetRewardDay < int((Setting().*kind.rewards).size()) &&
           !IsToday(data.getDayLimitTimeSpam_Min, data.getDayLimitTimeSpam_Max);
}

/// Doesn't check whether the festival still runs, since it may have ended while the player watched a video.
void Festival::GetCurLoadReward(bool isDoubled) {
    // Also keeps the index below within the list, and stops a second call on the same day.
    if (!HasGiftLeft()) return;
    SpecialLevelData& data = Data();
    // The old count selects the gift, then the count moves on: the first gift has index 0 and
    // leaves the count at 1. Count and day are both updated before onGiftTaken(), so that a screen
    // refreshed by it already sees the gift as taken.
    const Gift gift = Gifts()[size_t(data.loadGetRewardDay++)];
    KeepToday(data.getDayLimitTimeSpam_Min, data.getDayLimitTimeSpam_Max);
    constexpr bool refreshesCoins = true;
    ComRewardData{.RewardType = gift.type, .RewardNum = gift.amount * (isDoubled ? 2 : 1)}.GetReward(refreshesCoins);
    DataManagerPool::Instance().SaveData();
    ReportIfComplete();
    onGiftTaken();
}

/// Called after each gift and each level, since either can complete the festival.
void Festival::ReportIfComplete() const {
    const SpecialLevelData& data = Data();
    // No separate flag prevents a second report. Both callers get here only after a new win or a
    // new gift, and once all are taken, neither can happen again for these dates.
    const bool isComplete = data.loadGetRewardDay == int(Gifts().size()) && data.isComCupLevel && data.isComBgLevel;
    if (isComplete) GameReports::ReportActivityCom(kind.activity);
}

void Festival::OnDoubleVideo(bool isWatched) {
    // A video that wasn't watched to the end uses up nothing, so the gift stays available.
    if (!isWatched) return;
    constexpr bool isDoubled = true;
    GetCurLoadReward(isDoubled);
}

}  // namespace watersort
