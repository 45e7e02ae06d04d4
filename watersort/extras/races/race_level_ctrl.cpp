/*
 * Plans races at regular distances along the main path and takes each from invitation to result.
 * The saved start and end level define the race: Finish, the player's progress and the marks on
 * the path are all derived from them. CheckStartActivityLevel first lets an unseen result be
 * shown, then skips a missed race, and only then leaves the start to Contest. After a race,
 * EndEvent moves the levels on to the next one.
 */
#include "watersort/extras/races/race_level_ctrl.h"

#include "framework/data/data_manager_pool.h"
#include "sdk/report/report_manager.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/notices/home_pop_ups.h"

#include <algorithm>

namespace watersort {

namespace {
constexpr PopUIType raceStart{10, "RaceStartUI"};
constexpr PopUIType raceWon{11, "RaceSucUI", "RaceCompleSucUI"};
constexpr PopUIType raceLost{12, "RaceFailUI", "RaceCompleFailUI"};
}  // namespace

RaceLevelData* RaceLevelCtrl::Record() const {
    // Without a record there is no race, as this build runs the championship instead.
    if (Features().isOpenChampionship) return nullptr;
    RaceLevelData& data = DataManagerPool::Of<RaceLevelManager>().data;
    // An end level of 0 marks a new save. With CompeteStart 20 and CompeteCount 10, the first race
    // gets the levels 20 to 30.
    if (data.endLevelIndex == 0) {
        data.startLevelIndex = Setting().CompeteStart;
        data.endLevelIndex = data.startLevelIndex + Setting().CompeteCount;
    }
    return &data;
}

const std::vector<int>& RaceLevelCtrl::Paces() const { return Setting().PlayerRaceProSp; }
const PopUIType& RaceLevelCtrl::ResultPopUp(bool hasWon) const { return hasWon ? raceWon : raceLost; }
const std::vector<int>& RaceLevelCtrl::Prizes() const { return Setting().raceReward; }
// Both ends of the range count, so the levels 20 to 30 make a Finish() of 11. Reaching level 25
// gives 5, and from level 31 on the result stays at 11.
int RaceLevelCtrl::PlayerProgress() const { return std::clamp(ReachedLevel() - StartLevelIndex(), 0, Finish()); }

void RaceLevelCtrl::CheckStartActivityLevel() {
    if (!IsOpen() || AnnounceResult()) return;
    if (!IsInActivity() && ReachedLevel() > StartLevelIndex()) SkipMissedRace();
    Contest::CheckStartActivityLevel();
}

// Only offers the race. It starts with StartActivity, when the player joins.
void RaceLevelCtrl::BeginEvent() { HomePopUps::Instance().AddInPopUI(raceStart); }

void RaceLevelCtrl::OnEventLevelStarted() {
    ReportManager::Instance().StartGameModel(MineGameModel::LevelModel);
    GameReports::ReportActivityStart(activityLevelType, StartLevelIndex(), EndLevelIndex());
}

void RaceLevelCtrl::EndEvent() {
    // Comes before MoveTo, which replaces the levels that Finish() and PlayerProgress() are
    // calculated from.
    Contest::EndEvent();
    MoveTo(EndLevelIndex() + Setting().NextCompete, Setting().CompeteCount);
}

/// Skips a race whose first level is already behind the player, and plans the next one.
void RaceLevelCtrl::SkipMissedRace() {
    // The invitation may still be waiting for the race that is now skipped.
    HomePopUps::Instance().Withdraw(raceStart);
    // The same distance as in EndEvent, where the next start is the old end plus NextCompete. With
    // 20, 10 and 10, races start at 20, 40, 60 and so on, whether played or skipped.
    const int distance = Setting().CompeteCount + Setting().NextCompete;
    MoveTo(NextOnGrid(Setting().CompeteStart, distance, ReachedLevel()), Setting().CompeteCount);
}

std::vector<PathMark> RaceLevelCtrl::MarksAt(int level) const {
    if (IsInActivity() && level == EndLevelIndex()) return {{"Img_EndCompete"}};
    if (!IsInActivity() && level == StartLevelIndex()) return {{"Img_OpenCompete"}};
    return {};
}

}  // namespace watersort
