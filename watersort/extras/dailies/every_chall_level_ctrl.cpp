/*
 * Connects the rules of the daily flower with saved data, rewards and the flow of levels.
 * FlowerRules decides what is due; this class gives the rewards and saves. There is no timer for a
 * new day: CheckUpdateCurLevel runs when the level's state is asked for or the mode is entered.
 */
#include "watersort/extras/dailies/every_chall_level_ctrl.h"

#include "framework/data/data_manager_pool.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/notices/home_pop_ups.h"

namespace watersort {

namespace {
constexpr PopUIType flowers{18, "DairlyLevelUI", "EveryChallLevelUI"};
}  // namespace

EveryChallLevelCrtl::EveryChallLevelCrtl()
    : SideMode(LevelModelType::EveryChallLevel, {.won = "GameSettle_DairlyModeUI", .lost = ""}) {}

EveryChallLevelCrtl& EveryChallLevelCrtl::Instance() {
    return static_cast<EveryChallLevelCrtl&>(*LevelControl::Instance().Mode(LevelModelType::EveryChallLevel));
}

EveryChallData& EveryChallLevelCrtl::Data() { return DataManagerPool::Of<EveryChallManager>().data; }

void EveryChallLevelCrtl::CheckUpdateCurLevel() {
    if (!Rules().IsNextDue()) return;
    for (const int stage : Rules().DueBoxes()) OpenBox(stage);
    Rules().GoOn();
    SaveState();
}

bool EveryChallLevelCrtl::CurLevelIsCom() {
    CheckUpdateCurLevel();
    return Data().IsDone();
}

/// A level that was started yesterday and not won is resumed.
void EveryChallLevelCrtl::EnterModel() {
    CheckUpdateCurLevel();
    // With a kept board, ChooseLevel isn't even called, so the level that board belongs to stays
    // the current one.
    if (!HasKeptBoard() && Rules().ChooseLevel(levels.Rows(), ReachedLevel())) ForgetLevels();
    SideMode::EnterModel();
}

void EveryChallLevelCrtl::ComOneLevel() {
    Rules().Finish();
    SideMode::ComOneLevel();
    SaveState();
}

void EveryChallLevelCrtl::OnLeave() {
    HomePopUps::Instance().AddInPopUI(flowers);
    SideMode::OnLeave();
}

void EveryChallLevelCrtl::OpenBox(int stage) {
    // Read before Open changes the state of the box. If Open refuses, they are dropped and nothing
    // is given.
    const std::vector<ComRewardData> rewards = Rules().RewardsOf(stage);
    if (!Rules().Open(stage)) return;
    constexpr bool refreshesCoins = true, showsPopUp = true;
    for (const ComRewardData& reward : rewards) reward.GetReward(refreshesCoins, showsPopUp);
    DataManagerPool::Instance().SaveData();
}

}  // namespace watersort
