#pragma once
#include "watersort/base/board/board.h"

#include <optional>
#include <vector>

namespace watersort {

/// Returns the pour that a good player would choose on an endless board: the one that brings most order within the next
/// few pours. Returns std::nullopt if the board is stuck.
std::optional<Move> PromisingPour(std::vector<Tube> tubes);

}  // namespace watersort
