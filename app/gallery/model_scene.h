#pragma once
#include "engine/motion/path_walk.h"
#include "engine/scene/camera.h"
#include "engine/scene/object.h"

#include <string>
#include <vector>

namespace app {

struct SceneShot;
struct SceneThing;

/// A scene of models from gallery/ in the room of a game: what each of its cameras sees.
class ModelScene : public engine::Component {
public:
    /// False when its file can't be read or names a model that isn't there. The game's content is the one in use from
    /// now on.
    bool Open(const std::string& game, const std::string& name);
    /// Some of its models, to be shown by themselves.
    const std::vector<std::string>& Apart() const { return apart; }

    /// Something drives, opens or walks.
    bool thingsMove = false;
    bool cameraMoves = false;

private:
    void AddShot(const SceneShot& shot, int layer);
    engine::Object& Add(const SceneThing& thing);
    void Step(float seconds) override;

    std::vector<std::string> apart;
    std::vector<engine::PathWalk*> walkers;
    engine::Ref<engine::Camera> eye;
    engine::Vec3 eyePlace{0};
    float time = 0;
};

}  // namespace app
