/*
 * Ties a new component to the object being built, and tells the world when it is switched on or
 * off.
 */
#include "engine/scene/component.h"

#include "engine/scene/world.h"

#include <cassert>

namespace engine {

Component::Component() : object(*making), transform(making->transform) {
    assert(making && "use Object::Add to create components");
}

void Component::SetEnabled(bool enabled) {
    if (enabled == isEnabled) return;
    isEnabled = enabled;
    World::Instance().Run(*this, object.IsActiveInScene());
}

// Returns the first match in the object's order; further components of that kind are not reached.
Component* FindComponent(Object& object, bool (*isKind)(Component&)) {
    for (const auto& component : object.Components())
        if (isKind(*component)) return component.get();
    return nullptr;
}

}  // namespace engine
