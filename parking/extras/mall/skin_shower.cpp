/*
 * Looks up the state name and the StateComponent member for a type of skin, then switches this
 * object to the type and that component to the skin's number.
 */
#include "parking/extras/mall/skin_shower.h"

#include "engine/scene/object.h"

namespace parking {

SkinShower::Group SkinShower::GroupOf(SkinType type) {
    switch (type) {
        case SkinType::Car: return {"car", &SkinShower::carState};
        case SkinType::Trail: return {"eff", &SkinShower::effState};
        case SkinType::Courtyard: return {"env", &SkinShower::envState};
        case SkinType::Walker: return {"role", &SkinShower::roleState};
    }
    return {"car", nullptr};
}

void SkinShower::SetSkinShow(SkinType type, int skin) const {
    const Group group = GroupOf(type);
    if (auto* kinds = object.Get<StateComponent>()) kinds->SetState(group.name);
    // A null member pointer stands for an unknown type, and the component itself may be unset.
    if (group.skins && this->*group.skins) (this->*group.skins)->SetState(std::to_string(skin));
}

}  // namespace parking
