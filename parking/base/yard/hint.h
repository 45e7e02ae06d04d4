#pragma once
#include "parking/base/yard/yard.h"

#include <optional>

namespace parking {

/// Returns a move to suggest to the player: a car that can leave the yard, or else one that makes room for another.
/// Returns std::nullopt if there is neither.
std::optional<Swipe> FindHint(const Yard& yard);

}  // namespace parking
