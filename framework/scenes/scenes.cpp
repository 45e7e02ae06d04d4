#include "framework/scenes/scenes.h"

#include "engine/scene/world.h"
#include "framework/log/c_log.h"

namespace framework {

void Scenes::Register(std::string name, std::function<void()> build) {
    Instance().builders[std::move(name)] = std::move(build);
}

void Scenes::Load(std::string name) {
    Scenes& scenes = Instance();
    if (!scenes.builders.contains(name)) return CLog::Error("there is no scene '" + name + "'");
    scenes.tasks.Run(&Scenes::Change, &scenes, std::move(name));
}

Task<> Scenes::Change(std::string name) {
    co_await NextFrame();
    World::Instance().Clear();
    current = name;
    builders.at(name)();
}

}  // namespace framework
