#pragma once
#include "parking/base/yard/yard.h"
#include "tools/levels/dice.h"

#include <optional>
#include <string>
#include <vector>

namespace levels::courtyard {
using namespace parking;

/// Who plays. Somebody careless sends off any car that can move; others look first, but misjudge some of the lanes.
struct Skill {
    std::string name;
    double slips = 0;  ///< share of lanes; 0: careless
};
inline const Skill good{"good", .03}, usual{"usual", .08}, careless{"careless", 0};

/// Swipes that he needs; none when he gives up after so many.
std::optional<int> Play(Yard yard, const Skill& skill, int patience, Dice& dice);

}  // namespace levels::courtyard
