/*
 * Runs the running game's undo callbacks, newest first, when it ends or another begins.
 */
#include "engine/core/belongings.h"

#include <utility>

namespace engine {

void Belongings::Begin() {
    End();
    isGameRunning = true;
}

void Belongings::End() {
    isGameRunning = false;
    while (!listed.empty()) {
        // Off the list before its call, so none runs twice.
        const auto takeOff = std::move(listed.back());
        listed.pop_back();
        takeOff();
    }
}

void Belongings::Add(std::function<void()> takeOff) {
    if (isGameRunning) listed.push_back(std::move(takeOff));
}

}  // namespace engine
