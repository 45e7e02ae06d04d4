#pragma once
#include "watersort/level/hud/main_fun_ui.h"

namespace watersort {

/// The level screen of the bead garden. Its background is always the bead workshop, whatever background the player has
/// chosen.
class MainFun_StickModelUI : public MainFunUI {
    void ShowBackground() override {}
    void OpenLater() override;
};

}  // namespace watersort
