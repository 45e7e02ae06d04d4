#include "engine/scene/component.h"

#include "engine/scene/object.h"

#include <cassert>

namespace engine {

Component::Component() : object(*making), transform(making->transform) {
    assert(making && "components are made by Object::Add");
}

void Component::SetEnabled(bool enabled) {
    if (enabled == isEnabled) return;
    isEnabled = enabled;
    object.RefreshComponents();
}

Component* FindComponent(Object& object, bool (*isKind)(Component&)) {
    for (const auto& component : object.Components())
        if (isKind(*component)) return component.get();
    return nullptr;
}

namespace {
std::map<std::string_view, const ComponentKind*>& Kinds() {
    static std::map<std::string_view, const ComponentKind*> kinds;
    return kinds;
}
}  // namespace

void ComponentKinds::Register(const ComponentKind& kind) {
    assert(!kind.name.empty() && "a kind that templates name needs a DESCRIBE");
    Kinds()[kind.name] = &kind;
}

const ComponentKind* ComponentKinds::Find(std::string_view name) {
    const auto found = Kinds().find(name);
    return found == Kinds().end() ? nullptr : found->second;
}

}  // namespace engine
