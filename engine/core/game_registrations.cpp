/*
 * Undoes a game's registrations in reverse order, both at its end and before the next begins.
 */
#include "engine/core/game_registrations.h"

#include <utility>

namespace engine {

void GameRegistrations::Begin() {
    End();
    isGameRunning = true;
}

void GameRegistrations::End() {
    // Cleared first, so that callbacks can't list anything new.
    isGameRunning = false;
    while (!listed.empty()) {
        const auto takeOff = std::move(listed.back());
        listed.pop_back();
        takeOff();
    }
}

void GameRegistrations::Add(std::function<void()> takeOff) {
    if (isGameRunning) listed.push_back(std::move(takeOff));
}

}  // namespace engine
