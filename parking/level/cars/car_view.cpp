/*
 * Shows a car as an outer object with the model below it. Place moves the outer object to the
 * given pose, while the shaking animations move only the model, so the two don't disturb each
 * other. Appear and Fly are different and act on the outer object. Dress can be repeated, since it
 * replaces just the model.
 */
#include "parking/level/cars/car_view.h"

#include "engine/models/models.h"
#include "engine/models/solid.h"
#include "framework/tools/random_helper.h"
#include "parking/level/courtyard/courtyard.h"
#include "parking/player/skins/wardrobe.h"

#include <fmt/format.h>

#include <array>

namespace parking {

CarView::CarView(const YardPlan::Car& plan, Object& parent, int number)
    : plan(plan), object(&Object::Create(fmt::format("car{}", number), &parent)) {
    object->layer = Courtyard::layer;
    Dress();
}

void CarView::Dress() {
    if (body) body->Destroy();
    // Size 1 gives S, 2 gives M and 3 gives L; the plan must not contain other sizes.
    const char size = "SML"[plan.size - 1];
    const std::string& model = Wardrobe::WornRow(SkinType::Car).skin_attribute;
    body = &Models::Instance().Build(fmt::format("Mesh/{}_{}", model, size), object.Get());
    const PalettePtr paint = Models::Instance().GetPalette(fmt::format("Textures/CarColor/CAR{}", plan.color));
    SetPalette(*body.Get(), paint);
    body->SetLayerBelow(Courtyard::layer);
    for (Solid* solid : body->GetAll<Solid>()) solid->hasPlainShadow = true;
}

void CarView::Place(const Traffic::Pose& newPose) {
    pose = newPose;
    object->transform.SetPosition(OnGround(pose.place, Courtyard::floor + pose.height));
    object->transform.SetAngles({0, pose.heading, 0});
}

Vec3 CarView::Top() const {
    const float ahead = float(plan.place.length) / 4;
    return OnGround(pose.place + pose.Forwards() * ahead, Courtyard::floor + pose.height + 1);
}

void CarView::Appear(float delay) {
    // The scale is 0 at once, so the car stays invisible until the delay is over.
    object->transform.SetScale(0);
    ScaleTo(*object.Get(), 1, .22f).After(delay).Eased(Ease::OutBack);
}

// ---- shaking

/// Turns the body to these angles and back to rest in three steps.
void CarView::Swing(Vec3 angles, float last) {
    if (!body) return;
    // Brings the previous animation to its end, where the body is at rest. Otherwise both would
    // move the body at the same time.
    shake.Complete();
    Sequence swing;
    // An angle of 10 degrees goes to 10, 6, 3 and then 0, the last step taking `last` seconds.
    swing.Append(TurnTo(*body.Get(), angles, .08f)).Append(TurnTo(*body.Get(), angles * .6f, .08f));
    swing.Append(TurnTo(*body.Get(), angles * .3f, .16f)).Append(TurnTo(*body.Get(), Vec3(0), last));
    shake = swing.Run(*this);
}

void CarView::SetOff(int way) { Swing({-5.f * float(way), 0, 0}, .1f); }

void CarView::Rock() {
    if (!body) return;
    constexpr float reach = .1f;
    shake.Complete();
    Sequence rock;
    rock.Append(MoveLocalTo(*body.Get(), {0, 0, reach}, .08f).Eased(Ease::OutQuad));
    rock.Append(MoveLocalTo(*body.Get(), {0, 0, -reach}, .14f));
    rock.Append(MoveLocalTo(*body.Get(), Vec3(0), .12f).Eased(Ease::OutQuad));
    shake = rock.Run(*this);
}

void CarView::Bump(int way) {
    if (!body) return;
    constexpr float reach = .16f;  // the gap between two cars
    Sequence bump;
    bump.Append(MoveLocalTo(*body.Get(), {0, 0, reach * float(way)}, .06f).Eased(Ease::OutQuad));
    bump.Append(MoveLocalTo(*body.Get(), Vec3(0), .22f).Eased(Ease::OutBack));
    // Isn't kept in `shake`, because Swing completes that one first and would cut the push short.
    // The two can run together, as one moves the body and the other turns it.
    bump.Run(*this);
    Swing({6.f * float(way), 0, 0}, .12f);
}

void CarView::Shake(Vec2 direction) {
    const Vec2 forwards = pose.Forwards();
    // Splits the push into parts along and across the car. A car that faces (0, 1) and is pushed
    // towards (1, 0) gets along = 0 and across = 1, so it rolls by 25 degrees; pushed towards (0,
    // 1) it pitches by 10.
    const float along = dot(direction, forwards), across = dot(direction, Vec2(forwards.y, -forwards.x));
    constexpr float pitch = 10, roll = 25;
    Swing(std::abs(along) > std::abs(across) ? Vec3(pitch * along, 0, 0) : Vec3(0, 0, -roll * across), .16f);
}

void CarView::Fly(Vec2 away, Delegate<void()> onLanded) {
    constexpr float height = 5, seconds = 1;
    const Vec2 end = pose.place + away * float(RandomHelper::Random(6, 10));
    // The path leads over a point 5 high, halfway to the landing place. `pose` isn't changed and
    // still names the start.
    const std::array points{OnGround((pose.place + end) * .5f, height), OnGround(end, Courtyard::floor)};
    MoveAlong(*object.Get(), points, seconds).Eased(Ease::Linear).Then(std::move(onLanded));
    // One full somersault in the time of the flight, so the car lands level.
    if (body) TurnTo(*body.Get(), {360, 0, 0}, seconds);
}

void CarView::Hide() {
    if (object) object->SetActive(false);
}

}  // namespace parking
