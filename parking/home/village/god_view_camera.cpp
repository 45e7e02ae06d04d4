#include "parking/home/village/god_view_camera.h"

#include "engine/ui/pointer.h"
#include "framework/input/input_manager.h"
#include "framework/screens/ui_module.h"

#include <algorithm>
#include <cmath>

namespace parking {

namespace {

constexpr float giving = 20;  ///< units by which the camera can be pulled beyond the edge
constexpr float focusSeconds = .5f;

/// Slows down a movement that leads further beyond the edge. The further outside the camera is, the less it moves.
float Soft(float way, float beyond) {
    const bool isOutward = way * beyond > 0;
    return isOutward ? way * std::clamp(1 - std::abs(beyond) / giving, 0.f, 1.f) : way;
}

}  // namespace

void GodViewCamera::Created() {
    camera = object.Get<Camera>();
    usualSize = camera->size;
    InputManager& input = InputManager::Instance();
    input.onTouchBegin.Add(Bind<&GodViewCamera::OnTouchBegin>(this));
    input.onTouchMove.Add(Bind<&GodViewCamera::OnTouchMove>(this));
    input.onTouchHold.Add(Bind<&GodViewCamera::OnTouchHold>(this));
    input.onTouchEnd.Add(Bind<&GodViewCamera::OnTouchEnd>(this));
    input.onScale.Add(Bind<&GodViewCamera::OnScale>(this));
}

Vec3 GodViewCamera::GroundAt(Vec2 screen) const {
    const Ray ray = camera->RayThrough(screen);
    return ray.At(-ray.origin.y / ray.direction.y);
}

// ---- input

/// The village can also be dragged by its signs and houses.
void GodViewCamera::OnTouchBegin(float x, float y) {
    const Object* above = PointerEvents::Instance().Hit({x, y});
    const bool isCovered = (above && above->layer != object.layer) || UIModule::GetUI("GuideUI");
    if (!IsRunning() || isFocused || isCovered) return;
    KillTween(flight);
    isDragging = isHandled = true;
    swing = lastStep = Vec3(0);
    grip = GroundAt({x, y});
}

void GodViewCamera::OnTouchMove(float x, float y) {
    if (!isDragging) return;
    lastStep = IsHeld() ? Vec3(0) : grip - GroundAt({x, y});  // a drag that begins too early takes effect later
    Shift(lastStep);
    // At the edge the ground moves less than the pointer, which is then over another point.
    grip = GroundAt({x, y});
}

/// If the player stops before letting go, the village doesn't glide on.
void GodViewCamera::OnTouchHold(float, float) {
    constexpr float keptInFrame = .7f;
    lastStep *= keptInFrame;
}

void GodViewCamera::OnTouchEnd(float, float) {
    constexpr float framesPerSecond = 60, least = .3f;
    if (!std::exchange(isDragging, false) || IsHeld()) return;
    if (glm::length(lastStep) > least) swing = lastStep * framesPerSecond;
}

void GodViewCamera::OnScale(float notches) {
    if (!IsRunning() || IsHeld() || notches == 0) return;
    const Vec2 pointer{InputManager::Instance().MouseX(), InputManager::Instance().MouseY()};
    if (IsCoveredAt(pointer)) return;
    isHandled = true;
    ZoomAt(pointer, camera->size - notches * zoomSpeed);
}

/// Whether a window or a lesson covers the village at this point. The village's own signs and buttons don't count.
bool GodViewCamera::IsCoveredAt(Vec2 screen) const {
    const Object* above = PointerEvents::Instance().Hit(screen);
    const BaseUI* usual = UIModule::GetUI("MainUI");  // may still be loading
    const Object* buttons = usual ? usual->sceneObject.Get() : nullptr;
    return above && above->layer != object.layer && !(buttons && above->IsBelow(*buttons));
}

void GodViewCamera::ZoomAt(Vec2 screen, float size) {
    const Vec3 before = GroundAt(screen);
    camera->size = std::clamp(size, minOrthoSize, maxOrthoSize);
    Shift(before - GroundAt(screen));
}

/// Returns how far a coordinate lies outside the range, as a negative number on the lower side. The range shrinks when
/// the camera zooms out, so that in the end the whole village is visible.
float GodViewCamera::Beyond(float place, float min, float max) const {
    const float middle = (min + max) / 2, far = (camera->size - minOrthoSize) / (maxOrthoSize - minOrthoSize);
    const float half = (max - min) / 2 * std::clamp(1 - far * far, 0.f, 1.f), away = place - middle;
    return away > half ? away - half : std::min(away + half, 0.f);
}

Vec3 GodViewCamera::Beyond(Vec3 place) const {
    constexpr float aside = 32;  // the village is narrower than long: at this distance its outer houses are centred
    const float side = Beyond((place.x - place.z) / 2, -aside, aside);
    return {Beyond(place.x, minRangeX, maxRangeX) + side, 0, Beyond(place.z, minRangeZ, maxRangeZ) - side};
}

void GodViewCamera::Shift(Vec3 way) {
    Vec3 place = object.transform.Position();
    const Vec3 beyond = Beyond(place);
    place.x += Soft(way.x, beyond.x);
    place.z += Soft(way.z, beyond.z);
    object.transform.SetPosition(place);
}

void GodViewCamera::Step(float seconds) {
    constexpr float drag = 5, back = 9, still = 1;
    if (isDragging || IsHeld()) return;
    if (glm::length(swing) > still) {
        Shift(swing * seconds);
        swing *= std::exp(-drag * seconds);
    }
    Vec3 place = object.transform.Position();
    const Vec3 beyond = Beyond(place);
    if (glm::length(beyond) < .01f) return;
    object.transform.SetPosition(place - beyond * (1 - std::exp(-back * seconds)));
}

// ---- automatic movements

void GodViewCamera::FocusOn(Vec3 place, float size) {
    isFocused = true;
    isDragging = false;
    swing = Vec3(0);
    KillTween(flight);
    flight = MoveLocalTo(object, place, focusSeconds).Eased(Ease::InOutQuad).OnRealTime();
    ZoomTo(size);
}

void GodViewCamera::FocusOut() {
    isFocused = false;
    ZoomTo(usualSize);
}

void GodViewCamera::ZoomTo(float size) {
    KillTween(zoom);
    zoom = Change(*this, camera->size, size, focusSeconds, [this](float value) { camera->size = value; })
               .Eased(Ease::InOutQuad)
               .OnRealTime();
}

Task<> GodViewCamera::FlyTo(Vec3 place) {
    constexpr float unitsPerSecond = 200, least = .6f;  // otherwise a short flight would be a jerk
    const float seconds = std::max(glm::length(place - object.transform.Position()) / unitsPerSecond, least);
    flight = MoveLocalTo(object, place, seconds).Eased(Ease::InOutQuad);
    const Tween mine = flight;
    co_await Until([mine] { return !mine.IsRunning(); });
}

void GodViewCamera::Rest() {
    KillTween(flight);
    KillTween(zoom);
    isFocused = isDragging = isHandled = false;
    swing = Vec3(0);
    if (camera) camera->size = usualSize;
}

}  // namespace parking
