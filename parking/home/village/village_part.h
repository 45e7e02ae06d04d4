#pragma once
#include "parking/level/play/game_parts.h"

namespace parking {

/// How the village is entered and left. Its scene is made at the first visit.
GameParts::Part VillagePart();

/// Something there waits for the player: a task that is done, a house that he could pay, or his first visit.
bool HasVillageNews();

}  // namespace parking
