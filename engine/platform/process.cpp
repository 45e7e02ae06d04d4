#include "engine/platform/process.h"

#include <unistd.h>

#include <filesystem>
#include <fstream>

namespace engine {

size_t ResidentMemory() {
    size_t all = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> all >> resident;
    return resident * size_t(sysconf(_SC_PAGESIZE));
}

std::string ProgramFolder() {
    std::error_code error;
    return std::filesystem::read_symlink("/proc/self/exe", error).parent_path().string();
}

}  // namespace engine
