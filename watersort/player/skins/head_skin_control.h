#pragma once
#include "common/base/single_class.h"
#include "watersort/player/skins/new_skin_control.h"

#include <string>

namespace watersort {

/// Decides whether gardeners have the flags of their countries in place of heads. Then heads can't be chosen.
struct CountryFlags : SingleClass<CountryFlags> {
    bool isUseCountryFlg = false;
    std::string playerCountryFlag = "country_com";  ///< until the platform reports the player's country
};

/// The image of the player in lists of gardeners.
class HeadSkinControl : public SingleClass<HeadSkinControl>, public NewSkinControl {
public:
    HeadSkinControl();
    std::string CurSkinName() const;
};

/// The frame around this image.
class HeadFrameSkinControl : public SingleClass<HeadFrameSkinControl>, public NewSkinControl {
public:
    HeadFrameSkinControl();
    std::string CurSkinName() const;
};

}  // namespace watersort
