/*
 * Lets four cars be tapped and dragged along two roads, and counts what comes through a gate
 * between them. Created() sets up the camera, the ground, the cars and the gate. From then on a
 * car handles its own pointer events: a click starts a hop, and a drag becomes a distance along x
 * that is tested against the other boxes before the car moves. The gate reports boxes that enter
 * its volume, which raises the count on the page.
 */
#include "app/gallery/pages.h"
#include "app/gallery/stage_page.h"
#include "engine/models/solid.h"
#include "engine/motion/tween.h"
#include "engine/physics/volume.h"
#include "engine/ui/pointer.h"

#include <array>

namespace app {

using namespace engine;

namespace {
constexpr int cars = 4;
constexpr float half = 1.5f;  ///< half the length of a car
constexpr float roadPlace = 2.8f;

/// Hops when it is tapped, and follows the finger until another box is in the way.
class TappedCar : public Component, public PointerHandler {
    bool Handles(PointerKind kind) const override { return kind == PointerKind::Click || kind == PointerKind::Drag; }
    void OnPointer(PointerKind kind, const PointerEvent& event) override {
        if (kind == PointerKind::Click) {
            StopTweensOf(object);
            // Only x and z are used from here. The heights are absolute, so a tap in the middle of
            // a hop still brings the car down to .2.
            const Vec3 place = transform.Position();
            MoveLocalTo(object, {place.x, 1.6f, place.z}, .18f)
                .Then({this,
                       [this, place] { MoveLocalTo(object, {place.x, .2f, place.z}, .3f).Eased(Ease::OutBounce); }});
            return;
        }
        const Camera& eye = *Camera::Find("eye");
        // Compares the origins of two rays, not their directions. That gives a distance in the
        // scene when the origin moves with the point on the screen, as in an orthographic view.
        const float way =
            eye.RayThrough(event.position).origin.x - eye.RayThrough(event.position - event.movement).origin.x;
        const Vec3 ahead(way < 0 ? -1 : 1, 0, 0);
        const Vec3 middle = transform.Position() + Vec3(0, .5f, 0);
        // The ray starts in the middle of the car, so half a length is used up inside it. A
        // movement of -.4 looks 1.9 to the left.
        const float reach = half + std::abs(way);
        if (!Boxes::Instance().FirstHit({middle, ahead}, reach, ~0u, OpenBoxes::Passed))
            transform.SetPosition(transform.Position() + Vec3(way, 0, 0));
    }
};

/// Shows boxes that react to the pointer and stop each other, and a gate that counts.
class BoxesPage : public StagePage {
    void Created() override {
        Enter("parking");
        AddEye({0, 20, -20}, {45, 0, 0}, 10);
        AddGround();
        for (int i = 0; i < cars; ++i) {
            const float z = i < 2 ? -roadPlace : roadPlace;
            Object& car = AddModel("Mesh/PYM_car13_S", {i % 2 ? 4.f : -4.f, .2f, z}, 90);
            SetPalette(car, Models::Instance().GetPalette(fmt::format("Textures/CarColor/CAR{}", i + 1)));
            Box& box = car.Add<Box>();
            box.center = {0, .6f, 0};
            // The length lies along the car's own z. The turn by 90 degrees lays it along x, where
            // the drag measures with half.
            box.size = {1.8f, 1.2f, 2 * half};
            car.Add<TappedCar>();
        }
        gate = &AddModel("ScenePrefabs/Obstacle/pot_lemon", Vec3(0)).Add<Volume>();
        // The two roads span 8.6 along z, from -4.3 to 4.3, so a depth of 12 covers both.
        gate->size = {.6f, 4, 12};
        gate->entered.Add({this, [this](Box&) { Show("textCount", fmt::format("{} came through", ++count)); }});
    }

    /// Creates a lawn, and two roads with a texture, by code.
    void AddGround() {
        Solid& lawn = Object::Create("lawn", stage.Get()).Add<Solid>();
        lawn.SetPalette(std::make_shared<const Pixels>(Pixels{1, 1, 4, {124, 197, 138, 255}}));
        lawn.SetShape(MakeBlock({{-30, -1, -30}, {30, 0, 30}}));
        // Two triangles that serve both as texture coordinates and as places. On the road at z =
        // -2.8, corner {0, 1} becomes {-12, .1, -4.3}.
        const Vec2 corners[] = {{0, 1}, {0, 0}, {1, 0}, {0, 1}, {1, 0}, {1, 1}};
        std::array<Vec3, 6> places;
        for (const float z : {-roadPlace, roadPlace}) {
            for (size_t i = 0; i < places.size(); ++i)
                places[i] = {corners[i].x * 24 - 12, .1f, z + 1.5f - corners[i].y * 3};
            Solid& road = Object::Create("road", stage.Get()).Add<Solid>();
            road.SetPicture(Models::Instance().GetPicture("Textures/RoadTexture/road_img_2_day"), {2, 1});
            road.SetShape(MakeMesh(ModelSurface::Picture, places, corners));
        }
    }

    Ref<Volume> gate;
    int count = 0;
};

}  // namespace

void BeginBoxesPage(Object& page) { page.Add<BoxesPage>(); }

}  // namespace app
