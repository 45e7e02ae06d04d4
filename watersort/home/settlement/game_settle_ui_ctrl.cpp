/*
 * Books the result of a level and keeps it for the screens that show it. GameSettleInit() first
 * decides whether the level counts as new or skipped. Progress, coins and rank are then derived
 * from these two flags, and the data is saved at the end. The video for more coins is settled
 * separately in OnRatioVideo(), using the payment and the offer that the booking left behind.
 */
#include "watersort/home/settlement/game_settle_ui_ctrl.h"

#include "framework/data/data_manager_pool.h"
#include "framework/log/c_log.h"
#include "framework/messages/msg_dispatcher.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/global_event_type.h"
#include "watersort/level/speed/quick_pass.h"
#include "watersort/level/speed/three_ratio_ui_control.h"
#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/jar/save_port.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/levels/shinming_levels.h"
#include "watersort/player/notices/home_pop_ups.h"
#include "watersort/player/ranks/rank_control.h"
#include "watersort/player/ranks/rank_table.h"
#include "watersort/player/tasks/task_control.h"

#include <algorithm>

namespace watersort {

namespace {
constexpr PopUIType firstFlag{3, "FirstPassFlagUI", "FirstPassLevelUI"};
}  // namespace

void GameSettleUICtrl::GameSettleInit() {
    LevelControl& levels = LevelControl::Instance();
    LevelData& data = levels.Data();
    if (levels.CurLevelModelType == LevelModelType::NormalModel) ++data.curleveIndex;
    // Reading the flag also clears it, so that the next level doesn't count as skipped.
    wasSkipped = std::exchange(levels.isSkipped, false);
    // Must be compared before `curMaxLevelIndex` is updated below. With a maximum of 12, winning
    // level 12 raises the index to 13, which is new; replaying level 5 gives 6, which isn't.
    isLevelUp = data.curleveIndex > data.curMaxLevelIndex && !wasSkipped;

    if (HasPassed()) ActivityLevelFactory::Instance().CheckEndActivityLevel();
    if (LevelMode* mode = levels.CurMode()) mode->ComOneLevel();
    // Taken before BookProgress() adds the score, so that the climb starts from the old values.
    // `to` is set as well, in case BookRank() returns early.
    climb.from = climb.to = {RankControl::Instance().CurPlayerRank(), RankControl::Instance().CurPlayerScore()};
    if (HasPassed()) BookProgress();
    PayLevel();
    BookRank();
    // Done here, so that it doesn't depend on how the player goes on.
    data.curMaxLevelIndex = ReachedLevel();
    // The handlers run before saving, so that their changes to the data can be saved too.
    onBooked();
    DataManagerPool::Instance().SaveData();
}

/// Unlocks what the new level opens, and records how the last one was won.
void GameSettleUICtrl::BookProgress() {
    LevelControl& levels = LevelControl::Instance();
    ShinmingLevels::Instance().AddShinmingLevelGap();
    ShinmingLevels::Instance().CheckShinmingIsUnlock();
    QuickPass::Instance().CheckIsUnlockQuickPass();
    SavePort::CheckUnlockSavePort();
    ThreeRatioUIControl::Instance().CheckUnlockThreeRatioModel();
    levels.CheckModelUnlocks();
    if (levels.curLevelConfig.Difficult != 0) TaskControl::Instance().AddCount(TaskType::SpecialLvTask);
    LevelData& data = levels.Data();
    // Must stay above the return for skipped levels, or a failed try at a skipped level would
    // count against the next one.
    const bool isFirstTry = std::exchange(data.isOncePassLv, true);  // reset for the next level
    if (wasSkipped) return;

    if (isFirstTry && levels.ShouldShowOnceFlag()) {
        // The index was already moved on in GameSettleInit(), so the level just won is one lower.
        levels.AddInOnceComLv(data.curleveIndex - 1);
        if (!data.isHaveShowOncePassPop) HomePopUps::Instance().AddInPopUI(firstFlag);
    }
    RankControl::Instance().AddPlayerScore(levels.CurLvGetScore());
}

void GameSettleUICtrl::PayLevel() {
    const LevelControl& levels = LevelControl::Instance();
    // Replaces the previous payment even if this level pays nothing. Otherwise the screen would
    // show the old coins again.
    payment = {.before = Purse::CurCoinNum()};
    isRatioOffered = levels.CurMode() && levels.CurMode()->PaysForLevel(isLevelUp);
    if (isRatioOffered) Pay(levels.CurPassLvCoin(), levels.CurPassLvSavePortCoin());
}

void GameSettleUICtrl::PayRun(int coins, int jarCoins) {
    // Clears the results of the last level, which HasPassed(), WasSkipped() and IsRankShown()
    // would still report.
    isLevelUp = wasSkipped = isRankShown = false;
    isRatioOffered = coins > 0;
    Pay(coins, jarCoins);
    DataManagerPool::Instance().SaveData();
}

void GameSettleUICtrl::Pay(int coins, int jarCoins) {
    // The balance has to be read before the coins are added.
    payment = {.before = Purse::CurCoinNum(), .coins = coins, .jarCoins = jarCoins};
    Purse::AddCoin(coins);
    payment.isJarFull = SavePort::AddSavePortCoin(jarCoins);
}

void GameSettleUICtrl::BookRank() {
    const LevelControl& levels = LevelControl::Instance();
    isRankShown = Features().isShowRank && levels.CurLevelModelType == LevelModelType::NormalModel;
    if (!isRankShown) return;
    RankControl& ranks = RankControl::Instance();
    if (isLevelUp) {
        // Near the top, the climb is shown in full length even if there are fewer ranks left.
        const int up = GetRandomRankDownNum(ranks.CurPlayerRank());
        ranks.SetCurPlayerRank(std::max(ranks.CurPlayerRank() - up, 1));
        // From rank 100, a climb of 5 leads to 95 and is shown from 100. From rank 3 it stops at 1
        // and is shown from 6.
        climb.from.rank = ranks.CurPlayerRank() + up;
        TaskControl::Instance().NoteRank(ranks.CurPlayerRank());
    }
    climb.to = {ranks.CurPlayerRank(), ranks.CurPlayerScore()};
    CLog::Log(fmt::format("lastRank:{} curRank:{} curScore:{}", climb.from.rank, climb.to.rank, climb.to.score.str()));
}

void GameSettleUICtrl::OnRatioVideo(bool isWatched) {
    // The order matters: a video that wasn't watched to the end leaves the offer open, while a
    // watched one uses it up.
    if (isWatched && std::exchange(isRatioOffered, false)) {
        // The simple amount was paid with the level. For 40 coins and a factor of 3, another 80
        // are added; a factor below 1 adds nothing.
        Purse::AddCoin(payment.coins * (std::max(pickedRatio, 1) - 1));
        MsgDispatcher::SendMessage(GlobalEventType::RefreshCoinShow);  // home may be open by then
    }
    onRatioVideoOver(isWatched);
}

}  // namespace watersort
