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
    /// Returns the name of the cork's image, which also shows what grows on the cork.
    std::string CapName() const;
    /// Returns the id of the effect of completed tubes, for builds in which the tube skin decides it.
    int CupComEffID() const;

    /// Returns the measures of the skin, or those of the default skin if it has none.
    const CupSizeVConfig& Size() const;
};

}  // namespace watersort
