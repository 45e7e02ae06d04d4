/*
 * Maps names to component classes; each new entry comes with an action that puts back what it
 * replaced.
 */
#include "engine/scene/component_kind.h"

#include "engine/core/game_registrations.h"

#include <cassert>
#include <map>
#include <utility>

namespace engine {

namespace {
std::map<std::string_view, const ComponentKind*>& Kinds() {
    // Created on first use, so registration works at any time during startup.
    static std::map<std::string_view, const ComponentKind*> kinds;
    return kinds;
}
}  // namespace

void ComponentKinds::Register(const ComponentKind& kind) {
    assert(!kind.name.empty() && "a component that templates use needs a DESCRIBE");
    const ComponentKind* covered = std::exchange(Kinds()[kind.name], &kind);
    // Registering the same kind again adds nothing. For a new name `covered` is nullptr, which
    // Find() returns just like a missing entry.
    if (covered != &kind) GameRegistrations::Instance().Add([name = kind.name, covered] { Kinds()[name] = covered; });
}

const ComponentKind* ComponentKinds::Find(std::string_view name) {
    const auto found = Kinds().find(name);
    return found == Kinds().end() ? nullptr : found->second;
}

}  // namespace engine
