#pragma once
#include "engine/motion/tween.h"
#include "engine/scene/object.h"
#include "parking/base/yard/traffic.h"
#include "parking/base/yard/yard_plan.h"

namespace parking {

/// A car as it is seen. Where it stands is the rules' business; how it shakes, is its own.
class CarView : public Tracked {
public:
    CarView(const YardPlan::Car& plan, Object& parent, int number);

    /// The car of the shop that the player drives.
    void Dress();
    void Place(const Traffic::Pose& pose);
    const Traffic::Pose& Pose() const { return pose; }
    /// Over it bubbles are shown.
    Vec3 Top() const;

    /// Comes in, some time after the first one.
    void Appear(float delay);
    void SetOff(int way);
    /// A little forwards and backwards, where it stands.
    void Rock();
    /// It ran into something ahead of it.
    void Bump(int way);
    /// Somebody ran into it, coming from there.
    void Shake(Vec2 direction);
    /// Away from a walker, over all the others.
    void Fly(Vec2 away, Delegate<void()> onLanded);
    void Hide();

    const YardPlan::Car plan;
    Ref<Object> object;

private:
    void Swing(Vec3 angles, float last);

    Ref<Object> body;  ///< shakes on the car's place
    Traffic::Pose pose;
    Tween shake;
};

}  // namespace parking
