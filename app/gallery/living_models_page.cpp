#include "app/gallery/pages.h"
#include "app/gallery/stage_page.h"
#include "engine/core/random.h"
#include "engine/models/moving_parts.h"
#include "engine/models/solid.h"
#include "engine/motion/path_walk.h"
#include "engine/scene/template.h"
#include "engine/ui/model_image.h"

namespace app {

using namespace engine;

namespace {
constexpr int signLayer = 3;

/// Parts that move by their names, somebody who walks, a trail, a panel that stands in the scene, and a camera that
/// shows one thing above the interface.
class LivingModelsPage : public StagePage {
    void Created() override {
        const Template& button = Template::Get("GalleryButton");  // of another room than the models
        if (!Enter("parking")) return;
        AddEye({100, 85, 100}, {34, 225, 0}, 38);
        AddModel("Village/lawn", {0, -1, 0}).Get<Solid>()->throwsShadow = false;
        mill = &AddModel("Decorate/mill", {-22, 0, 8}, 90).Add<MovingParts>();
        AddModel("Decorate/tea_house", {26, 0, -22}, 90).Add<MovingParts>();
        for (const auto& [name, speed] : {std::pair("Patrol/baker", 6.f), {"Patrol/cat", 9.f}}) {
            Object& walker = AddModel(name, Vec3(0));
            walker.Add<MovingParts>();
            GoAround(walker, speed, speed);
        }
        car = &AddModel("Patrol/car_lemon", Vec3(0));
        car->Add<MovingParts>();
        GoAround(*car.Get(), 14, 24);
        trail = &Object::Create("trail", stage.Get()).Add<Strewn>();
        petals = &AddModel("Effect/Scene/trail_petals", Vec3(0));
        petals->SetActive(false);

        AddSign(button);
        Find<ModelImage>("portrait").SetModel("Patrol/musician");
        Find<ModelImage>("portrait").Model()->Add<MovingParts>();
        OnClick("btnAbove", [this] { ShowAbove(!above); });
    }

    void GoAround(Object& walker, float speed, float radius) {
        std::vector<Vec3> points;
        for (int i = 0; i <= 12; ++i) {
            const float angle = float(i) * glm::radians(30.f);
            points.push_back({radius * std::sin(angle) + 4, 0, radius * std::cos(angle) - 4});
        }
        walker.Add<PathWalk>().Go(Path(points, Bend::Smooth), speed, PathWalk::Round::Always);
    }

    /// A canvas over the mill, which its button halts.
    void AddSign(const Template& halt) {
        Object& sign = Object::Create("sign", stage.Get());
        sign.Add<Canvas>().camera = "";
        sign.transform.SetPosition({-22, 44, 8});
        sign.transform.SetAngles({34, 225, 0});
        sign.transform.SetScale(.05f);
        Object& button = halt.Instantiate(&sign);
        button.Get<Button>()->clicked.Add({this, [this] { mill->SetEnabled(!mill->IsEnabled()); }});
    }

    /// The mill is drawn over the interface as well.
    void ShowAbove(bool isAbove) {
        if (above) above->object.Destroy();
        above = nullptr;
        mill->object.SetLayerBelow(isAbove ? signLayer : 0);
        if (!isAbove) return;
        const Camera& eye = *Camera::Find("eye");
        above = &eye.object.Copy(stage.Get()).GetOrAdd<Camera>();
        above->depth = 10;
        above->clears = false;
        above->visibleLayers = 1u << signLayer;
    }

    void Step(float seconds) override {
        if (!petals) return;
        untilPetal -= seconds;
        if (untilPetal > 0) return;
        untilPetal = 1 / 12.f;
        Random& random = Random::Shared();
        const Object& pieces = petals->ChildCount() ? *petals.Get() : *petals->Parent();
        const Object& piece = pieces.Child(random.Int(0, pieces.ChildCount() - 1));
        const Vec3 behind = car->transform.Position() - car->transform.Forward() * 4.f;
        trail->Throw(piece, behind + Vec3(random.Float(-2, 2), 5, random.Float(-2, 2)),
                     {.speed = {0, -5, 0}, .spin = Vec3(300), .life = .9f, .size = Vec2(8)});
    }

    Ref<MovingParts> mill;
    Ref<Camera> above;
    Ref<Object> car, petals;
    Ref<Strewn> trail;
    float untilPetal = 0;
};

}  // namespace

void BeginLivingModelsPage(Object& page) { page.Add<LivingModelsPage>(); }

}  // namespace app
