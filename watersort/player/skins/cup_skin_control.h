#pragma once
#include "common/base/single_class.h"
#include "engine/render/texture.h"
#include "watersort/player/skins/cup_size_config.h"
#include "watersort/player/skins/new_skin_control.h"

#include <string>

namespace watersort {

/// The tube in use, with its pictures as they suit the background.
class CupSkinControl : public SingleClass<CupSkinControl>, public NewSkinControl {
public:
    CupSkinControl();
    int CurUseSkinId() const override { return lent ? lent : NewSkinControl::CurUseSkinId(); }

    int lent = 0;  ///< a tube of the running level's own; it is never saved

    std::string CupInsidePath() const;
    std::string CupFramePath() const;
    /// The cork, with what grows on it.
    std::string CapName() const;
    /// What a completed tube plays, if the tube decides that.
    int CupComEffID() const;

    /// Its measures; those of the first tube when it has none of its own.
    const CupSizeVConfig& Size() const;
};

}  // namespace watersort
