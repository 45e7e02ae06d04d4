#pragma once
#include "engine/core/random.h"
#include "tools/levels/sorting/plan.h"
#include "tools/levels/sorting/room.h"

namespace levels::shed {

using ThingList = std::vector<const Thing*>;

/// Things that may come into these compartments.
struct Choice {
    ThingList things;
    const Thing* guest = nullptr;  ///< one that comes rarely, and therefore now
};

/// What is new comes first, then something for hooks and racks, then as many kinds as it takes to fill the rest. No
/// things when what is new has no place there.
Choice ChooseThings(const Wish& wish, const std::vector<Room>& rooms, const ThingList& wanted, engine::Random& random);

}  // namespace levels::shed
