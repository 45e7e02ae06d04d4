#pragma once
#include <system_error>
#include <thread>
#include <utility>

namespace engine {

/// Begins work beside the running game. Nothing runs, and the thread isn't joinable, while the machine has none to
/// give.
template <class Work>
std::jthread StartSideThread(Work work) {
    try {
        return std::jthread(std::move(work));
    } catch (const std::system_error&) {
        return {};
    }
}

}  // namespace engine
