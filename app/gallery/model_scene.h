#pragma once
#include "engine/motion/path_walk.h"
#include "engine/scene/camera.h"
#include "engine/scene/object.h"

#include <string>
#include <vector>

namespace app {

struct SceneShot;
struct SceneThing;

/// A 3D scene from a file in the folder gallery/ of a game's content. The file lists the cameras, and the models that
/// each of them shows.
class ModelScene : public engine::Component {
public:
    /// Makes the content of a game the current one and loads a scene from it. Returns false if the file can't be read
    /// or if one of the Apart() models is missing.
    bool Open(const std::string& game, const std::string& name);
    /// Returns the names of the scene's models that the page also shows individually.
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
