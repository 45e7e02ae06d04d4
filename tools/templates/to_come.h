#pragma once
#include "engine/scene/template.h"

#include <array>
#include <string_view>

namespace tools {

/// Components that templates name already and code still has to bring.
constexpr auto toCome =
    std::to_array<std::string_view>({// sorting
                                     "AutoScroll", "MyOutline", "ShopItem", "SwingMono", "TryoutItem",
                                     // parking
                                     "GameEmoji", "GuideArrowTarget3DUI", "GuideArrowTargetUI"});

/// Lets templates name them. Called before all others are registered: whoever has come takes the name over.
inline void RegisterToCome() {
    static std::array<engine::ComponentKind, toCome.size()> kinds;
    for (size_t i = 0; i < toCome.size(); ++i) {
        kinds[i] = engine::KindOf<engine::Component>();
        kinds[i].name = toCome[i];
        kinds[i].readField = [](engine::Component&, std::string_view, const engine::FieldText&) { return true; };
        engine::ComponentKinds::Register(kinds[i]);
    }
}

}  // namespace tools
