#pragma once
#include "common/base/single_class.h"
#include "watersort/player/skins/new_skin_control.h"

#include <string>

namespace watersort {

/// Decides whether lists show the flags of countries in place of heads. If they do, the player can't choose a head.
struct CountryFlags : SingleClass<CountryFlags> {
    bool isUseCountryFlg = false;
    std::string playerCountryFlag =
        "country_com";  ///< image of the player's flag; the default is shown until the platform reports the country
};

/// The head that the player has chosen, which represents them in lists of ranks.
class HeadSkinControl : public SingleClass<HeadSkinControl>, public NewSkinControl {
public:
    HeadSkinControl();
    std::string CurSkinName() const;
};

/// The frame that the player has chosen for their head.
class HeadFrameSkinControl : public SingleClass<HeadFrameSkinControl>, public NewSkinControl {
public:
    HeadFrameSkinControl();
    std::string CurSkinName() const;
};

}  // namespace watersort
