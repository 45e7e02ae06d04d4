#pragma once
#include "watersort/watersort.h"

#include <string>

namespace watersort {

/// Somebody who takes part in a race or a championship.
struct RaceJointData {
    std::string infoName;     ///< "picture of the head;name"
    std::string imgFramName;  ///< of a generated gardener; the player shows what he wears
    int racePro = 0;          ///< levels
    int raceRank = 0;         ///< 1 leads
    bool isPlayer = false;
};

}  // namespace watersort
