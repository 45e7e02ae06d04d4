#pragma once
#include "common/base/single_class.h"
#include "watersort/player/skins/new_skin_control.h"

namespace watersort {

/// What a tube plays when it is completed. The number of its pictures is that of the effect.
class ComEffectSkinControl : public SingleClass<ComEffectSkinControl>, public NewSkinControl {
public:
    ComEffectSkinControl();
    int CurUseSkinId() const override { return previewed ? previewed : NewSkinControl::CurUseSkinId(); }

    int previewed = 0;  ///< a skin that is only looked at; it is never saved
};

}  // namespace watersort
