#pragma once
#include "engine/core/session.h"
#include "engine/scene/object.h"

#include <string_view>
#include <vector>

namespace engine {

/// All objects of the running game, and their steps.
class World : public Single<World> {
public:
    World();
    ~World();

    /// Over all scenes, hidden objects included, in order of the tree. For what is asked once, not every frame.
    Object* Find(std::string_view name) const;
    auto TopObjects() const { return top->Children(); }

    /// The object outlives the change of scenes. It has to stand at the top.
    void Keep(Object& object);
    /// Destroys everything that was not kept.
    void Clear();

    // ---- called by the application, in this order, every frame

    void FixedStep(float seconds);
    void Start();
    void Step(float seconds);
    void LateStep(float seconds);
    /// Tells those whose rectangles have another size than in the last frame.
    void TellSizes();
    void Bury();

private:
    friend class Component;
    friend class Object;
    using Life = Component::Life;

    /// Components that want a call, in order of their making. May change while it is walked.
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
    /// Lets it begin or stop to run, as it should now.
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
