#include "parking/level/play/car_touch.h"

#include "framework/input/input_manager.h"
#include "framework/tools/utils.h"
#include "parking/base/tables/constant_config.h"
#include "parking/level/play/game_manager.h"

#include <algorithm>

namespace parking {

void CarTouch::Listen(Courtyard& seen) {
    courtyard = &seen;
    InputManager& input = InputManager::Instance();
    input.onTouchBegin.Add(Bind<&CarTouch::OnBegin>(this));
    input.onTouchMove.Add(Bind<&CarTouch::OnMove>(this));
    input.onTouchEnd.Add(Bind<&CarTouch::OnEnd>(this));
}

void CarTouch::Forget() {
    selected = -1;
    isTouched = false;
}

Vec2 CarTouch::GroundAt(Vec2 screen, float height) const {
    const Ray ray = courtyard->camera->RayThrough(screen);
    const Vec3 point = ray.At((height - ray.origin.y) / ray.direction.y);
    return {point.x, point.z};
}

/// Returns the car under the finger, or the nearest one if the finger has just missed it, or -1.
int CarTouch::CarAt(Vec2 screen) const {
    constexpr float miss = .6f, carHeight = .7f;  // the height at which fingers aim
    const Vec2 point = GroundAt(screen, Courtyard::floor + carHeight);
    int found = -1;
    float nearest = miss;
    for (int car = 0; car < int(yard.Cars().size()); ++car) {
        if (yard.Rules()->StateOf(car) > Traffic::State::AtRoad) continue;
        const CarView& view = *yard.Cars()[size_t(car)];
        const Vec2 half = Vec2(view.plan.place.Wide(), view.plan.place.High()) / 2.f;
        const Vec2 outside = max(abs(point - view.Pose().place) - half, Vec2(0));
        if (const float distance = length(outside); distance < nearest) {
            nearest = distance;
            found = car;
        }
    }
    return found;
}

void CarTouch::OnBegin(float x, float y) {
    selected = -1;
    if (!yard.Rules() || !yard.CanPlay() || Utils::IsClickOnUI()) return;
    start = {x, y};
    selected = CarAt(start);
    if (selected < 0) return;
    isArmed = true;
    if (!std::exchange(isTouched, true)) onFirst();
}

/// The first movement decides: along the car it sends the car off, across the car it does nothing.
void CarTouch::OnMove(float x, float y) {
    if (selected < 0 || !yard.CanPlay() || !std::exchange(isArmed, false)) return;
    const Vec2 place = yard.Cars()[size_t(selected)]->Pose().place;
    const auto onScreen = [&](Vec2 point) { return courtyard->camera->ToScreen(OnGround(point, Courtyard::floor)); };
    const Vec2 axis = onScreen(place + yard.Rules()->DirectionOf(selected, 1)) - onScreen(place);
    const float along = dot(Vec2(x, y) - start, axis) / std::max(length(axis), .00001f);
    if (std::abs(along) > float(ValueOf(Constant::SwipeStart)) * .1f)
        yard.Send({std::exchange(selected, -1), along > 0 ? 1 : -1});
}

/// A car that was only tapped, or swiped across, rocks to show in which directions it drives.
void CarTouch::OnEnd(float x, float y) {
    OnMove(x, y);  // a quick swipe may end before a movement is reported
    const int car = std::exchange(selected, -1);
    if (car >= 0 && yard.CanPlay() && yard.Rules()->StateOf(car) == Traffic::State::Parked)
        yard.Cars()[size_t(car)]->Rock();
}

}  // namespace parking
