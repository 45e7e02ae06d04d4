#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "engine/scene/template.h"
#include "engine/ui/canvas.h"

#include <fmt/format.h>

#include <cmath>

namespace app {

using namespace engine;

namespace {

/// A canvas that stands in the scene, drawn by a camera of its own above the interface.
class CamerasPage : public Page {
private:
    void Created() override {
        stage = &Object::Create("CameraStage");
        stage->Add<Canvas>().camera = "StageCamera";
        stage->transform.SetScale(Canvas::RootOf(object)->object.transform.Scale());
        Camera& eye = Object::Create("StageCamera").Add<Camera>();
        eye.orthographic = false;
        eye.depth = 1;
        camera = &eye;

        Object& card = Template::Get("GalleryCard").Instantiate(stage.Get());
        card.FindBelow("btnCard")->Get<Button>()->clicked.Add(
            {this, [this, &card] {
                 card.FindBelow("textCard")->Get<Text>()->SetWords(fmt::format("Pressed {}", ++presses));
             }});
        OnSlide("sliderX", [this](float angle) { Turn({angle, Angles().y, Angles().z}); });
        OnSlide("sliderY", [this](float angle) { Turn({Angles().x, angle, Angles().z}); });
        OnSlide("sliderZ", [this](float angle) { Turn({Angles().x, Angles().y, angle}); });
        OnSlide("sliderView", [this](float angle) { camera->fieldOfView = angle; });
    }

    Vec3 Angles() const { return stage->transform.Angles(); }
    void Turn(Vec3 angles) { stage->transform.SetAngles(angles); }

    /// Places the camera so that both cameras show the plane of the interface in the same size, for any field of view.
    void LateStep(float) override {
        const float half = Canvas::CameraOf(object)->size;
        camera->transform.SetPosition({0, 0, -half / std::tan(glm::radians(camera->fieldOfView) / 2)});
        stage->transform.SetPosition(Find("stage").transform.WorldPosition());
    }

    void Disabled() override {
        if (stage) stage->Destroy();
        if (camera) camera->object.Destroy();
    }

    Ref<Object> stage;
    Ref<Camera> camera;
    int presses = 0;
};

}  // namespace

void BeginCamerasPage(Object& page) { page.Add<CamerasPage>(); }

}  // namespace app
