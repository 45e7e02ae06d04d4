#pragma once
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <future>
#include <thread>
#include <vector>

namespace levels {

/// Runs work(0) ... work(count - 1) on up to six threads with low priority. An exception ends one thread and is
/// rethrown when all have finished.
template <class Work>
void ForEachInParallel(int count, Work work) {
    std::atomic<int> next = 0;
    std::vector<std::future<void>> runs(std::clamp(int(std::thread::hardware_concurrency()) - 2, 1, 6));
    for (std::future<void>& run : runs)
        run = std::async(std::launch::async, [&] {
            [[maybe_unused]] const int priority = nice(10);
            for (int i = next++; i < count; i = next++) work(i);
        });
    for (std::future<void>& run : runs) run.wait();
    for (std::future<void>& run : runs) run.get();
}

}  // namespace levels
