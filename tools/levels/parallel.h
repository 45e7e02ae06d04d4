#pragma once
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <thread>
#include <vector>

namespace levels {

/// work(0) ... work(count - 1), on as many processors as others can spare.
template <class Work>
void ForEachInParallel(int count, Work work) {
    std::atomic<int> next = 0;
    const auto run = [&] {
        [[maybe_unused]] const int priority = nice(10);
        for (int i = next++; i < count; i = next++) work(i);
    };
    std::vector<std::jthread> threads(std::clamp(int(std::thread::hardware_concurrency()) - 2, 1, 6));
    for (std::jthread& thread : threads) thread = std::jthread(run);
}

}  // namespace levels
