#pragma once
#include "engine/core/delegate.h"
#include "engine/scene/object.h"

#include <functional>
#include <span>

namespace engine {

enum class Ease {
    Linear,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    OutQuint,
    InSine,
    OutSine,
    InOutSine,
    InExpo,
    OutExpo,
    InCirc,
    OutCirc,
    InBack,
    OutBack,
    OutBounce,
    OutElastic,
};
float Eased(Ease ease, float share);

/// Handle of a running change of value. It may be kept for ever: once the change has ended, calls do nothing.
///
///     MoveTo(panel, {0, 80}, .5f).Eased(Ease::OutBack).Then(Bind<&TipUI::Close>(this));
///
/// The start value is read when the change begins, after its delay. The target's end ends it silently. Inside its own
/// last callback it counts as ended already.
class Tween {
public:
    Tween() = default;

    Tween Eased(Ease ease) const;  ///< OutQuad, if nothing is said
    Tween After(float seconds) const;
    Tween OnRealTime() const;  ///< also runs while the game's time stands still
    /// There and back, or again from the start. 0: for ever.
    Tween Yoyo(int count = 0) const;
    Tween Restart(int count = 0) const;
    /// Starts at the end value given and runs to the present one; takes that value at once.
    Tween From() const;
    Tween Then(Delegate<void()> handler) const;
    Tween EachStep(Delegate<void(float)> handler) const;
    Tween EachLoop(Delegate<void()> handler) const;

    bool IsRunning() const;
    void Pause() const;
    void Resume() const;
    /// Stays where it is; its callback does not run.
    void Stop() const;
    /// Jumps to the end and runs its callback. A change without end goes back to its start.
    void Complete() const;

private:
    friend class Motion;
    uint32_t index = 0, generation = 0;
};

/// Stops or completes what the variable holds, and clears it.
void KillTween(Tween& tween, bool complete = false);
/// Stops everything that moves this object.
void StopTweensOf(const Object& object);

Tween MoveTo(Object& object, Vec2 anchoredPosition, float seconds);
Tween MoveXTo(Object& object, float x, float seconds);
Tween MoveYTo(Object& object, float y, float seconds);
Tween MoveLocalTo(Object& object, Vec3 position, float seconds);
Tween MoveInWorldTo(Object& object, Vec3 position, float seconds);
Tween ScaleTo(Object& object, Vec3 scale, float seconds);
Tween ScaleTo(Object& object, float scale, float seconds);
Tween TurnTo(Object& object, Vec3 angles, float seconds);
Tween SizeTo(Object& object, Vec2 size, float seconds);
/// Its graphic, or its alpha group with everything below.
Tween FadeTo(Object& object, float alpha, float seconds);
Tween ColorTo(Object& object, Color color, float seconds);
Tween FillTo(Object& object, float fill, float seconds);
/// Along a smooth curve through the points, in the units of the parent.
Tween MoveAlong(Object& object, std::span<const Vec3> points, float seconds);
/// Back and forth around the present value, dying away.
Tween PunchAngle(Object& object, float degrees, float seconds, int swings, float elasticity = 1);
Tween PunchScale(Object& object, float amount, float seconds, int swings, float elasticity = 1);
/// Any number: the setter is called with every value between the two.
Tween Change(Tracked& owner, float from, float to, float seconds, std::function<void(float)> set);

/// Changes one after the other or side by side, as one. An empty one ends at once.
class Sequence {
public:
    Sequence();
    Sequence& Append(Tween tween);
    Sequence& Join(Tween tween);
    Sequence& Wait(float seconds);
    Sequence& Call(Delegate<void()> handler);
    /// The whole as one tween, to be stopped, completed, repeated and followed like any other.
    Tween Run(Tracked& owner);

private:
    std::vector<std::vector<Tween>> steps;
};

}  // namespace engine
