#pragma once
#include "sorting/home/settlement/rank_item.h"

#include <vector>

namespace sorting {

/// How a closet has lifted the player in the ranks: his row stands still, and those he passes slide down below it.
class RankClimb : public Component {
public:
    Ref<Object> list;  ///< the rows of the others, cut off at its edge
    Ref<RankItem> rivalRow, playerRow;

    /// As it was before the closet.
    void Show(const RankRise& newRise);
    void Move();

private:
    /// So many of those who were above him lie behind the player.
    void Place(float passed);
    void NotePassed(int count);
    void PlaceRow(RankItem& row, float slot) const;
    /// Counted from the lowest row that is seen.
    float SlotOf(int rank) const;

    struct Rival {
        RankItem* row;
        int rank;   ///< before the player passes
        int ahead;  ///< rows from the player, then; those below him count from 0 down
    };
    std::vector<Rival> rivals;  ///< from the lowest
    RankRise rise;
    int toPass = 0, notedPassed = 0;
};
DESCRIBE(RankClimb, list, rivalRow, playerRow)

}  // namespace sorting
