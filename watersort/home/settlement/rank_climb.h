#pragma once
#include "common/widgets/circle_list.h"
#include "engine/core/task.h"
#include "watersort/home/settlement/game_settle_ui_ctrl.h"
#include "watersort/home/settlement/rank_item_mono.h"

#include <vector>

namespace watersort {

/// Shows how the player rises in the ranks: the other rows slide down past the player's row, and then make room for it.
class RankClimb : public Tracked {
public:
    /// Creates the rows, one per frame. They don't move until StartMove.
    void InitRankList(CircleListCtrlMono& list, const GameSettleUICtrl::Climb& climb);
    void StartMove() { canMove = true; }

private:
    Task<> Run(GameSettleUICtrl::Climb climb);
    Task<> LoadRows(RankGain gain);
    void PlacePlayer(int rank);
    void Roll();
    void OnShowNewData();
    void OnMoveStop();
    RankItemMono* RowOf(int rank) const;

    Ref<CircleListCtrlMono> rankList;
    std::vector<Ref<RankItemMono>> rankRows;
    Ref<RankItemMono> playerRankRow;
    int finalRank = 1;
    bool canMove = false;
};

}  // namespace watersort
