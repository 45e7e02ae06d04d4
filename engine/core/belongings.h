#pragma once
#include "engine/core/session.h"

#include <functional>
#include <vector>

namespace engine {

/// What the running game has put on lists that outlive it, such as the names of its scenes, screens and components. All
/// of it is taken off when the game ends, so that the next one finds only its own. What was listed before the first
/// game began belongs to none of them and stays.
///
///     builders[name] = build;
///     Belongings::Instance().Add([this, name] { builders.erase(name); });
class Belongings : public Single<Belongings> {
public:
    /// From now on what is listed belongs to a new game.
    void Begin();
    void End();

    void Add(std::function<void()> takeOff);

private:
    std::vector<std::function<void()>> listed;
    bool isGameRunning = false;
};

}  // namespace engine
