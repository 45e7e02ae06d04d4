#pragma once
#include "common/base/single_class.h"
#include "watersort/player/skins/new_skin_control.h"

namespace watersort {

/// The effect that the player has chosen for completed tubes. The number of the skin's images is also the number of the
/// effect.
class ComEffectSkinControl : public SingleClass<ComEffectSkinControl>, public NewSkinControl {
public:
    ComEffectSkinControl();
    int CurUseSkinId() const override { return previewed ? previewed : NewSkinControl::CurUseSkinId(); }

    int previewed = 0;  ///< a skin that is only previewed, and never saved; 0: none
};

}  // namespace watersort
