#pragma once
#include "parking/base/yard/yard.h"

#include <optional>

namespace parking {

/// Finds the move that the hand suggests: a car that can leave, or else one that makes room for another. Returns
/// std::nullopt if there is neither.
std::optional<Swipe> FindHint(const Yard& yard);

}  // namespace parking
