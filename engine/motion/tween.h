#pragma once
#include "engine/core/delegate.h"
#include "engine/motion/ease.h"
#include "engine/motion/path.h"
#include "engine/scene/object.h"

#include <functional>
#include <span>

namespace engine {

/// Handle of a running change of a value. It may be kept forever: once the change has ended, calls do nothing.
///
///     MoveTo(panel, {0, 80}, .5f).Eased(Ease::OutBack).Then(Bind<&TipUI::Close>(this));
///
/// The start value is read when the change begins, after its delay. If the target is destroyed, the change ends without
/// calling its handler. During its last callback it already counts as ended. If two changes set the same value, the
/// later one wins.
class Tween {
public:
    Tween() = default;

    Tween Eased(Ease ease) const;  ///< how the change is spread over its time; default: OutQuad
    Tween After(float seconds) const;
    Tween OnRealTime() const;  ///< also runs while the game is paused
    /// Goes back and forth. Each way counts as one, so that an even number ends at the start. 0: forever.
    Tween Yoyo(int count = 0) const;
    /// Plays this many times, each time from the start value. 0: forever.
    Tween Restart(int count = 0) const;
    /// Runs from the given end value to the current value. The given value is set at once.
    Tween From() const;
    /// Adds the tween to a group, such as a screen. The group's end or StopTweensOf(group) ends it without a callback.
    Tween In(Tracked& group) const;
    Tween Then(Delegate<void()> handler) const;
    /// The handler is called at the end of every round but the last.
    Tween EachLoop(Delegate<void()> handler) const;
    /// Keeps the tween after its end, so that Replay can play it again, until it is stopped or its target is destroyed.
    Tween Keep() const;

    /// Whether the tween has not ended yet. Also true while it is paused or delayed.
    bool IsRunning() const;
    void Pause() const;
    void Resume() const;
    /// Plays the tween again from its first start value, even if it is still running or paused.
    void Replay() const;
    /// Changes the end value. The start value and the time stay the same.
    void SetEnd(float value) const { SetEnd(Vec3(value, 0, 0)); }
    void SetEnd(Vec3 value) const;
    /// Stops at the current value, without calling the handler.
    void Stop() const;
    /// Jumps to the end and calls the handler. A tween that repeats forever goes back to its start.
    void Complete() const;

private:
    friend class Motion;
    Tween(uint32_t index, uint32_t generation) : index(index), generation(generation) {}
    uint32_t index = 0, generation = 0;
};

/// Stops or completes the tween, and clears the variable.
void KillTween(Tween& tween, bool complete = false);
/// Stops all tweens that change this object, and all that were started for this owner or in this group.
void StopTweensOf(const Tracked& owner);
/// Stops all tweens that change this object or one below it. Needed before an object returns to a pool.
void StopTweensBelow(const Object& object);

// Tweens for the colours and transparency of widgets are in engine/ui/looks.h.

Tween MoveTo(Object& object, Vec2 anchoredPosition, float seconds);
Tween MoveXTo(Object& object, float x, float seconds);
Tween MoveYTo(Object& object, float y, float seconds);
Tween MoveLocalTo(Object& object, Vec3 position, float seconds);
Tween MoveInWorldTo(Object& object, Vec3 position, float seconds);
Tween ScaleTo(Object& object, Vec3 scale, float seconds);
Tween ScaleTo(Object& object, float scale, float seconds);
/// Rotates the object to these angles, in degrees. Each angle takes the shorter way, except that angles of 360 degrees
/// or more are turned in full.
Tween TurnTo(Object& object, Vec3 angles, float seconds);
Tween WidthTo(Object& object, float width, float seconds);
Tween HeightTo(Object& object, float height, float seconds);
/// Moves from the current position through the points, in the units of the parent.
Tween MoveAlong(Object& object, std::span<const Vec3> points, float seconds, Bend bend = Bend::Smooth);
/// Moves the object along a path, from the path's own start to its end.
Tween MoveAlong(Object& object, Path path, float seconds);
/// Swings around the current value, less and less. Elasticity 0 swings to one side only.
Tween PunchAngle(Object& object, float degrees, float seconds, int swings, float elasticity = 1);
Tween PunchScale(Object& object, float amount, float seconds, int swings, float elasticity = 1);
/// Changes any number by calling the setter with each value on the way.
Tween Change(Tracked& owner, float from, float to, float seconds, std::function<void(float)> set);
/// Changes any number, beginning with what `get` returns when the change begins, by calling the setter with each value.
Tween Change(Tracked& owner, std::function<float()> get, float to, float seconds, std::function<void(float)> set);

/// Several tweens that run one after the other, or at the same time, as one. Each reads its start value when its turn
/// comes. Completing a sequence completes all remaining tweens in order. An empty sequence ends in its first step.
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
    /// Starts a tween together with the one that was appended last.
    Sequence& Join(Tween tween);
    Sequence& Wait(float seconds);
    Sequence& Call(Delegate<void()> handler);
    /// Starts the sequence as one tween, which can be stopped, completed and repeated like any other.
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
