#pragma once
#include "engine/core/session.h"

#include <functional>
#include <vector>

namespace engine {

/// Removes what the running game has registered in lists that outlive it, such as the names of its scenes, screens and
/// components. This happens when the game ends, so that the next game finds only its own entries. Entries registered
/// while no game is running stay.
///
///     builders[name] = build;
///     GameRegistrations::Instance().Add([this, name] { builders.erase(name); });
class GameRegistrations : public Single<GameRegistrations> {
public:
    /// Call this when a game starts. Removes what the previous game has registered.
    void Begin();
    void End();

    void Add(std::function<void()> takeOff);

private:
    std::vector<std::function<void()>> listed;
    bool isGameRunning = false;
};

}  // namespace engine
