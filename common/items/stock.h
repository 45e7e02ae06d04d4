#pragma once
#include "common/common.h"

#include <algorithm>
#include <climits>
#include <cstdint>

namespace common {

/// Returns the stock after a change by `amount`. It never becomes negative, and never overflows.
inline int ClampedSum(int stock, int amount) { return int(std::clamp<int64_t>(int64_t(stock) + amount, 0, INT_MAX)); }

}  // namespace common
