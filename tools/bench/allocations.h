#pragma once
#include <cstdint>

namespace bench {

/// How often the program has asked for memory since its start.
int64_t Allocations();

}  // namespace bench
