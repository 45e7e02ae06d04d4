#pragma once
#include <cstdint>

namespace bench {

/// How often the program has asked for memory since its start.
int64_t Allocations();
/// What its objects hold now. What drivers keep for pictures isn't in it.
int64_t HeldBytes();

}  // namespace bench
