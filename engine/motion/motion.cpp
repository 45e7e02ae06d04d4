/*
 * Advances tweens by frame time. Start and Make fill an entry, Step moves the running ones that
 * are not parts of a sequence through Advance, and Sweep frees those that have ended. Advance
 * reads the start value in Begin, plays out passed rounds in CatchUp, and then sets a value in
 * Show or ends the tween in Finish. A sequence is an entry with parts, which it advances itself in
 * PlayParts. Handlers may stop, complete or restart tweens in the middle of this, so the state is
 * read again after calls that run them.
 */
#include "engine/motion/motion.h"

#include "engine/core/guarded.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine {

namespace {
/// Seconds by which the sum of frame times may differ from the intended time.
constexpr double tolerance = 1e-4;

float Swing(float share, int swings, float elasticity) {
    const float swing = std::sin(share * float(swings) * std::numbers::pi_v<float>) * (1 - share);
    return swing < 0 ? swing * elasticity : swing;
}

/// Returns the start value from which each angle takes the shorter way. Turns of 360 degrees or more are kept.
Vec4 StartOfTurn(Vec4 from, Vec4 to) {
    // From 350 to 10, the remainder of -340 is 20, so the start becomes -10 and the turn covers 20
    // degrees instead of 340.
    for (int i = 0; i < 3; ++i)
        if (std::abs(to[i]) < 360) from[i] = to[i] - std::remainder(to[i] - from[i], 360.f);
    return from;
}
}  // namespace

// ---- starting and finding

Tween Motion::Start(Object& object, Tracked& target, const Property& property, Vec4 to, float seconds,
                    std::optional<Course> course) {
    Run& run = Make(&target, seconds);
    run.object = &object;
    // Kept as a pointer, so the property must outlive the tween. EndSwing also compares this
    // address.
    run.property = &property;
    run.to = to;
    if (course) run.course = std::make_unique<Course>(std::move(*course));
    return HandleOf(run);
}

Motion::Run& Motion::Make(Tracked* target, float seconds) {
    // The deque grows without moving its entries, so a Run& that is held across a callback stays
    // valid when the callback starts another tween.
    if (free.empty()) {
        free.push_back(uint32_t(runs.size()));
        runs.emplace_back();
    }
    const uint32_t index = free.back();
    free.pop_back();
    order.push_back(index);
    Run& run = runs[index];
    run.index = index;
    // A new number for each use makes handles to the entry's earlier tween fail in Find.
    run.generation = ++lastGeneration;
    run.state = State::Running;
    run.target = target;
    // Lets IsWanted tell a tween that has lost its target from one that never had any.
    run.hasTarget = target != nullptr;
    run.seconds = std::max(seconds, 0.f);
    return run;
}

Motion::Run* Motion::Find(const Tween& tween) {
    if (tween.index >= runs.size()) return nullptr;
    Run& run = runs[tween.index];
    return run.generation == tween.generation && run.state != State::Over ? &run : nullptr;
}

// Parts of a sequence count too, even while they wait for their turn.
int Motion::RunningCount() const {
    return int(std::ranges::count_if(order, [&](uint32_t each) { return runs[each].state == State::Running; }));
}

// ---- one frame

void Motion::Step(float seconds, float realSeconds) {
    // The count is taken first, so a tween started by a callback makes its first step in the next
    // frame.
    for (size_t i = 0, count = order.size(); i < count; ++i) {
        Run& run = runs[order[i]];
        if (run.state == State::Over) continue;
        if (!run.IsWanted()) {
            run.state = State::Over;
            continue;
        }
        const float passed = run.isRealTime ? realSeconds : seconds;
        if (run.state != State::Running || run.isPart || passed <= 0) continue;
        if (!Guarded([&] { Advance(run, run.time + passed); }, "a tween")) run.state = State::Over;
    }
    Sweep();
}

