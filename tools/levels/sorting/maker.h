#pragma once
#include "tools/levels/sorting/baskets.h"

namespace levels::shed {

/// A closet that comes near to the plan.
struct Candidate {
    Closet closet;
    std::vector<Tap> taps;  ///< a way through it
    double cost = 0;        ///< grows with the distance from the planned difficulty
};
/// Packs many closets at random, lets simulated people play them, and returns the ones that come nearest to the plan,
/// the best first. There are several in case the best is too similar to another level. The same seed gives the same
/// closets.
std::vector<Candidate> Make(const LevelPlan& plan, uint64_t seed, const ThingList& wanted);

/// Whether two closets have the same things in nearly the same numbers.
bool AreTwins(const Closet& one, const Closet& other);

}  // namespace levels::shed
