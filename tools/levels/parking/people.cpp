/*
 * Simulates players who empty a yard swipe by swipe, to show how forgiving it is. Play works on
 * its own copy of the yard and asks NextCareful or NextCareless for one swipe at a time, depending
 * on the skill.
 */
#include "tools/levels/parking/people.h"

#include "parking/base/yard/hint.h"
#include "tools/levels/parking/rating.h"

namespace levels::courtyard {

namespace {

template <class Condition>
std::vector<Swipe> SwipesWhere(const Yard& yard, Condition holds) {
    std::vector<Swipe> swipes;
    for (const int car : CarsIn(yard))
        for (const int way : {1, -1})
            if (holds(yard.LookAhead(car, way))) swipes.push_back({car, way});
    return swipes;
}

std::optional<Swipe> AnyOf(const std::vector<Swipe>& swipes, Dice& dice) {
    return swipes.empty() ? std::nullopt : std::optional(dice.Choose(swipes));
}

// A lane that leads outside counts even if there is no free cell before the edge.
std::optional<Swipe> NextCareless(const Yard& yard, Dice& dice) {
    return AnyOf(SwipesWhere(yard, [](Yard::View view) { return view.room > 0 || view.end == Yard::Outside; }), dice);
}

/// Mistakes are four times as likely when no car can leave, because making room takes a second look.
std::optional<Swipe> NextCareful(const Yard& yard, double slips, Dice& dice) {
    std::vector<Swipe> right;
    for (const int car : CarsIn(yard))
        if (const int way = WayOut(yard, car)) right.push_back({car, way});
    const std::vector<Swipe> wrong = SwipesWhere(yard, [](Yard::View view) { return view.end != Yard::Outside; });
    // With slips of .08 the chance of a mistake is .32 when no car can leave. A wrong swipe may
    // also be one without any room; it still costs a swipe.
    if (!wrong.empty() && dice.Share() < (right.empty() ? 4 * slips : slips)) return AnyOf(wrong, dice);
    if (!right.empty()) return AnyOf(right, dice);
    if (const auto hint = FindHint(yard)) return hint;
    return AnyOf(wrong, dice);
}

}  // namespace

// The check for an empty yard comes first, so a player who finishes with the very last swipe of
// patience still wins.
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
