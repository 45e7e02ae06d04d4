#pragma once
#include "engine/motion/tween.h"
#include "engine/scene/object.h"
#include "parking/base/yard/traffic.h"
#include "parking/base/yard/yard_plan.h"

namespace parking {

/// Displays a car. Traffic decides where the car is; this class only adds its animations.
class CarView : public Tracked {
public:
    CarView(const YardPlan::Car& plan, Object& parent, int number);

    /// Shows the car skin that the player currently uses.
    void Dress();
    void Place(const Traffic::Pose& pose);
    const Traffic::Pose& Pose() const { return pose; }
    /// Returns the point above the front of the car where faces appear.
    Vec3 Top() const;

    /// Lets the car grow into view after a delay in seconds.
    void Appear(float delay);
    void SetOff(int way);
    /// Rocks the car a little forwards and backwards, to show in which directions it can drive.
    void Rock();
    /// Plays the animation of a car that has hit something. `way` is 1 if it was driving forwards, and -1 if backwards.
    void Bump(int way);
    /// Plays the animation of a car that was hit by another one, which drives in this direction.
    void Shake(Vec2 direction);
    /// Throws the car through the air in the direction `away`, after it has hit a walker. Calls `onLanded` at the end.
    void Fly(Vec2 away, Delegate<void()> onLanded);
    void Hide();

    const YardPlan::Car plan;
    Ref<Object> object;

private:
    void Swing(Vec3 angles, float last);

    Ref<Object> body;  ///< the car's model, which shakes relative to `object`
    Traffic::Pose pose;
    Tween shake;
};

}  // namespace parking
