#pragma once
#include "tools/levels/sorting/baskets.h"

namespace levels::shed {

/// Closets that come near to the wish, the best first, so that there is another one when it has a twin. Many are packed
/// by chance, and people play them. The same seed gives the same closets.
struct Candidate {
    Closet closet;
    std::vector<Tap> taps;  ///< a way through it
    double cost = 0;        ///< the further from its grade, the more
};
std::vector<Candidate> Make(const Wish& wish, uint64_t seed, const ThingList& wanted);

/// The same things in nearly the same numbers.
bool AreTwins(const Closet& one, const Closet& other);

}  // namespace levels::shed
