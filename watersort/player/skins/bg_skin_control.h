#pragma once
#include "common/base/single_class.h"
#include "common/spare/small_widgets.h"
#include "engine/core/delegate.h"
#include "engine/ui/image.h"
#include "framework/resources/resources_info.h"
#include "watersort/player/skins/new_skin_control.h"

namespace watersort {

/// The tone of a background, to which the colours of tubes and texts are adjusted.
using BgColorAdjustType = ColorAdjustType;

/// The background that the player has chosen.
class BgSkinControl : public SingleClass<BgSkinControl>, public NewSkinControl {
public:
    BgSkinControl();

    /// Loads the image of the background. The callback is called in a later frame, also if the image is missing.
    void SetCurBgSprite(Delegate<void(ResourcesInfo&)> onLoaded) const;

    BgColorAdjustType ColorAdjustType() const;
    /// The opacity of the inside of tubes on this background, from 0 to 1.
    float CupInsideAlpha() const;
    /// The colour of texts on this background.
    Color TexCurColor() const;
    /// Shows the background on a screen, and adjusts all its elements that depend on the tone. Repeats this when the
    /// player chooses another background.
    void ShowOn(RawImage& backdrop, Object& screen);
};

}  // namespace watersort
