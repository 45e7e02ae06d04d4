#pragma once
#include "app/gallery/page.h"
#include "engine/content/content.h"
#include "engine/models/models.h"
#include "engine/models/sun.h"
#include "engine/scene/camera.h"
#include "engine/ui/canvas.h"

namespace app {

/// Base class for gallery pages with a 3D scene behind the interface, built from the models of one of the games.
class StagePage : public Page {
protected:
    void Enter(const std::string& game) {
        engine::Content::Instance().Enter(game);
        engine::Canvas::RootOf(object)->object.FindBelow("backdrop")->SetActive(false);
        stage = &engine::Object::Create("stage");
    }

    /// Adds a camera that shows the scene in parallel projection, and afternoon sunlight. `size` is half the visible
    /// height in world units.
    engine::Camera& AddEye(engine::Vec3 place, engine::Vec3 angles, float size) {
        engine::Camera& eye = engine::Object::Create("eye", stage.Get()).Add<engine::Camera>();
        eye.transform.SetPosition(place);
        eye.transform.SetAngles(angles);
        eye.size = size;
        eye.depth = -1;
        eye.clears = true;
        eye.background = {.49f, .77f, .54f, 1};
        engine::Sun& sun = engine::Object::Create("sun", stage.Get()).Add<engine::Sun>();
        sun.toward = {-.52f, .78f, .34f};
        sun.key = {.74f, .64f, .46f};
        sun.sky = {.44f, .54f, .62f};
        sun.ground = {.46f, .42f, .38f};
        return eye;
    }

    engine::Object& AddModel(std::string_view name, engine::Vec3 place, float turn = 0) {
        engine::Object& model = engine::Models::Instance().Build(name, stage.Get());
        model.transform.SetPosition(place);
        model.transform.SetAngles({0, turn, 0});
        return model;
    }

    void Disabled() override {
        if (!engine::Canvas::CameraOf(object)) return;  // the application is ending
        engine::Canvas::RootOf(object)->object.FindBelow("backdrop")->SetActive(true);
        if (stage) stage->Destroy();
        engine::Content::Instance().Enter("watersort");
    }

    engine::Ref<engine::Object> stage;
};

}  // namespace app
