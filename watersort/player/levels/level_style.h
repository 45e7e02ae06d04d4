#pragma once
#include "watersort/watersort.h"

#include <string_view>

namespace watersort {

/// Properties that all levels of a mode have in common. The defaults are those of the path.
struct LevelStyle {
    bool countsSteps = true;     ///< pours are counted, and the level ends when none are left
    bool hasProps = true;        ///< the props are shown below the level
    bool hasExitButton = false;  ///< the level has an exit button in place of the settings button
    bool hasOwnExit = false;     ///< the level has its own way out, and the settings offer none

    // ---- screens

    std::string_view level = "MainFunUI";  ///< screen of the levels, which derives from MainFunUI
    // Screens that open when a level is won, when no pours are left, and when the player gives up; empty: none.
    std::string_view won = "GameSettleUI";
    std::string_view usedUp = "GameReliveUI";
    std::string_view lost = "GameFailUI";

    // ---- keys of texts

    std::string_view next = "GameSettleUI_Next";  ///< on the button for the next level, after a win
    std::string_view comfort = "Fail_Tip";        ///< message after a lost level
    std::string_view leave = "Fail_Home";         ///< on the button that leaves a lost level
    std::string_view exit = {};  ///< on the exit button in the settings; empty: the text used on the path
};

}  // namespace watersort
