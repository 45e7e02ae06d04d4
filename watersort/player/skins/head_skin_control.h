#pragma once
#include "common/base/single_class.h"
#include "watersort/player/skins/new_skin_control.h"

#include <string>

namespace watersort {

/// The picture that stands for the player among other gardeners.
class HeadSkinControl : public SingleClass<HeadSkinControl>, public NewSkinControl {
public:
    HeadSkinControl();
    std::string CurSkinName() const;
};

/// What that picture is framed with.
class HeadFrameSkinControl : public SingleClass<HeadFrameSkinControl>, public NewSkinControl {
public:
    HeadFrameSkinControl();
    std::string CurSkinName() const;
};

}  // namespace watersort
