#pragma once
#include "engine/core/delegate.h"
#include "engine/motion/ease.h"
#include "engine/motion/path.h"
#include "engine/scene/object.h"

#include <functional>
#include <span>

namespace engine {

/// Handle of a running change of value. It may be kept for ever: once the change has ended, calls do nothing.
///
///     MoveTo(panel, {0, 80}, .5f).Eased(Ease::OutBack).Then(Bind<&TipUI::Close>(this));
///
/// The start value is read when the change begins, after its delay. The target's end ends it silently. Inside its own
/// last callback it counts as ended already. Of two changes of one value the later one wins.
class Tween {
public:
    Tween() = default;

    Tween Eased(Ease ease) const;  ///< OutQuad, if nothing is said
    Tween After(float seconds) const;
    Tween OnRealTime() const;  ///< also runs while the game's time stands still
    /// Back and forth; each way counts as one, so an even number ends at the start. 0: for ever.
    Tween Yoyo(int count = 0) const;
    /// Again from the start value. 0: for ever.
    Tween Restart(int count = 0) const;
    /// Starts at the end value given and runs to the present one; takes that value at once.
    Tween From() const;
    /// Also ends silently with the group, and StopTweensOf(group) stops it: a level, a screen.
    Tween In(Tracked& group) const;
    Tween Then(Delegate<void()> handler) const;
    /// Each time it arrives and goes on.
    Tween EachLoop(Delegate<void()> handler) const;
    /// Outlives its end, to be played again by Replay, until it is stopped or its target ends.
    Tween Keep() const;

    /// Also true while it pauses or waits to begin.
    bool IsRunning() const;
    void Pause() const;
    void Resume() const;
    /// Once more from its first start value, also while it runs or pauses.
    void Replay() const;
    /// Another end value; the start and the time stay.
    void SetEnd(float value) const { SetEnd(Vec3(value, 0, 0)); }
    void SetEnd(Vec3 value) const;
    /// Stays where it is; its callback does not run.
    void Stop() const;
    /// Jumps to the end and runs its callback. A change without end goes back to its start.
    void Complete() const;

private:
    friend class Motion;
    Tween(uint32_t index, uint32_t generation) : index(index), generation(generation) {}
    uint32_t index = 0, generation = 0;
};

/// Stops or completes what the variable holds, and clears it.
void KillTween(Tween& tween, bool complete = false);
/// Stops everything that moves this object, and all that was started for this owner or in this group.
void StopTweensOf(const Tracked& owner);
/// Stops everything that moves this object or one below it: before it goes back to a pool.
void StopTweensBelow(const Object& object);

// What fades and colours widgets is in engine/ui/looks.h.

Tween MoveTo(Object& object, Vec2 anchoredPosition, float seconds);
Tween MoveXTo(Object& object, float x, float seconds);
Tween MoveYTo(Object& object, float y, float seconds);
Tween MoveLocalTo(Object& object, Vec3 position, float seconds);
Tween MoveInWorldTo(Object& object, Vec3 position, float seconds);
Tween ScaleTo(Object& object, Vec3 scale, float seconds);
Tween ScaleTo(Object& object, float scale, float seconds);
/// Each angle takes its shorter way; one of 360 degrees or more is turned to in full.
Tween TurnTo(Object& object, Vec3 angles, float seconds);
Tween WidthTo(Object& object, float width, float seconds);
Tween HeightTo(Object& object, float height, float seconds);
/// From its place through the points, in the units of the parent.
Tween MoveAlong(Object& object, std::span<const Vec3> points, float seconds, Bend bend = Bend::Smooth);
/// The same along a path of one's own, which says where it starts.
Tween MoveAlong(Object& object, Path path, float seconds);
/// Back and forth around the present value, dying away. Elasticity 0 swings to one side only.
Tween PunchAngle(Object& object, float degrees, float seconds, int swings, float elasticity = 1);
Tween PunchScale(Object& object, float amount, float seconds, int swings, float elasticity = 1);
/// Any number: the setter is called with every value between the two.
Tween Change(Tracked& owner, float from, float to, float seconds, std::function<void(float)> set);
/// The same from the value that is there when it begins.
Tween Change(Tracked& owner, std::function<float()> get, float to, float seconds, std::function<void(float)> set);

/// Changes one after the other or side by side, as one. Each reads its start value when its turn comes, and completing
/// the whole does all that is outstanding, in order. An empty one ends in its first step.
///
///     Sequence flight;
///     flight.Append(MoveTo(flag, goal, .4f)).Join(ScaleTo(flag, 1, .4f)).Call(Bind<&Tube::Rise>(this));
///     flight.Run(*this).Then(Bind<&Tube::Ready>(this));
class Sequence {
public:
    Sequence() = default;
    Sequence(Sequence&&) = default;
    ~Sequence();

    Sequence& Append(Tween tween);
    /// Beside the one that was appended last.
    Sequence& Join(Tween tween);
    Sequence& Wait(float seconds);
    Sequence& Call(Delegate<void()> handler);
    /// The whole as one tween, to be stopped, completed, repeated and followed like any other.
    Tween Run(Tracked& owner);

    struct Part {
        Tween tween;
        float begins, ends;
    };

private:
    std::vector<Part> parts;
    float lastBegin = 0, length = 0;
};

}  // namespace engine
