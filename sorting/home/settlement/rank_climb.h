#pragma once
#include "sorting/home/settlement/rank_item.h"

#include <vector>

namespace sorting {

/// Shows how the player climbs in the ranks: the player's row stays in place, and passed rivals slide down below it.
class RankClimb : public Component {
public:
    Ref<Object> list;  ///< contains the rows of the rivals, and clips them
    Ref<RankItem> rivalRow, playerRow;

    /// Shows the ranks as they were before the level.
    void Show(const RankRise& newRise);
    void Move();

private:
    /// Places all rows as they are once the player has passed this many rivals.
    void Place(float passed);
    void NotePassed(int count);
    void PlaceRow(RankItem& row, float slot) const;
    /// Returns the row of a player with this rank, counted from the lowest visible one.
    float SlotOf(int rank) const;

    struct Rival {
        RankItem* row;
        int rank;   ///< before the player passes this rival
        int ahead;  ///< rows above the player before the climb; rivals below count down from 0
    };
    std::vector<Rival> rivals;  ///< from the lowest rank up
    RankRise rise;
    int toPass = 0, notedPassed = 0;
};
DESCRIBE(RankClimb, list, rivalRow, playerRow)

}  // namespace sorting
