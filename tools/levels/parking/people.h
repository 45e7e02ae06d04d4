#pragma once
#include "parking/base/yard/yard.h"
#include "tools/levels/dice.h"

#include <optional>
#include <string>
#include <vector>

namespace levels::courtyard {
using namespace parking;

/// The skill of a simulated player. A careless one sends off any car that can move; the others look first, but misjudge
/// some of the lanes.
struct Skill {
    std::string name;
    double slips = 0;  ///< share of lanes that are misjudged; 0 means careless
};
inline const Skill good{"good", .03}, usual{"usual", .08}, careless{"careless", 0};

/// Returns the number of swipes the player needs, or nullopt if the player gets stuck or gives up after `patience`
/// swipes.
std::optional<int> Play(Yard yard, const Skill& skill, int patience, Dice& dice);

}  // namespace levels::courtyard
