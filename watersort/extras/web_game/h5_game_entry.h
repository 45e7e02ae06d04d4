#pragma once
#include "watersort/base/switches/online_value.h"

#include <string>

namespace watersort {

/// The entry to a game on a web page, which operators open and describe.
struct H5GameEntry {
    bool isOpen = false;
    int unlockLv = 0;             ///< the player has to be past this level
    bool isOpenTipGuide = false;  ///< it is pointed at again from time to time:
    int perTipGuideLv = 0;        ///< after so many levels
    std::string h5GameName, h5GameUrl, gameCenterUrl;

    static H5GameEntry Read();
    /// The switches, from "open_level_hint_levels". Closed when it is anything else.
    static H5GameEntry FromSwitches(const OnlineValue& value);
};

}  // namespace watersort
