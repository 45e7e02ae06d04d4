/*
 * Carries out calls on tween handles. The methods look up the entry through Motion::Find, which
 * yields nothing once the tween has ended or its entry is reused, so late calls have no effect.
 * Setters return the handle for chaining and leave their value for a later step, while From and
 * Complete act at once. Stopping only marks an entry as over; Motion frees it at the end of a
 * step.
 */
#include "engine/motion/motion.h"

namespace engine {

Tween Tween::Eased(Ease ease) const {
    if (Motion::Run* run = Motion::Instance().Find(*this)) run->ease = ease;
    return *this;
}

// The delay is waited once before the first round, and again after Replay, but not between rounds.
Tween Tween::After(float seconds) const {
    if (Motion::Run* run = Motion::Instance().Find(*this)) run->delay = seconds;
    return *this;
}

Tween Tween::OnRealTime() const {
    if (Motion::Run* run = Motion::Instance().Find(*this)) run->isRealTime = true;
    return *this;
}

// Counts single ways: 2 goes there and back, and 0 has no end.
Tween Tween::Yoyo(int count) const {
    if (Motion::Run* run = Motion::Instance().Find(*this)) {
        run->rounds = count;
        run->repeat = Motion::Repeat::Yoyo;
    }
    return *this;
}

Tween Tween::Restart(int count) const {
    if (Motion::Run* run = Motion::Instance().Find(*this)) {
        run->rounds = count;
        run->repeat = Motion::Repeat::Restart;
    }
    return *this;
}

Tween Tween::From() const {
    Motion& motion = Motion::Instance();
    Motion::Run* run = motion.Find(*this);
    if (!run || !run->IsWanted()) return *this;
    const Vec4 given = run->to;
    // Must come before the swap: it reads the current value and marks the start as known, so that
    // Advance does not read it again later.
    motion.Begin(*run);
    run->to = run->from;
    run->from = given;
    // Shows the start at once, even if a delay follows.
    motion.Show(*run, 0);
    return *this;
}

Tween Tween::In(Tracked& group) const {
    if (Motion::Run* run = Motion::Instance().Find(*this)) {
        run->group = &group;
        run->hasGroup = true;
    }
    return *this;
}

Tween Tween::Then(Delegate<void()> handler) const {
    if (Motion::Run* run = Motion::Instance().Find(*this)) run->then = std::move(handler);
    return *this;
}

Tween Tween::EachLoop(Delegate<void()> handler) const {
    if (Motion::Run* run = Motion::Instance().Find(*this)) run->eachLoop = std::move(handler);
    return *this;
}

// A kept tween rests at its end, where Replay can still find it. It holds its entry until it is
// stopped or its target or group is gone.
Tween Tween::Keep() const {
    if (Motion::Run* run = Motion::Instance().Find(*this)) run->isKept = true;
    return *this;
}

// A paused tween counts as running, a resting one does not.
bool Tween::IsRunning() const {
    const Motion::Run* run = Motion::Instance().Find(*this);
    return run && run->state != Motion::State::Resting && run->IsWanted();
}

void Tween::Pause() const {
    Motion::Run* run = Motion::Instance().Find(*this);
    if (run && run->state == Motion::State::Running) run->state = Motion::State::Paused;
}

void Tween::Resume() const {
    Motion::Run* run = Motion::Instance().Find(*this);
    if (run && run->state == Motion::State::Paused) run->state = Motion::State::Running;
}

void Tween::Replay() const {
    if (Motion::Run* run = Motion::Instance().Find(*this)) Motion::Instance().Replay(*run);
}

// The start stays, so a tween under way jumps: halfway from 0 with linear ease, changing the end
// from 10 to 20 moves the value from 5 to 10.
void Tween::SetEnd(Vec3 value) const {
    if (Motion::Run* run = Motion::Instance().Find(*this)) run->to = Vec4(value, run->to.w);
}

void Tween::Stop() const {
    if (Motion::Run* run = Motion::Instance().Find(*this)) run->state = Motion::State::Over;
}

void Tween::Complete() const {
    Motion& motion = Motion::Instance();
    Motion::Run* run = motion.Find(*this);
    if (!run || !IsRunning()) return;
    // A paused tween must run again first, because CatchUp gives up in any other state.
    run->state = Motion::State::Running;
    // Needed for a tween that is still in its delay and has not read its start.
    motion.Begin(*run);
    motion.Finish(*run);
}

void KillTween(Tween& tween, bool complete) {
    const Tween killed = std::exchange(tween, {});  // the callback may start a new one in the same variable
    complete ? killed.Complete() : killed.Stop();
}

// Matches the owner as target, object or group, so the tweens of a component also end with its
// object.
void StopTweensOf(const Tracked& owner) {
    const Ref<Tracked> wanted(const_cast<Tracked*>(&owner));
    if (!wanted) return;
    Motion& motion = Motion::Instance();
    for (const uint32_t index : motion.order)
        if (Motion::Run& run = motion.runs[index]; wanted == run.target || wanted == run.object || wanted == run.group)
            run.state = Motion::State::Over;
}

void StopTweensBelow(const Object& object) {
    Motion& motion = Motion::Instance();
    for (const uint32_t index : motion.order) {
        Motion::Run& run = motion.runs[index];
        // Tweens made by Change and sequences themselves have no object, so they are not matched
        // here; parts that move an object are.
        const Object* moved = run.object.Get();
        if (moved && (moved == &object || moved->IsBelow(object))) run.state = Motion::State::Over;
    }
}

Tween Change(Tracked& owner, std::function<float()> get, float to, float seconds, std::function<void(float)> set) {
    Motion::Run& run = Motion::Instance().Make(&owner, seconds);
    run.to.x = to;
    // Called when the tween begins and not here, so a delayed tween starts from the value of that
    // moment.
    run.get = std::move(get);
    run.set = std::move(set);
    return Motion::HandleOf(run);
}

Tween Change(Tracked& owner, float from, float to, float seconds, std::function<void(float)> set) {
    return Change(owner, [from] { return from; }, to, seconds, std::move(set));
}

}  // namespace engine
