#pragma once
#include "common/base/single_class.h"
#include "common/spare/small_widgets.h"
#include "engine/core/delegate.h"
#include "engine/ui/image.h"
#include "framework/resources/resources_info.h"
#include "watersort/player/skins/new_skin_control.h"

namespace watersort {

/// The tone of a background, to which tubes and texts are fitted.
using BgColorAdjustType = ColorAdjustType;

/// The background that the player has chosen.
class BgSkinControl : public SingleClass<BgSkinControl>, public NewSkinControl {
public:
    BgSkinControl();

    /// Loads its picture. The callback gets it in a later frame, also when there is none.
    void SetCurBgSprite(Delegate<void(ResourcesInfo&)> onLoaded) const;

    BgColorAdjustType ColorAdjustType() const;
    /// How much of the inside of the tubes is to be seen before it.
    float CupInsideAlpha() const;
    /// Of texts that stand on it.
    Color TexCurColor() const;
    /// Keeps a screen's backdrop, and all on the screen that changes with the tone, as the player chooses it.
    void ShowOn(RawImage& backdrop, Object& screen);
};

}  // namespace watersort
