#include "watersort/extras/sticks/circle_list_mono.h"

#include "engine/platform/window.h"

#include <algorithm>
#include <cmath>

namespace watersort {

namespace {
constexpr float side = 300;  ///< from the middle of the track to each column, and the height of the bend
}

/// Returns the distance between places in a column. Each column has room for four, and the track reaches beyond the
/// screen.
float CircleListMono::BetweenPlaces() const {
    constexpr float onColumn = 4;
    const float height = std::ceil(transform.Height() / side) * side;
    return std::max(side, (height - side) / onColumn);
}

int CircleListMono::PlacesToEachSide() const { return 2 + int((transform.Height() - side) / BetweenPlaces()); }

Vec2 CircleListMono::PointAt(float places) const {
    const float away = std::abs(places);
    if (away > 1) return {std::copysign(side, places), side + (away - 1) * BetweenPlaces()};
    return {side * places, side * places * places};
}

void CircleListMono::Show(float number) {
    middle = number;
    moved();
}

void CircleListMono::Goto(int number) {
    constexpr float perPlace = .2f, longest = .9f;
    KillTween(gliding);
    const float seconds = std::min(longest, perPlace * std::abs(float(number) - middle));
    gliding = Change(*this, middle, float(number), seconds, [this](float value) { Show(value); })
                  .Eased(Ease::OutCubic)
                  .Then({this, [this] { rested(); }});
}

// ---- dragging

bool CircleListMono::Handles(PointerKind kind) const {
    return kind == PointerKind::BeginDrag || kind == PointerKind::Drag || kind == PointerKind::EndDrag;
}

void CircleListMono::OnPointer(PointerKind kind, const PointerEvent& event) {
    KillTween(gliding);
    isDragged = kind != PointerKind::EndDrag;
    if (kind == PointerKind::Drag) Drag(event);
    if (!isDragged) Goto(std::clamp(int(std::lround(middle)), least, std::max(least, most)));
}

/// Horizontal movement turns the bend. Vertical movement moves the touched column.
void CircleListMono::Drag(const PointerEvent& event) {
    const Vec2 way = event.canvasMovement;
    const bool isSideways = std::abs(way.x) > std::abs(way.y);
    const bool isOnRight = 2 * event.position.x > float(Window::Instance().Width());
    float places = isSideways ? -way.x / side : (isOnRight ? -way.y : way.y) / BetweenPlaces();
    constexpr float resistance = .01f;
    if (places < 0 ? middle <= float(least) : middle >= float(most)) places *= resistance;
    Show(middle + places);
}

}  // namespace watersort
