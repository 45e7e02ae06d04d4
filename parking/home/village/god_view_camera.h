#pragma once
#include "engine/core/describe.h"
#include "engine/core/task.h"
#include "engine/motion/tween.h"
#include "engine/scene/camera.h"
#include "parking/parking.h"

namespace parking {

/// The camera above the village, which is moved like a map: the point under the pointer stays there, also when zooming,
/// and the edges give way softly.
class GodViewCamera : public Component {
public:
    float minRangeX = 0, maxRangeX = 0, minRangeZ = 0, maxRangeZ = 0;  ///< range of the camera's position
    float minOrthoSize = 60, maxOrthoSize = 210, zoomSpeed = 3;

    /// Moves the camera close to a place and ignores the player until FocusOut, which restores the usual zoom but not
    /// the position.
    void FocusOn(Vec3 place, float size);
    void FocusOut();
    bool IsFocused() const { return isFocused; }
    /// Whether the player has moved the camera since entering the village.
    bool IsHandled() const { return isHandled; }
    /// Flies to a position. The task ends on arrival, or when the player interrupts the flight by a touch.
    Task<> FlyTo(Vec3 place);
    /// Stops all movements and restores the usual zoom.
    void Rest();

    Vec3 GroundAt(Vec2 screen) const;
    float UsualSize() const { return usualSize; }

protected:
    void Created() override;
    void Step(float seconds) override;
    void Disabled() override { Rest(); }

private:
    void OnTouchBegin(float x, float y);
    void OnTouchMove(float x, float y);
    void OnTouchHold(float x, float y);
    void OnTouchEnd(float x, float y);
    void OnScale(float notches);
    bool IsCoveredAt(Vec2 screen) const;
    bool IsHeld() const { return isFocused || zoom.IsRunning() || flight.IsRunning(); }
    float Beyond(float place, float min, float max) const;
    Vec3 Beyond(Vec3 place) const;
    void Shift(Vec3 way);
    void ZoomAt(Vec2 screen, float size);
    void ZoomTo(float size);

    Ref<Camera> camera;
    float usualSize = 100;
    bool isFocused = false, isDragging = false, isHandled = false;
    Vec3 grip{0};   ///< the point of the ground under the pointer
    Vec3 swing{0};  ///< speed at which the view glides on after a drag, in units per second
    Vec3 lastStep{0};
    Tween flight, zoom;
};
DESCRIBE(GodViewCamera, minRangeX, maxRangeX, minRangeZ, maxRangeZ, minOrthoSize, maxOrthoSize, zoomSpeed)

}  // namespace parking
