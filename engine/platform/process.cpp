#include "engine/platform/process.h"

#include <malloc.h>
#include <sched.h>
#include <unistd.h>

#include <ctime>
#include <fstream>
#include <sstream>
#include <string>
#include <thread>

namespace engine {

size_t ResidentMemory() {
    size_t all = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> all >> resident;
    return resident * size_t(sysconf(_SC_PAGESIZE));
}

void KeepNoFreedMemory() {
    // Each image gets its own memory from the system and returns it when freed. Without these settings the allocator
    // would raise the threshold after the first images and keep memory for all, again in every thread.
    mallopt(M_MMAP_THRESHOLD, 128 * 1024);
    mallopt(M_ARENA_MAX, 1);
    // Smaller amounts are kept: the system would otherwise have to provide what each frame uses 60 times a second.
    mallopt(M_TRIM_THRESHOLD, 16 * 1024 * 1024);
}

void GiveBackFreedMemory() { malloc_trim(0); }

double ProcessorSeconds() {
    timespec used{};
    clock_gettime(CLOCK_PROCESS_CPUTIME_ID, &used);
    return double(used.tv_sec) + double(used.tv_nsec) * 1e-9;
}

int ProcessorCount() {
    cpu_set_t usable;
    if (sched_getaffinity(0, sizeof usable, &usable) == 0) return CPU_COUNT(&usable);
    return int(std::thread::hardware_concurrency());
}

double SecondsSinceStart() {
    // The start time is the 22nd field. The program name before it may contain spaces, but ends at the last bracket.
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
