#pragma once
#include "common/base/single_class.h"
#include "watersort/player/skins/new_skin_control.h"

#include <string>

namespace watersort {

/// Gardeners can show the flags of their countries in place of heads, which can't be chosen then.
struct CountryFlags : SingleClass<CountryFlags> {
    bool isUseCountryFlg = false;
    std::string playerCountryFlag = "country_com";  ///< until the platform says where he is
};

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
