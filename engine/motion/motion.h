#pragma once
#include "engine/core/session.h"
#include "engine/motion/tween.h"

#include <deque>
#include <memory>
#include <optional>

namespace engine {

/// What a tween changes: up to four numbers of an object or component.
struct Property {
    Vec4 (*get)(Tracked& target) = nullptr;
    void (*set)(Tracked& target, Vec4 value) = nullptr;
    bool isAngle = false;
};

/// Runs all tweens.
class Motion : public Single<Motion> {
public:
    /// Advances all tweens. Called once per frame, after tasks and timers and before the late step.
    void Step(float seconds, float realSeconds);
    int RunningCount() const;

    /// A course other than a straight line: along a path, or back and forth.
    struct Course {
        std::vector<Vec3> points = {};
        Bend bend = Bend::Smooth;
        Path path = {};
        int swings = 0;
        float elasticity = 1;
    };
    /// Starts a tween that changes a property of the target (the object itself or a component on it) to `to`.
    Tween Start(Object& object, Tracked& target, const Property& property, Vec4 to, float seconds,
                std::optional<Course> course = {});

private:
    friend class Tween;
    friend class Sequence;
    friend void StopTweensOf(const Tracked& owner);
    friend void StopTweensBelow(const Object& object);
    friend Tween Change(Tracked&, std::function<float()>, float, float, std::function<void(float)>);

    enum class Repeat { Restart, Yoyo };
    enum class State { Running, Paused, Resting, Over };

    struct Run {
        uint32_t index = 0, generation = 0;
        State state = State::Over;
        Ref<Tracked> target, group;
        Ref<Object> object;
        bool hasTarget = false, hasGroup = false;

        const Property* property = nullptr;
        std::function<float()> get;
        std::function<void(float)> set;
        std::unique_ptr<Course> course;  ///< allocated separately, as few tweens have one
        Vec4 from{0}, to{0};
        bool knowsStart = false;  ///< `from` is valid: it was given, or read when the tween began

        float delay = 0, seconds = 0;
        double time = 0;  ///< seconds since the start, including the delay
        Ease ease = Ease::OutQuad;
        Repeat repeat = Repeat::Restart;
        int rounds = 1, round = 0;
        bool isRealTime = false, isKept = false;
        bool isPart = false;  ///< part of a sequence, which advances this tween

        std::vector<Sequence::Part> parts;
        float partsTime = -1;

        Delegate<void()> then, eachLoop;

        bool IsWanted() const { return (!hasTarget || target) && (!hasGroup || group); }
        bool IsBackward() const { return repeat == Repeat::Yoyo && round % 2 == 1; }
        float TotalSeconds() const { return delay + seconds * float(std::max(rounds, 1)); }
        /// Returns how many rounds have been played at this time, with the current one as a fraction.
        double RoundsAt(double time) const;
        /// Converts a number of rounds to the position between start and end, from 0 to 1.
        float ShareOf(double played) const;
    };

    Run& Make(Tracked* target, float seconds);
    static Tween HandleOf(const Run& run) { return {run.index, run.generation}; }
    Run* Find(const Tween& tween);

    void Advance(Run& run, double time);
    void Begin(Run& run);
    void EndSwing(Run& next);
    /// Finishes all rounds before this one. Returns false if a callback has ended or restarted the tween meanwhile.
    bool CatchUp(Run& run, int round);
    void Finish(Run& run);
    void Replay(Run& run);
    /// Sets the value for this share of a round, without calling handlers.
    void Show(Run& run, float share);
    void PlayParts(Run& whole, float until);
    /// Sets all values that a sequence has changed back to their start, the last change first.
    void Rewind(Run& whole);
    void Sweep();

    std::deque<Run> runs;         ///< by index; an entry is reused after the step in which its tween ended
    std::vector<uint32_t> order;  ///< indices in order of starting
    std::vector<uint32_t> free;
    static inline uint32_t lastGeneration = 0;
};

}  // namespace engine
