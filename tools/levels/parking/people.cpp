#include "tools/levels/parking/people.h"

#include "parking/base/yard/hint.h"
#include "tools/levels/parking/rating.h"

namespace levels::courtyard {

namespace {

/// All that drive somewhere, and those that only bump as well if `canBump`.
std::vector<Swipe> Moves(const Yard& yard, bool canBump, bool canLeave) {
    std::vector<Swipe> moves;
    for (const int car : CarsIn(yard))
        for (const int way : {1, -1}) {
            const Yard::View view = yard.LookAhead(car, way);
            if (view.end == Yard::Outside ? canLeave : canBump || view.room > 0) moves.push_back({car, way});
        }
    return moves;
}

std::optional<Swipe> NextCareless(const Yard& yard, Dice& dice) {
    const std::vector<Swipe> moves = Moves(yard, false, true);
    return moves.empty() ? std::nullopt : std::optional(dice.Choose(moves));
}

/// He needs a second look to make room.
std::optional<Swipe> NextCareful(const Yard& yard, double slips, Dice& dice) {
    std::vector<Swipe> free;
    for (const int car : CarsIn(yard))
        if (const int way = WayOut(yard, car)) free.push_back({car, way});
    const std::vector<Swipe> moves = Moves(yard, true, false);
    if (!moves.empty() && dice.Share() < (free.empty() ? 4 * slips : slips)) return dice.Choose(moves);
    if (!free.empty()) return dice.Choose(free);
    if (const auto hint = FindHint(yard)) return hint;
    return moves.empty() ? std::nullopt : std::optional(dice.Choose(moves));
}

}  // namespace

std::optional<int> Play(Yard yard, const Skill& skill, int patience, Dice& dice) {
    for (int swipes = 0;; ++swipes) {
        if (CarsIn(yard).empty()) return swipes;
        if (swipes == patience) return std::nullopt;
        const auto swipe = skill.slips > 0 ? NextCareful(yard, skill.slips, dice) : NextCareless(yard, dice);
        if (!swipe) return std::nullopt;
        yard.Drive(*swipe);
    }
}

}  // namespace levels::courtyard
