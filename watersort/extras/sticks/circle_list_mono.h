#pragma once
#include "engine/core/describe.h"
#include "engine/core/handlers.h"
#include "engine/motion/tween.h"
#include "engine/ui/pointer.h"
#include "watersort/watersort.h"

namespace watersort {

/// A track that comes down on the right, turns at the bottom and leaves on the left. An endless row of numbered things
/// lies on it and follows the finger; whoever shows them asks where each has its place.
///
///     track->Show(12);                                // 12 lies at the bottom
///     item.SetPos(track->PointAt(13 - track->Middle()));  // the next one, to the right of it
class CircleListMono : public Component, public PointerHandler {
public:
    /// Of what lies so many places before the bottom; those that have passed it have a negative number.
    Vec2 PointAt(float places) const;
    /// So many to each side are seen.
    int PlacesToEachSide() const;

    /// The number at the bottom, with a fraction while the row moves.
    float Middle() const { return middle; }
    bool IsMoving() const { return isDragged || gliding.IsRunning(); }
    void Show(float number);
    void Goto(int number);

    /// Beyond these it hardly follows the finger.
    int least = 1, most = 1;

    Handlers<> moved;
    Handlers<> rested;

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;

private:
    float BetweenPlaces() const;
    void Drag(const PointerEvent& event);

    float middle = 1;
    bool isDragged = false;
    Tween gliding;
};
DESCRIBE(CircleListMono)

}  // namespace watersort
