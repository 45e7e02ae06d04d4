#pragma once
#include <ctime>

namespace bench {

inline double SecondsOf(clockid_t clock) {
    timespec time;
    clock_gettime(clock, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}
/// Processor time of this thread: what the graphics side does meanwhile does not count.
inline double ThreadSeconds() { return SecondsOf(CLOCK_THREAD_CPUTIME_ID); }
/// That of all threads.
inline double ProcessSeconds() { return SecondsOf(CLOCK_PROCESS_CPUTIME_ID); }
/// Grows while others work, too.
inline double WallSeconds() { return SecondsOf(CLOCK_MONOTONIC); }

}  // namespace bench
