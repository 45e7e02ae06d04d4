#pragma once
#include <ctime>

namespace bench {

inline double SecondsOf(clockid_t clock) {
    timespec time;
    clock_gettime(clock, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}
/// Processor time of this thread only, without that of the drawing threads.
inline double ThreadSeconds() { return SecondsOf(CLOCK_THREAD_CPUTIME_ID); }
/// Processor time of all threads.
inline double ProcessSeconds() { return SecondsOf(CLOCK_PROCESS_CPUTIME_ID); }
/// Elapsed time, which includes delays by other programs.
inline double WallSeconds() { return SecondsOf(CLOCK_MONOTONIC); }

}  // namespace bench
