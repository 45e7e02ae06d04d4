#pragma once
#include "watersort/watersort.h"

#include <string_view>

namespace watersort {

/// What is the same for all levels of a mode. What a mode doesn't name is as it is on the path.
struct LevelStyle {
    bool countsSteps = true;     ///< pours are counted, and end the level when they are used up
    bool hasProps = true;        ///< the bench below the level offers help
    bool hasExitButton = false;  ///< it is left by a button of its own in place of the settings
    bool hasOwnDoor = false;     ///< the settings are there, but lead nowhere: a door beside the level does

    // ---- screens

    std::string_view level = "MainFunUI";  ///< around its levels; it derives from MainFunUI
    // What opens when a level is won, when its pours are used up, and when it is given up; empty: nothing.
    std::string_view won = "GameSettleUI";
    std::string_view usedUp = "GameReliveUI";
    std::string_view lost = "GameFailUI";

    // ---- keys of words

    std::string_view next = "GameSettleUI_Next";  ///< the button that leads on from a won level
    std::string_view comfort = "Fail_Tip";        ///< what the player may think of when he has lost one
    std::string_view leave = "Fail_Home";         ///< and where he goes if he doesn't want it again
    std::string_view exit = {};                   ///< the way out in the settings; empty: that of the path
};

}  // namespace watersort
