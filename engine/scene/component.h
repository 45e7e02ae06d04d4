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

/// Gives an object behaviour. These methods are called in this order:
///
///   Created    once, in the call that first makes its object active, after all of its components were added
///   Enabled    each time it starts running: it is enabled, and its object and all parents are active
///   Started    once, before its first step
///   Step       every frame while it runs; FixedStep 50 times a second, LateStep after all steps
///   Disabled   each time it stops running, also before it is destroyed
///   Destroyed  once, when the destruction of the object or of the component is requested
///
/// Methods that a class does not override cost nothing.
class Component : public Tracked {
public:
    /// Components are created by Object::Add, which sets their object before the constructor runs.
    Component();
    ~Component() override = default;

    Object& object;
    Transform& transform;

    bool IsEnabled() const { return isEnabled; }
    void SetEnabled(bool enabled);
    /// Whether the component is enabled, and its object and all parents are active.
    bool IsRunning() const { return isRunning; }
    /// When the component last started running, in seconds of real time.
    double RunningSince() const { return runningSince; }

    const ComponentKind& Kind() const { return *kind; }

    /// Runs the component's tasks, which are cancelled when the component is destroyed.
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
    /// Called before a frame is drawn if the size of the rectangle has changed since the last frame.
    virtual void SizeChanged() {}

    /// Called when the object is copied, after its described fields. Override this to copy the rest of the state from
    /// `source`, a component of the same class.
    virtual void CopyFrom(const Component& source, const CopyMap& copies) {}

private:
    enum class Life { New, Created, Started, Ended };

    static inline Object* making = nullptr;  ///< the object whose component is being constructed

    const ComponentKind* kind = nullptr;
    uint64_t number = 0;  ///< counts up with each created component; steps run in this order
    Vec2 knownSize{-1};   ///< the size at the last call of SizeChanged
    double runningSince = 0;
    Life life = Life::New;
    bool isEnabled = true, isRunning = false;
};

}  // namespace engine
