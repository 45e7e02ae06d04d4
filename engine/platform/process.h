#pragma once
#include <cstddef>
#include <future>
#include <string_view>

namespace engine {

/// Bytes of memory that this program holds at the moment.
size_t ResidentMemory();

/// Has freed memory go back to the system instead of being kept for later, all but some. For the start, before there
/// are threads.
void KeepNoFreedMemory();

/// Has the pages of a file that is mapped into memory go back to the system. They are read again when they are needed.
void ForgetPages(std::string_view mapped);

/// Has what only a start needs go back to the system: freed memory of which some is kept, and the code with which
/// graphics drivers write their programs. It takes some milliseconds, beside the game.
std::future<void> ForgetStart();

/// Seconds since the system started this program.
double SecondsSinceStart();

/// Processor time of all threads, in seconds.
double ProcessorSeconds();

}  // namespace engine
