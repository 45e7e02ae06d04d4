#pragma once
#include "sorting/home/settlement/rank_item.h"

#include <vector>

namespace sorting {

/// Animates the player's climb in the ranking after a level: the player's row stays in place, and passed rivals slide
/// down below it.
class RankClimb : public Component {
public:
    Ref<Object> list;  ///< contains the rows of the rivals, and clips them
    Ref<RankItem> rivalRow, playerRow;

    /// Shows the ranking as it was before the level. Move() then starts the climb.
    void Show(const RankRise& newRise);
    void Move();

private:
    /// Positions all rows as they are once the player has passed this many rivals. A fraction is a rival being passed.
    void Place(float passed);
    void NotePassed(int count);
    void PlaceRow(RankItem& row, float slot) const;
    /// Returns in which visible row a player with this rank is shown, counted from 0 at the bottom.
    float SlotOf(int rank) const;

    struct Rival {
        RankItem* row;
        int rank;   ///< the rival's rank before the player passes
        int ahead;  ///< rows above the player before the climb; rivals below have 0, -1, -2...
    };
    std::vector<Rival> rivals;  ///< sorted by rank, from the bottom of the list to the top
    RankRise rise;
    int toPass = 0, notedPassed = 0;
};
DESCRIBE(RankClimb, list, rivalRow, playerRow)

}  // namespace sorting
