#pragma once
#include "common/widgets/state_component.h"
#include "parking/player/skins/skin_mall_config.h"

namespace parking {

/// Shows a skin in a template by switching states: one on this object for the type of the skin, and one on that type's
/// StateComponent for its number. The shop uses images instead.
class SkinShower : public Component {
public:
    Ref<StateComponent> carState, effState, envState, roleState;

    void SetSkinShow(SkinType type, int skin) const;

private:
    struct Group {
        std::string_view name;
        Ref<StateComponent> SkinShower::* skins;
    };
    /// Returns the state and the StateComponent for a type of skin. An unknown type is shown as a car without a skin.
    static Group GroupOf(SkinType type);
};
DESCRIBE(SkinShower, carState, effState, envState, roleState)

}  // namespace parking
