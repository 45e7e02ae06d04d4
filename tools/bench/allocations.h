#pragma once
#include <cstdint>

namespace bench {

/// Returns the number of memory allocations since the program started.
int64_t Allocations();
/// Returns the bytes currently allocated with `new`. Memory that drivers use for images is not included.
int64_t HeldBytes();

}  // namespace bench
