/*
 * Decides which tool buttons make sense right now, from the open compartment, the score, the coins
 * and the step of the tutorial. Nothing is remembered between calls, so the result holds only
 * until one of these changes. A level must be running, because the answer is read from its board.
 */
#include "sorting/level/hud/useful_tools.h"

#include "sorting/level/flow/level_control.h"
#include "sorting/level/placing/move_control.h"
#include "sorting/player/coins/item_manager.h"
#include "sorting/player/progress/level_data.h"

namespace sorting {

std::set<std::string_view> UsefulTools() {
    const MoveControl& moves = MoveControl::Instance();
    const GuideControl& guide = GuideControl::Instance();
    const ClosetBoard& board = *moves.Board();
    const GridEntity* grid = moves.curGridEntity.Get();
    const GuideStep step = guide.Step();
    const bool isGuiding = guide.IsGuiding(), isReward = board.score.isReward;
    const bool isFinal = isReward && LevelControl::Instance().isLockRewardButton;
    std::set<std::string_view> useful;
    const auto offer = [&](std::string_view button, bool isUseful) {
        if (isUseful) useful.insert(button);
    };

    // A treasure level is paid only once, so the player can't end it before putting something away.
    const bool hasStar = isReward ? board.score.placed > 0 : float(board.score.placed) >= board.score.oneStar;
    offer("btnReStart", !isGuiding && !isFinal);
    offer("btnNextLevel", isGuiding ? step == GuideStep::NextLevel : hasStar);
    // A video can stand in for the missing star only after a move: lastPut is empty in a new
    // board, even if saved things were restored.
    offer("btnNextLevelByAD", !isGuiding && !isReward && !hasStar && board.lastPut);

    const bool hasThings = grid && grid->HasSomethingToTake();
    offer("btnCloseGrid", grid);
    offer("btnRecall", hasThings && !isFinal && guide.HasBeenShown(GuideStep::Recall));

    const bool isLesson = step == GuideStep::ClickTidy;
    const bool canTidy =
        isLesson || (hasThings && !isReward && guide.HasBeenShown(GuideStep::ClickTidy) && board.CanTidy(*grid));
    // A lesson offers btnTidy whatever the player owns. Otherwise 50 coins offer btnTidy and 49
    // offer btnTidyAD, so the two don't appear together.
    const bool isPaid = isLesson || ItemManager::Instance().GetGoldCount() >= tidyPriceGold;
    offer("btnTidy", canTidy && isPaid);
    offer("btnTidyAD", canTidy && !isPaid);

    const bool hasPlace = RecordOfLevel(board.Level()).StorageNum < Closet::mostStorages;
    offer("btnStorage", !grid && step == GuideStep::ClickStorage);
    offer("btnStorageAD",
          !grid && !isGuiding && guide.HasBeenShown(GuideStep::ClickStorage) && hasPlace && !board.score.IsFull());
    return useful;
}

}  // namespace sorting
