#pragma once
#include "common/base/single_class.h"
#include "engine/render/texture.h"
#include "watersort/player/skins/cup_size_config.h"
#include "watersort/player/skins/new_skin_control.h"

#include <string>

namespace watersort {

/// The tube skin in use. Its images depend on the background.
class CupSkinControl : public SingleClass<CupSkinControl>, public NewSkinControl {
public:
    CupSkinControl();
    int CurUseSkinId() const override { return lent ? lent : NewSkinControl::CurUseSkinId(); }

    int lent = 0;  ///< a skin that the current level uses instead, and that is never saved; 0: none

    std::string CupInsidePath() const;
    std::string CupFramePath() const;
    /// The image of the cork, including what grows on it.
    std::string CapName() const;
    /// The effect of completed tubes, if the build lets the tube skin decide it.
    int CupComEffID() const;

    /// The measures of the skin, or those of the default skin if it has none.
    const CupSizeVConfig& Size() const;
};

}  // namespace watersort
