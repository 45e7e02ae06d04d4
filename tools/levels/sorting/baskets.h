#pragma once
#include "engine/core/random.h"
#include "tools/levels/sorting/plan.h"
#include "tools/levels/sorting/room.h"

namespace levels::shed {

using ThingList = std::vector<const Thing*>;

/// The things chosen for the compartments of a closet.
struct Choice {
    ThingList things;
    const Thing* guest = nullptr;  ///< one of the things, included so that rare ones appear too
};

/// Chooses new things first, then some for hooks and racks, then as many kinds as it takes to fill the rest. Returns no
/// things if a new one has no place there.
Choice ChooseThings(const LevelPlan& plan, const std::vector<Room>& rooms, const ThingList& wanted,
                    engine::Random& random);

}  // namespace levels::shed
