#pragma once
#include "engine/core/describe.h"
#include "engine/core/handlers.h"
#include "engine/motion/tween.h"
#include "engine/ui/pointer.h"
#include "watersort/watersort.h"

namespace watersort {

/// An endless list of numbered items, on a track that comes down on the right, turns at the bottom and leaves on the
/// left. The list follows the finger. The screen that shows the items asks for the position of each:
///
///     track->Show(12);                                // 12 lies at the bottom
///     item.SetPos(track->PointAt(13 - track->Middle()));  // the next one, to the right of it
class CircleListMono : public Component, public PointerHandler {
public:
    /// Returns the position that is this many places before the bottom. Items that have passed it have negative places.
    Vec2 PointAt(float places) const;
    /// Returns how many places are visible on each side of the bottom.
    int PlacesToEachSide() const;

    /// The number at the bottom, with a fraction while the row moves.
    float Middle() const { return middle; }
    bool IsMoving() const { return isDragged || gliding.IsRunning(); }
    void Show(float number);
    void Goto(int number);

    /// The first and the last number. Beyond them the list hardly follows the finger.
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
