/*
 * Load collects callbacks in `coming` under the scene's name, and Change opens the scene a frame
 * later with the function from `builders`. Requests for the same name within that time share one
 * change.
 */
#include "framework/scenes/scenes.h"

#include "engine/core/game_registrations.h"
#include "engine/scene/world.h"
#include "framework/log/c_log.h"

namespace framework {

void Scenes::Register(std::string name, std::function<void()> build) {
    GameRegistrations::Instance().Add([name] { Instance().builders.erase(name); });
    Instance().builders[std::move(name)] = std::move(build);
}

void Scenes::Load(std::string name, Delegate<void(bool)> onLoaded, bool isAdditive) {
    Scenes& scenes = Instance();
    const auto [waiting, isFirst] = scenes.coming.try_emplace(name);
    waiting->second.Add(std::move(onLoaded));
    // Only the first request starts the change, so its isAdditive counts for all that join it.
    if (isFirst) scenes.tasks.Run(&Scenes::Change, &scenes, std::move(name), isAdditive);
}

Task<> Scenes::Change(std::string name, bool isAdditive) {
    co_await NextFrame();
    const bool isKnown = builders.contains(name);
    // An unknown name must not get past this test, or the old scene would be cleared with nothing
    // to replace it.
    if (isKnown && !isAdditive) {
        World::Instance().Clear();
        current = name;
    }
    if (!isKnown) CLog::Error("there is no scene '" + name + "'");
    // The entry is removed before building, so that a Load of the same name from the builder or a
    // callback starts a new change.
    Handlers<bool> waiting = std::move(coming.extract(name).mapped());
    waiting(isKnown && Build(name));
}

bool Scenes::Build(const std::string& name) {
    try {
        builders.at(name)();
        return true;
    } catch (const std::exception& error) {
        CLog::Error(fmt::format("can't open the scene '{}': {}", name, error.what()));
        return false;
    }
}

}  // namespace framework
