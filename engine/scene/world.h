#pragma once
#include "engine/core/session.h"
#include "engine/scene/object.h"

#include <string_view>
#include <vector>

namespace engine {

/// Owns all objects of the running game, and calls the steps of their components.
class World : public Single<World> {
public:
    World();
    ~World();

    /// Finds an object by name in all scenes, including hidden objects, in tree order. Too slow to call every frame.
    Object* Find(std::string_view name) const;
    auto TopObjects() const { return top->Children(); }

    /// Makes a top-level object survive scene changes.
    void Keep(Object& object);
    /// Destroys all top-level objects except those passed to Keep(), for a change of scenes.
    void Clear();

    // ---- called by the application, in this order, every frame

    void FixedStep(float seconds);
    void Start();
    void Step(float seconds);
    void LateStep(float seconds);
    /// Calls SizeChanged for components whose rectangle has another size than in the last frame.
    void TellSizes();
    void Bury();

private:
    friend class Component;
    friend class Object;
    using Life = Component::Life;

    /// The components that override a certain method, in order of creation. May change while they are called.
    class Calls {
    public:
        void Add(Component& component);
        void Remove(Component& component);
        void Call(void (*hook)(Component&, float), float seconds = 0);

    private:
        std::vector<Component*> components, added;
        int walks = 0;
    };

    void Create(Component& component);
    /// Starts or stops the component, depending on whether it is enabled and `isShown`.
    void Run(Component& component, bool isShown);
    void End(Component& component);

    Owned<Object> top;
    Calls steps, fixedSteps, lateSteps, sizeWatchers;
    std::vector<Ref<Component>> notStarted;
    std::vector<Owned<Object>> buriedObjects;
    std::vector<Owned<Component>> buriedComponents;
    uint64_t lastNumber = 0;
};

}  // namespace engine
