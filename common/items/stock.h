#pragma once
#include "common/common.h"

#include <algorithm>
#include <climits>
#include <cstdint>

namespace common {

/// What the player has of something after so many more. A full stock stays full, and nobody owes any.
inline int AddedTo(int stock, int amount) { return int(std::clamp<int64_t>(int64_t(stock) + amount, 0, INT_MAX)); }

}  // namespace common
