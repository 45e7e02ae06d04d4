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
    /// Called once a frame, after tasks and timers and before the late step.
    void Step(float seconds, float realSeconds);
    int RunningCount() const;

    /// Another way than the straight one: along a path, or back and forth.
    struct Course {
        std::vector<Vec3> points = {};
        Bend bend = Bend::Smooth;
        Path path = {};
        int swings = 0;
        float elasticity = 1;
    };
    /// Changes a property of the target, which is the object or a component on it.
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
        std::unique_ptr<Course> course;  ///< apart, since few have one
        Vec4 from{0}, to{0};
        bool knowsStart = false;  ///< whether `from` was given, or read already

        float delay = 0, seconds = 0;
        double time = 0;  ///< with the delay
        Ease ease = Ease::OutQuad;
        Repeat repeat = Repeat::Restart;
        int rounds = 1, round = 0;
        bool isRealTime = false, isKept = false;
        bool isPart = false;  ///< of a sequence, which moves it

        std::vector<Sequence::Part> parts;
        float partsTime = -1;

        Delegate<void()> then, eachLoop;

        bool IsWanted() const { return (!hasTarget || target) && (!hasGroup || group); }
        bool IsBackward() const { return repeat == Repeat::Yoyo && round % 2 == 1; }
        float TotalSeconds() const { return delay + seconds * float(std::max(rounds, 1)); }
        /// How many ways it has gone by then, there and back being two.
        double WaysAt(double time) const;
        /// Where that is between its start and its end.
        float ShareOf(double ways) const;
    };

    Run& Make(Tracked* target, float seconds);
    static Tween HandleOf(const Run& run) { return {run.index, run.generation}; }
    Run* Find(const Tween& tween);

    void Advance(Run& run, double time);
    void Begin(Run& run);
    void EndSwing(Run& next);
    /// Does what belongs to the rounds before this one; false when a callback has ended or restarted it meanwhile.
    bool CatchUp(Run& run, int round);
    void Finish(Run& run);
    void Replay(Run& run);
    /// Takes the value at this share of a way, without a callback.
    void Show(Run& run, float share);
    void PlayParts(Run& whole, float until);
    /// Everything back to its start value, the last change first.
    void Rewind(Run& whole);
    void Sweep();

    std::deque<Run> runs;         ///< by index; a place is used again after the step in which its tween ended
    std::vector<uint32_t> order;  ///< of starting
    std::vector<uint32_t> free;
    static inline uint32_t lastGeneration = 0;
};

}  // namespace engine
