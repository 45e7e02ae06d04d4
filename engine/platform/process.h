#pragma once
#include <cstddef>

namespace engine {

/// Bytes of memory that this program holds at the moment.
size_t ResidentMemory();

/// Seconds since the system started this program.
double SecondsSinceStart();

}  // namespace engine
