#pragma once
#include "watersort/base/board/board.h"

#include <optional>
#include <vector>

namespace watersort {

/// What a good player does on a board without an end: the pour that brings most order within the next few ones. None:
/// the board is stuck.
std::optional<Move> PromisingPour(std::vector<Tube> tubes);

}  // namespace watersort
