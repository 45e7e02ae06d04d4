#pragma once
#include "parking/level/play/game_parts.h"

namespace parking {

/// Returns the functions that enter and leave the village, for GameParts::Add. The scene is created at the first visit.
GameParts::Part VillagePart();

/// Whether something in the village waits for the player: a completed task, a house that the player can afford, or the
/// first visit.
bool HasVillageNews();

}  // namespace parking
