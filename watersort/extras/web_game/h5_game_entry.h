#pragma once
#include "watersort/base/switches/online_value.h"

#include <string>

namespace watersort {

/// The link to a game on a web page, which operators configure.
struct H5GameEntry {
    bool isOpen = false;
    int unlockLv = 0;             ///< the player has to be past this level
    bool isOpenTipGuide = false;  ///< the player is reminded from time to time
    int perTipGuideLv = 0;        ///< number of levels between reminders
    std::string h5GameName, h5GameUrl, gameCenterUrl;

    static H5GameEntry Read();
    /// Reads four numbers like "1_20_1_5": whether the link is visible, unlockLv, whether to remind the player, and
    /// perTipGuideLv. With any other text the link stays hidden.
    static H5GameEntry FromSwitches(const OnlineValue& value);
};

}  // namespace watersort