/// Entries are freed only here, so that a tween that is stopped during its own step is still valid.
void Motion::Sweep() {
    // This also means that a nested sequence is marked before its own turn comes, so its parts end
    // in the same pass.
    for (size_t i = order.size(); i-- > 0;)  // in reverse, as a sequence starts after its parts
        if (const Run& run = runs[order[i]]; run.state == State::Over)
            for (const Sequence::Part& part : run.parts)
                if (Run* inner = Find(part.tween)) inner->state = State::Over;
    std::erase_if(order, [&](uint32_t index) {
        if (runs[index].state != State::Over) return false;
        runs[index] = {};
        free.push_back(index);
        return true;
    });
}

double Motion::Run::RoundsAt(double time) const {
    if (time < delay - tolerance) return 0;
    if (seconds <= 0) return std::max(rounds, 1);
    // Snaps to a whole round when close to it. With 2 seconds per round, the time 1.99995 counts
    // as 1 round, so the end does not wait for one more frame.
    const double played = std::max(time - delay, 0.) / seconds, whole = std::round(played);
    return std::abs(played - whole) * seconds < tolerance ? whole : played;
}

float Motion::Run::ShareOf(double played) const {
    int round = int(played);
    // Past the last round the position stays at its end: with 2 rounds, 2.5 becomes round 1 with a
    // share of 1, which Yoyo turns into 0.
    if (rounds && round >= rounds) played = 1 + (round = rounds - 1);
    const float share = float(played - round);
    return repeat == Repeat::Yoyo && round % 2 ? 1 - share : share;
}

void Motion::Advance(Run& run, double time) {
    if (!run.IsWanted()) {
        run.state = State::Over;
        return;
    }
    run.time = time;
    // Begin comes after this check, so the start value is the one found when the delay is over.
    if (time < run.delay - tolerance) return;
    Begin(run);
    const double played = run.RoundsAt(time);
    if (run.seconds <= 0 || (run.rounds && played >= run.rounds)) return Finish(run);
    if (!CatchUp(run, int(played))) return;

    const float share = run.ShareOf(played);
    if (!run.parts.empty() && !run.IsBackward())
        PlayParts(run, share * run.seconds);
    else
        Show(run, share);
}

/// Ends other swings of the same value. The new one comes to rest where they would have.
void Motion::EndSwing(Run& next) {
    for (Run& each : runs) {
        const bool swings = each.state == State::Running && each.knowsStart && each.course && each.course->swings > 0;
        if (!swings || &each == &next || each.target != next.target || each.property != next.property) continue;
        // If a value of 1 is at 1.3 in mid-swing, the new swing takes 1 as its start and not the
        // 1.3 that Begin has just read.
        next.from = each.from;
        each.state = State::Over;
    }
}

void Motion::Begin(Run& run) {
    // Happens once per tween, so further rounds and Replay use the same start. The target must
    // still exist here; the callers check IsWanted first.
    if (std::exchange(run.knowsStart, true)) return;
    if (run.property) run.from = run.property->get(*run.target.Get());
    if (run.course && run.course->swings > 0) EndSwing(run);
    if (run.get) run.from.x = run.get();
    if (run.property && run.property->isAngle && !run.course) run.from = StartOfTurn(run.from, run.to);
    if (run.course && !run.course->points.empty()) {
        // The curve begins where the target is now. A course that came with a finished path has no
        // points and skips this.
        run.course->points.insert(run.course->points.begin(), Vec3(run.from));
        run.course->path = Path(run.course->points, run.course->bend);
    }
}

bool Motion::CatchUp(Run& run, int round) {
    // One pass for each round, so a long frame from round 0 to 3.2 rounds calls eachLoop three
    // times.
    while (run.round < round) {
        if (!run.parts.empty() && !run.IsBackward()) PlayParts(run, run.seconds);
        if (run.state != State::Running) return false;
        const int next = ++run.round;
        if (!run.parts.empty() && !run.IsBackward()) Rewind(run);
        run.eachLoop();
        // Replay sets the round back to 0, which shows here as a round other than `next`.
        if (run.state != State::Running || run.round != next) return false;
    }
    return true;
}

