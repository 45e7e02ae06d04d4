#include "framework/screens/screens.h"

#include "framework/exception.h"

#include <algorithm>

namespace framework {

void Screens::Add(ScreenKind kind) {
    const auto isSame = [&](const ScreenKind& each) { return each.type == kind.type && each.path == kind.path; };
    if (std::ranges::none_of(kinds, isSame)) kinds.push_back(std::move(kind));
}

const ScreenKind* Screens::Find(std::string_view name) {
    for (const ScreenKind& kind : Instance().kinds)
        if (kind.path == name || kind.Name() == name) return &kind;
    return nullptr;
}

const ScreenKind& Screens::Of(const std::type_info& type) {
    for (const ScreenKind& kind : Instance().kinds)
        if (kind.type == type) return kind;
    throw GameFrameException("{} is missing in the list of screens", ClassName(type));
}

}  // namespace framework
