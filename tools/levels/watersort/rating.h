#pragma once
#include "tools/levels/watersort/player.h"

namespace levels {

/// The results of a number of simulated people.
struct Rating {
    int people = 0;
    int firstTries = 0;  ///< people who win at the first try
    int winners = 0;     ///< people who win at all
    int tries = 0;
    int pours = 0;  ///< pours of the winners in their winning tries

    Rating& operator+=(const Rating& other);
};

/// Lets people play a board. They start again when they are stuck and can take back no more pours, up to `patience`
/// tries.
Rating Rate(const Puzzle& puzzle, const Skill& skill, int people, int patience, uint64_t seed);

/// Returns the % of people of all skills who win at the first try.
int CountWinners(const Puzzle& puzzle, uint64_t seed);

}  // namespace levels
