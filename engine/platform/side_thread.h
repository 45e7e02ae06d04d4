#pragma once
#include <system_error>
#include <thread>
#include <utility>

namespace engine {

/// Runs work on another thread. If none can be started, the work doesn't run and the result isn't joinable.
template <class Work>
std::jthread StartSideThread(Work work) {
    try {
        return std::jthread(std::move(work));
    } catch (const std::system_error&) {
        return {};
    }
}

}  // namespace engine
