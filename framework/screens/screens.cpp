/*
 * Keeps the list of screen classes and finds their entries by path, name or class.
 */
#include "framework/screens/screens.h"

#include "engine/core/game_registrations.h"
#include "framework/exception.h"

#include <algorithm>

namespace framework {

void Screens::Add(ScreenKind kind) {
    // Copies the type and path, because `kind` is moved away below while the registered removal
    // still needs them later.
    const auto isSame = [type = kind.type, path = kind.path](const ScreenKind& each) {
        return each.type == type && each.path == path;
    };
    if (std::ranges::any_of(kinds, isSame)) return;
    GameRegistrations::Instance().Add([this, isSame] { std::erase_if(kinds, isSame); });
    // Adding to the end of a deque leaves pointers to its entries valid, and open screens hold
    // such pointers.
    kinds.push_back(std::move(kind));
}

const ScreenKind* Screens::Find(std::string_view name) {
    const auto& kinds = Instance().kinds;
    auto found = std::ranges::find(kinds, name, &ScreenKind::path);
    // A full path takes precedence over a bare name, which finds the first entry that has it.
    if (found == kinds.end()) found = std::ranges::find(kinds, name, &ScreenKind::Name);
    return found == kinds.end() ? nullptr : &*found;
}

const ScreenKind& Screens::Of(const std::type_info& type) {
    for (const ScreenKind& kind : Instance().kinds)
        if (kind.type == type) return kind;
    throw GameFrameException("{} is not registered as a screen", ClassName(type));
}

}  // namespace framework
