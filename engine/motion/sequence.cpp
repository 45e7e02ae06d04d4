/*
 * Collects tweens with their begin and end times until Run hands them to one entry that plays them
 * as its parts.
 */
#include "engine/motion/motion.h"

namespace engine {

// Run leaves `parts` empty, so this stops just the tweens that no Run has taken over.
Sequence::~Sequence() {
    for (const Part& part : parts) part.tween.Stop();
}

Sequence& Sequence::Append(Tween tween) {
    lastBegin = length;
    return Join(tween);
}

Sequence& Sequence::Join(Tween tween) {
    Motion::Run* run = Motion::Instance().Find(tween);
    if (!run) return *this;
    run->isPart = true;
    // The length is measured now, so After, Yoyo and Restart must come before this. An endless
    // tween counts as 1 round.
    parts.push_back({tween, lastBegin, lastBegin + run->TotalSeconds()});
    length = std::max(length, parts.back().ends);
    return *this;
}

Sequence& Sequence::Wait(float seconds) {
    lastBegin = length;
    length += seconds;
    return *this;
}

Sequence& Sequence::Call(Delegate<void()> handler) {
    Motion::Run& run = Motion::Instance().Make(nullptr, 0);
    run.then = std::move(handler);
    return Append(Motion::HandleOf(run));
}

Tween Sequence::Run(Tracked& owner) {
    Motion::Run& run = Motion::Instance().Make(&owner, length);
    run.ease = Ease::Linear;
    run.parts = std::exchange(parts, {});
    lastBegin = length = 0;
    return Motion::HandleOf(run);
}

}  // namespace engine
