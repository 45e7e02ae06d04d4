#pragma once
#include "engine/core/math.h"
#include "engine/core/ref.h"
#include "engine/core/task.h"

namespace engine {

class Object;
class Transform;
class World;
class CopyMap;
struct ComponentKind;

/// What makes an object do something. Its life, in this order:
///
///   Created    once, in the call that first makes its object active, when all of its components are there
///   Enabled    each time it begins to run: switched on, on an object that is active with all above it
///   Started    once, before its first step
///   Step       every frame while it runs; FixedStep 50 times a second, LateStep after all steps
///   Disabled   each time it stops running, also before the end
///   Destroyed  once, when the destruction of the object or of the component is asked for
///
/// What a kind does not override costs nothing.
class Component : public Tracked {
public:
    /// Components are made by Object::Add, which tells them whose they are before the constructor runs.
    Component();
    ~Component() override = default;

    Object& object;
    Transform& transform;

    bool IsEnabled() const { return isEnabled; }
    void SetEnabled(bool enabled);
    /// Enabled, and its object active with all above it.
    bool IsRunning() const { return isRunning; }
    /// When it began to run for the last time; real time.
    double RunningSince() const { return runningSince; }

    const ComponentKind& Kind() const { return *kind; }

    /// End with the component.
    TaskScope tasks;

protected:
    friend class Object;
    friend class World;

    virtual void Created() {}
    virtual void Enabled() {}
    virtual void Started() {}
    virtual void Step(float seconds) {}
    virtual void FixedStep(float seconds) {}
    virtual void LateStep(float seconds) {}
    virtual void Disabled() {}
    virtual void Destroyed() {}
    /// Before a frame is drawn in which the rectangle has another size than before.
    virtual void SizeChanged() {}

    /// Takes over the state of a component of the same kind whose object is being copied. The described fields are
    /// copied already.
    virtual void CopyFrom(const Component& source, const CopyMap& copies) {}

private:
    enum class Life { New, Created, Started, Ended };

    static inline Object* making = nullptr;  ///< whose component is being constructed

    const ComponentKind* kind = nullptr;
    uint64_t number = 0;  ///< in order of making; steps run in this order
    Vec2 knownSize{-1};   ///< as last told by SizeChanged
    double runningSince = 0;
    Life life = Life::New;
    bool isEnabled = true, isRunning = false;
};

}  // namespace engine
