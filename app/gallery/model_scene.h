#pragma once
#include "engine/motion/path_walk.h"
#include "engine/scene/camera.h"
#include "engine/scene/object.h"

#include <string>
#include <vector>

namespace app {

struct SceneShot;
struct SceneThing;

/// A scene of models, read from the folder gallery/ in the content of a game. It holds what each of its cameras sees.
class ModelScene : public engine::Component {
public:
    /// Switches to the content of that game and loads a scene. Returns false if the file cannot be read or if one of
    /// the Apart() models is missing.
    bool Open(const std::string& game, const std::string& name);
    /// Some of its models, to be shown by themselves.
    const std::vector<std::string>& Apart() const { return apart; }

    /// Whether vehicles and figures move along their paths.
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
