#pragma once
#include "tools/levels/watersort/player.h"

#include <optional>

namespace levels {

watersort::Tube Unpack(PackedTube tube, int capacity);
std::vector<watersort::Tube> Unpack(const PackedBoard& board, int capacity);

/// Whether the solver finds a solution quickly enough for a hint.
bool HasWay(const PackedBoard& board, int capacity);

/// Returns the length of the shortest solution, or nullopt if there is none or it would take too long to find.
std::optional<int> CountPours(const PackedBoard& board, int capacity);

}  // namespace levels
