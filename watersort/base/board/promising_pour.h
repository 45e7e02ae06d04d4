#pragma once
#include "watersort/base/board/board.h"

#include <optional>
#include <vector>

namespace watersort {

/// The pour that brings most order within the next few ones, for boards that have no end to be found. None: the board
/// is stuck.
std::optional<Move> PromisingPour(std::vector<Tube> tubes);

}  // namespace watersort
