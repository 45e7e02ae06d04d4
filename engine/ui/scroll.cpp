#include "engine/ui/scroll.h"

#include "engine/core/clock.h"
#include "engine/ui/canvas.h"

#include <algorithm>
#include <cmath>

namespace engine {

namespace {
constexpr float slowing = .135f;      ///< fraction of the speed that is left after a second
constexpr float returnSeconds = .1f;  ///< about the time to come back from beyond an end
constexpr float unitsPerNotch = 160;  ///< of the wheel
constexpr float wheelSharpness = 16;  ///< how fast the content follows the wheel, per second
constexpr float longestStep = .1f;    ///< seconds

/// Returns how far the content moves when it is pulled beyond an end: less and less, and never by more than the window.
float Yield(float excess, float window) {
    if (window <= 0) return 0;
    return std::copysign((1 - 1 / (std::abs(excess) * .55f / window + 1)) * window, excess);
}

/// The inverse of Yield(): how far the content was pulled if it has moved that far.
float PullFor(float excess, float window) {
    const float rest = 1 - std::abs(excess) / std::max(window, 1.f);
    return rest > 0 ? excess / (rest * .55f) : excess;
}

/// Moves a value towards its end like a critically damped spring.
float Spring(float from, float to, float& velocity, float seconds) {
    const float omega = 2 / returnSeconds, away = from - to;
    const float decay = std::exp(-omega * seconds), pull = (velocity + omega * away) * seconds;
    velocity = (velocity - omega * pull) * decay;
    return to + (away + pull) * decay;
}
}  // namespace

// ---- where the content is

Vec2 Scroll::Corner() const {
    const Transform& content = Content()->transform;
    return Vec2(content.Position()) + content.Rect().min * Vec2(content.Scale()) - transform.Rect().min;
}

void Scroll::MoveTo(Vec2 corner) {
    Transform& content = Content()->transform;
    content.SetAnchoredPosition(content.AnchoredPosition() + corner - Corner());
}

Vec2 Scroll::Room() const {
    const Transform& content = Content()->transform;
    return transform.Size() - content.Size() * Vec2(content.Scale());
}

Vec2 Scroll::Excess(Vec2 corner) const {
    const Vec2 room = Room(), pivot = Content()->transform.Pivot();
    Vec2 excess(0);
    for (int axis = 0; axis < 2; ++axis)
        excess[axis] =
            corner[axis] - (room[axis] < 0 ? std::clamp(corner[axis], room[axis], 0.f) : room[axis] * pivot[axis]);
    return excess;
}

Vec2 Scroll::Position() const {
    if (!Content()) return {0, 1};
    const Vec2 corner = Corner(), room = Room();
    return {room.x < 0 ? corner.x / room.x : 0, room.y < 0 ? corner.y / room.y : 1};
}

void Scroll::SetPosition(Vec2 shares) {
    if (!Content()) return;
    Stop();
    const Vec2 room = Room();
    Vec2 corner = Corner();
    for (int axis = 0; axis < 2; ++axis)
        if (room[axis] < 0) corner[axis] = shares[axis] * room[axis];
    MoveTo(corner);
}

void Scroll::Stop() { velocity = wheelRest = Vec2(0); }

// ---- pointer events

bool Scroll::Handles(PointerKind kind) const {
    return kind == PointerKind::BeginDrag || kind == PointerKind::Drag || kind == PointerKind::EndDrag ||
           kind == PointerKind::Scroll;
}

void Scroll::OnPointer(PointerKind kind, const PointerEvent& event) {
    if (!Content()) return;
    if (kind == PointerKind::Scroll) {
        const bool isSideways = horizontal && !vertical;
        const Vec2 way = isSideways ? Vec2(event.wheel.x + event.wheel.y, 0) : -event.wheel;
        for (int axis = 0; axis < 2; ++axis)
            if (Moves(axis) && Room()[axis] < 0) wheelRest[axis] += way[axis] * unitsPerNotch;
        return;
    }
    if (kind == PointerKind::BeginDrag)
        BeginDrag(event);
    else if (kind == PointerKind::Drag)
        Drag(event);
    else
        EndDrag(event);
}

bool Scroll::Catch() {
    const bool wasFast = length(velocity) > aimable;
    Stop();
    return wasFast;
}

void Scroll::BeginDrag(const PointerEvent& event) {
    Stop();
    isDragged = true;
    dragCorner = steppedCorner = Corner();
    // If the content is caught while it returns from beyond an end, it follows the finger from where it is.
    const Vec2 excess = Excess(dragCorner), window = transform.Size();
    for (int axis = 0; axis < 2; ++axis) dragCorner[axis] += PullFor(excess[axis], window[axis]) - excess[axis];
    dragPoint = Canvas::ToRect(object, event.pressPosition);
}

void Scroll::Drag(const PointerEvent& event) {
    if (!isDragged) return;
    const Vec2 way = Canvas::ToRect(object, event.position) - dragPoint;
    Vec2 corner = Corner();
    for (int axis = 0; axis < 2; ++axis)
        if (Moves(axis)) corner[axis] = dragCorner[axis] + way[axis];
    const Vec2 excess = Excess(corner), window = transform.Size();
    for (int axis = 0; axis < 2; ++axis)
        if (Moves(axis)) corner[axis] += (softEdges ? Yield(excess[axis], window[axis]) : 0) - excess[axis];
    MoveTo(corner);
}

void Scroll::EndDrag(const PointerEvent&) {
    isDragged = false;
    if (!inertia) velocity = Vec2(0);
}

// ---- movement in each frame

void Scroll::Started() {
    lastTime = Clock::SteadyTime();
    if (Content()) lastCorner = Corner(), lastRoom = Room();
}

void Scroll::Step(float) {
    // Lists also move while the game's time stands still.
    const double now = Clock::SteadyTime();
    const float seconds = std::min(float(now - std::exchange(lastTime, now)), longestStep);
    if (!Content() || seconds <= 0) return;
    if (!isDragged) return StepFreely(seconds);
    const Vec2 corner = Corner();
    velocity += ((corner - steppedCorner) / seconds - velocity) * std::min(seconds * 10, 1.f);
    steppedCorner = corner;
}

void Scroll::StepFreely(float seconds) {
    const Vec2 start = Corner(), excess = Excess(start);
    Vec2 corner = start;
    for (int axis = 0; axis < 2; ++axis) {
        float& speed = velocity[axis];
        if (!Moves(axis)) {
            speed = 0;
            continue;
        }
        const float way = wheelRest[axis] * (1 - std::exp(-wheelSharpness * seconds));
        wheelRest[axis] = std::abs(wheelRest[axis]) < .5f ? 0 : wheelRest[axis] - way;
        if (way != 0) {
            corner[axis] += way;
            corner[axis] -= Excess(corner)[axis];
        } else if (std::abs(excess[axis]) > .1f && softEdges) {
            corner[axis] = Spring(start[axis], start[axis] - excess[axis], speed, seconds);
        } else {
            speed = std::abs(speed) < 1 ? 0 : speed * std::pow(slowing, seconds);
            corner[axis] += speed * seconds;
            const float beyond = Excess(corner)[axis];
            if (beyond == 0 || (softEdges && speed != 0)) continue;
            corner[axis] -= beyond;
            speed = 0;
        }
    }
    if (corner != start) MoveTo(corner);
}

void Scroll::LateStep(float) {
    if (!Content()) return;
    const Vec2 corner = Corner(), room = Room();
    if (corner == lastCorner && room == lastRoom) return;
    lastCorner = corner;
    lastRoom = room;
    changed(Position());
}

void Scroll::Disabled() {
    Stop();
    isDragged = false;
}

}  // namespace engine
