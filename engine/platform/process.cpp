#include "engine/platform/process.h"

#include <malloc.h>
#include <unistd.h>

#include <ctime>
#include <fstream>
#include <sstream>
#include <string>

namespace engine {

size_t ResidentMemory() {
    size_t all = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> all >> resident;
    return resident * size_t(sysconf(_SC_PAGESIZE));
}

void KeepNoFreedMemory() {
    // Pictures are taken from the system and given back each by itself. Without a word the allocator would learn from
    // the first ones to keep room for all, and once more in every thread.
    mallopt(M_MMAP_THRESHOLD, 128 * 1024);
    mallopt(M_ARENA_MAX, 1);
    // But what each frame takes and frees stays, or else the system would have to find it 60 times a second.
    mallopt(M_TRIM_THRESHOLD, 16 * 1024 * 1024);
}

void GiveBackFreedMemory() { malloc_trim(0); }

double ProcessorSeconds() {
    timespec used{};
    clock_gettime(CLOCK_PROCESS_CPUTIME_ID, &used);
    return double(used.tv_sec) + double(used.tv_nsec) * 1e-9;
}

double SecondsSinceStart() {
    // The start is the 22nd field. The name before it may hold blanks, but ends with the last bracket.
    std::string facts;
    std::getline(std::ifstream("/proc/self/stat"), facts);
    std::istringstream fields(facts.substr(facts.rfind(')') + 1));
    std::string field;
    for (int i = 3; i <= 22; ++i) fields >> field;
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    return double(now.tv_sec) + double(now.tv_nsec) * 1e-9 - std::stod(field) / double(sysconf(_SC_CLK_TCK));
}

}  // namespace engine
