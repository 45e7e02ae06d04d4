#pragma once
#include "engine/core/describe.h"
#include "engine/core/handlers.h"
#include "engine/motion/tween.h"
#include "engine/ui/pointer.h"
#include "watersort/watersort.h"

namespace watersort {

/// A list of numbered items on a U-shaped track, which the player scrolls by dragging. Higher numbers are on the right,
/// lower ones on the left. The screen that shows the items asks for the position of each:
///
///     track->Show(12);                                // 12 lies at the bottom
///     item.SetPos(track->PointAt(13 - track->Middle()));  // the next one, to the right of it
class CircleListMono : public Component, public PointerHandler {
public:
    /// Returns the position of an item that is `places` items away from the bottom of the track: positive to the right,
    /// negative to the left.
    Vec2 PointAt(float places) const;
    /// Returns how many items the track needs on each side of the one at the bottom.
    int PlacesToEachSide() const;

    /// Returns the number of the item at the bottom of the track, with a fraction while the list moves.
    float Middle() const { return middle; }
    bool IsMoving() const { return isDragged || gliding.IsRunning(); }
    void Show(float number);
    void Goto(int number);

    /// The lowest and the highest number to which the player can scroll. Beyond them the list hardly follows the
    /// finger.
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