void Motion::Finish(Run& run) {
    const bool isEndless = run.rounds == 0;
    const bool endsAtStart = isEndless || (run.repeat == Repeat::Yoyo && run.rounds % 2 == 0);
    // The last round ends with `then` and not with eachLoop. An endless tween passes -1, so
    // nothing is caught up.
    if (!CatchUp(run, run.rounds - 1)) return;
    if (!run.parts.empty() && !isEndless && !run.IsBackward()) {
        PlayParts(run, run.seconds);
        if (run.state == State::Over || run.state == State::Resting) return;
    }
    // Marked as ended before the last value is set, because the setter and the callbacks may call Complete again.
    run.state = run.isKept || run.isPart ? State::Resting : State::Over;
    if (run.parts.empty() || endsAtStart) Show(run, endsAtStart ? 0 : 1);
    run.then();
}

void Motion::Show(Run& run, float share) {
    if (!run.IsWanted()) return;
    if (!run.parts.empty()) {
        const float time = share * run.seconds;
        // Parts are set last to first, so where several change the same value, the earliest one
        // has the final say. Parts that end before this time keep their values, except at share 0,
        // which resets all that have begun.
        for (size_t i = run.parts.size(); i-- > 0;) {
            const Sequence::Part part = run.parts[i];
            Run* inner = part.ends > time || share <= 0 ? Find(part.tween) : nullptr;
            if (inner && inner->knowsStart)
                Show(*inner, share <= 0 ? 0 : inner->ShareOf(inner->RoundsAt(time - part.begins)));
        }
        return;
    }
    const float eased = Eased(run.ease, share);
    // The exact end value is used at 1, as the sum could miss it by rounding.
    Vec4 value = eased == 1 ? run.to : run.from + (run.to - run.from) * eased;
    if (const Course* course = run.course.get())
        value = course->swings ? run.from + run.to * Swing(share, course->swings, course->elasticity)
                               : Vec4(course->path.At(eased * course->path.Length()), 0);
    if (run.property) run.property->set(*run.target.Get(), value);
    if (run.set) run.set(value.x);
}

// ---- sequences

void Motion::PlayParts(Run& whole, float until) {
    // With parts at 0 to 1 and 1 to 2, a jump to 2.5 stops at 0, 1, 2 and 2.5. The first stop at 0
    // is found because partsTime starts at -1.
    while (whole.partsTime < until) {
        // Goes from one start or end of a part to the next, so that the order is kept even in a long frame.
        float next = until;
        for (const Sequence::Part& part : whole.parts)
            for (const float edge : {part.begins, part.ends})
                if (edge > whole.partsTime && edge < next) next = edge;
        // Set before the parts advance, so that a Complete called by one of their handlers goes on
        // from here.
        whole.partsTime = next;
        for (size_t i = 0; i < whole.parts.size(); ++i) {
            const Sequence::Part part = whole.parts[i];
            Run* inner = part.begins <= next ? Find(part.tween) : nullptr;
            // Finished parts rest and are passed over until Rewind sets them running again.
            if (!inner || inner->state != State::Running) continue;
            Advance(*inner, next - part.begins);
            if (whole.state == State::Over || whole.state == State::Resting) return;
        }
    }
}

void Motion::Rewind(Run& whole) {
    // The start values of the parts stay known, so the next round starts from the same values.
    Show(whole, 0);
    whole.partsTime = -1;
    for (const Sequence::Part& part : whole.parts)
        if (Run* inner = Find(part.tween)) {
            inner->state = State::Running;
            inner->time = 0;
            inner->round = 0;
            if (!inner->parts.empty()) Rewind(*inner);
        }
}

void Motion::Replay(Run& run) {
    run.state = State::Running;
    run.time = 0;
    run.round = 0;
    if (!run.parts.empty()) Rewind(run);
}

}  // namespace engine
