#pragma once
#include "tools/levels/watersort/player.h"

#include <optional>

namespace levels {

watersort::Tube Unpack(PackedTube tube, int capacity);
std::vector<watersort::Tube> Unpack(const PackedBoard& board, int capacity);

/// Whether a hint finds a way to the end without letting the player wait.
bool HasWay(const PackedBoard& board, int capacity);

/// Length of the shortest way to the end. None when there is no way, or it would take too long to find.
std::optional<int> CountPours(const PackedBoard& board, int capacity);

}  // namespace levels
