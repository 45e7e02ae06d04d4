#pragma once
#include "parking/base/yard/yard.h"

#include <optional>

namespace parking {

/// What the finger shows: a car that can leave; if there is none, one that makes room for another. None when neither
/// helps.
std::optional<Swipe> FindHint(const Yard& yard);

}  // namespace parking
