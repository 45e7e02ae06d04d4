#pragma once
#include "tools/levels/sorting/baskets.h"

namespace levels::shed {

/// A closet that comes near to the wish.
struct Candidate {
    Closet closet;
    std::vector<Tap> taps;  ///< a way through it
    double cost = 0;        ///< grows with the distance from the planned difficulty
};
/// Packs many closets at random, lets simulated people play them, and returns the ones that come nearest to the wish,
/// the best first. There are several in case the best is too similar to another level. The same seed gives the same
/// closets.
std::vector<Candidate> Make(const Wish& wish, uint64_t seed, const ThingList& wanted);

/// Whether two closets have the same things in nearly the same numbers.
bool AreTwins(const Closet& one, const Closet& other);

}  // namespace levels::shed
