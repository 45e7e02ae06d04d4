/*
 * Sets up a scene in which the parts of models move, figures and a car go around in circles, and
 * petals fall behind the car. Created() builds all of it and moves a button of the page onto a
 * canvas in the scene, where it halts the mill. ShowAbove() adds or removes a second camera that
 * draws the mill over the interface. Step() throws the petals, using the hidden model as a supply
 * of pieces.
 */
#include "app/gallery/pages.h"
#include "app/gallery/stage_page.h"
#include "engine/core/random.h"
#include "engine/models/moving_parts.h"
#include "engine/models/solid.h"
#include "engine/motion/path_walk.h"
#include "engine/ui/model_image.h"

namespace app {

using namespace engine;

namespace {
constexpr int signLayer = 3;
constexpr Vec3 millPlace{-26, 0, -26};

/// Shows parts that move by their names, walking figures, a trail, a panel that stands in the scene, and a camera that
/// draws one model above the interface.
class LivingModelsPage : public StagePage {
    void Created() override {
        Enter("parking");
        AddEye({100, 106, 100}, {34, 225, 0}, 50);
        AddModel("Village/lawn", {0, -1, 0}).Get<Solid>()->throwsShadow = false;
        mill = &AddModel("Decorate/mill", millPlace, 90).Add<MovingParts>();
        for (const auto& [name, place] : {std::pair("tea_tables", Vec3(12, 0, 24)),
                                          {"music_carousel", Vec3(24, 0, 12)},
                                          {"tea_lanterns", Vec3(12, 0, 12)},
                                          {"market_balloons", Vec3(26, 0, 26)}})
            AddModel(std::string("Decorate/") + name, place, 90).Add<MovingParts>();
        for (const auto& [name, speed] : {std::pair("Patrol/baker", 6.f), {"Patrol/cat", 8.f}}) {
            Object& walker = AddModel(name, Vec3(0));
            walker.Add<MovingParts>();
            // The faster a figure, the wider its circle: the baker gets a radius of 20 and the cat
            // 24, inside the car's 30, so the paths don't cross.
            GoAround(walker, speed, 8 + speed * 2);
        }
        car = &AddModel("Patrol/car_lemon", Vec3(0));
        car->Add<MovingParts>();
        GoAround(*car.Get(), 14, 30);
        trail = &Object::Create("trail", stage.Get()).Add<ModelEmitter>();
        petals = &AddModel("Effect/Scene/trail_petals", Vec3(0));
        // Hidden because it is never shown itself; Step() only takes pieces from it.
        petals->SetActive(false);

        AddSign();
        Find<ModelImage>("portrait").SetModel("Patrol/musician");
        Find<ModelImage>("portrait").Model()->Add<MovingParts>();
        OnClick("btnAbove", [this] { ShowAbove(!above); });
    }

    void GoAround(Object& walker, float speed, float radius) {
        std::vector<Vec3> points;
        // Thirteen points at steps of 30 degrees. The last, at 360 degrees, falls on the first and
        // closes the circle around {19, 0, 19}.
        for (int i = 0; i <= 12; ++i) {
            const float angle = float(i) * glm::radians(30.f);
            points.push_back({radius * std::sin(angle) + 19, 0, radius * std::cos(angle) + 19});
        }
        walker.Add<PathWalk>().Go(Path(points, Bend::Smooth), speed, PathWalk::Round::Always);
    }

    /// Adds a canvas over the mill, with a button that halts it.
    void AddSign() {
        Object& sign = Object::Create("sign", stage.Get());
        sign.Add<Canvas>().camera = "";
        sign.transform.SetPosition(millPlace + Vec3(24, 8, 24));
        // The same angles as those of the eye in Created(), so the sign stays parallel to the
        // picture. Change them together.
        sign.transform.SetAngles({34, 225, 0});
        sign.transform.SetScale(.05f);
        Object& button = Find("btnHalt");
        button.SetParent(&sign);
        button.Get<Button>()->clicked.Add({this, [this] { mill->SetEnabled(!mill->IsEnabled()); }});
    }

    /// Shows the mill above the interface as well, or only in the scene.
    void ShowAbove(bool isAbove) {
        // The earlier camera goes first in either case, so there is never more than one.
        if (above) above->object.Destroy();
        above = nullptr;
        mill->object.SetLayerBelow(isAbove ? signLayer : 0);
        if (!isAbove) return;
        const Camera& eye = *Camera::Find("eye");
        above = &eye.object.Copy(stage.Get()).GetOrAdd<Camera>();
        above->depth = 10;
        // Without this the camera would wipe out the interface that has been drawn before it.
        above->clears = false;
        above->visibleLayers = 1u << signLayer;
    }

    void Step(float seconds) override {
        if (!petals) return;
        untilPetal -= seconds;
        if (untilPetal > 0) return;
        // About twelve petals a second. The time is set anew rather than added up, so a long frame
        // throws one petal and not several.
        untilPetal = 1 / 12.f;
        Random& random = Random::Shared();
        // A model without children is itself a child of its parent, so there is at least one piece
        // and the range below is valid.
        Object& pieces = petals->ChildCount() ? *petals.Get() : *petals->Parent();
        Object& piece = pieces.Child(random.Int(0, pieces.ChildCount() - 1));
        const Vec3 behind = car->transform.Position() - car->transform.Forward() * 4.f;
        // Falling at 5 a second for .9 seconds covers 4.5 of the 5 units of height, so a petal
        // ends shortly before it reaches the car's level.
        trail->Throw(piece, behind + Vec3(random.Float(-2, 2), 5, random.Float(-2, 2)),
                     {.speed = {0, -5, 0}, .spin = Vec3(300), .life = .9f, .size = Vec2(8)});
    }

    Ref<MovingParts> mill;
    Ref<Camera> above;
    Ref<Object> car, petals;
    Ref<ModelEmitter> trail;
    float untilPetal = 0;
};

}  // namespace

void BeginLivingModelsPage(Object& page) { page.Add<LivingModelsPage>(); }

}  // namespace app
