#pragma once
#include <cstddef>

namespace engine {

/// Bytes of memory that this program holds at the moment.
size_t ResidentMemory();

/// Has freed memory go back to the system instead of being kept for later, all but some. For the start, before there
/// are threads.
void KeepNoFreedMemory();

/// Also what is kept otherwise. It may take longer than a frame.
void GiveBackFreedMemory();

/// Seconds since the system started this program.
double SecondsSinceStart();

/// Processor time of all threads, in seconds.
double ProcessorSeconds();

}  // namespace engine
