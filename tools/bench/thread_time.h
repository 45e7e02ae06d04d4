#pragma once
#include <ctime>

namespace bench {

/// Processor time of this thread: what the graphics side does meanwhile does not count.
inline double ThreadSeconds() {
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

}  // namespace bench
