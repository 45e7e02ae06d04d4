#pragma once
#include "common/widgets/state_component.h"
#include "parking/player/skins/skin_mall_config.h"

namespace parking {

/// Shows a skin in a template: its kind is a state of this object, and its number a state of that kind's group. The
/// shop itself uses images instead.
class SkinShower : public Component {
public:
    Ref<StateComponent> carState, effState, envState, roleState;

    void SetSkinShow(SkinType type, int skin) const;

private:
    struct Group {
        std::string_view name;
        Ref<StateComponent> SkinShower::* skins;
    };
    /// For an unknown type, returns the group of the cars without any of its skins.
    static Group GroupOf(SkinType type);
};
DESCRIBE(SkinShower, carState, effState, envState, roleState)

}  // namespace parking
