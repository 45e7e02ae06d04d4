#pragma once
#include <cstddef>
#include <string>

namespace engine {

/// Bytes of memory that this program holds at the moment.
size_t ResidentMemory();

/// Where the running program itself lies, and what is shipped beside it.
std::string ProgramFolder();

}  // namespace engine
