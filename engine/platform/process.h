#pragma once
#include <cstddef>

namespace engine {

/// Bytes of memory that this program holds at the moment.
size_t ResidentMemory();

/// Large blocks go back to the system as soon as they are free, and leave no holes: unpacked pictures, for one.
void ReturnFreeMemory();

/// Seconds since the system started this program.
double SecondsSinceStart();

}  // namespace engine
