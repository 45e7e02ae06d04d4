#pragma once
#include "tools/levels/watersort/player.h"

namespace levels {

/// How a number of people fare.
struct Rating {
    int people = 0;
    int firstTries = 0;  ///< so many win without starting afresh
    int winners = 0;     ///< so many win at last
    int tries = 0;
    int pours = 0;  ///< of the winners, in the try that they win

    Rating& operator+=(const Rating& other);
};

/// Each starts afresh when he is stuck and has taken back what he may, until he has no patience left.
Rating Rate(const Puzzle& puzzle, const Skill& skill, int people, int patience, uint64_t seed);

/// How many of a hundred people of all skills win at the first try.
int CountWinners(const Puzzle& puzzle, uint64_t seed);

}  // namespace levels
