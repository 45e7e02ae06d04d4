#pragma once
#include "common/widgets/state_component.h"
#include "parking/player/skins/skin_mall_config.h"

namespace parking {

/// Shows a skin of the shop as it is: its kind is a state of this object, and its number one of that kind's group. A
/// part of templates; the shop has pictures in its place.
class SkinShower : public Component {
public:
    Ref<StateComponent> carState, effState, envState, roleState;

    void SetSkinShow(SkinType type, int skin) const;

private:
    struct Group {
        std::string_view name;
        Ref<StateComponent> SkinShower::* skins;
    };
    /// Anything unknown is a car, but none of them.
    static Group GroupOf(SkinType type);
};
DESCRIBE(SkinShower, carState, effState, envState, roleState)

}  // namespace parking
