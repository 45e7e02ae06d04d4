#pragma once
#include "engine/core/random.h"
#include "watersort/base/board/tube.h"

#include <algorithm>
#include <vector>

namespace watersort {

/// Returns one full tube per colour, with all units shuffled, and some empty tubes.
inline std::vector<Tube> ShuffledTubes(int colours, int empty, int capacity, Random& random) {
    std::vector<Colour> units;
    for (Colour colour = 1; colour <= colours; ++colour) units.insert(units.end(), capacity, colour);
    std::shuffle(units.begin(), units.end(), random);
    std::vector<Tube> tubes(colours + empty, Tube{capacity, {}});
    for (size_t i = 0; i < units.size(); ++i) tubes[i / capacity].units.push_back({units[i]});
    return tubes;
}

}  // namespace watersort
