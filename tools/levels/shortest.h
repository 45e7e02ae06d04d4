#pragma once
#include "tools/levels/player.h"

#include <optional>

namespace levels {

/// Length of the shortest way to the end, counting every pour that the game allows. None when there is no way, or when
/// more than so many boards would have to be looked at.
std::optional<int> ShortestWay(const PackedBoard& board, int capacity, size_t maxBoards);

}  // namespace levels
