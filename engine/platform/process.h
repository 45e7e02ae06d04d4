#pragma once
#include <cstddef>

namespace engine {

/// Bytes of memory that this program holds at the moment.
size_t ResidentMemory();

/// Makes the allocator return most freed memory to the system at once. Call this before other threads exist.
void KeepNoFreedMemory();

/// Returns all freed memory to the system. May take longer than a frame.
void GiveBackFreedMemory();

/// Seconds since the system started this program.
double SecondsSinceStart();

/// Processor time of all threads, in seconds.
double ProcessorSeconds();

/// Number of processors on which this program may run. Started with `taskset -c 0`, it is 1.
int ProcessorCount();

}  // namespace engine
