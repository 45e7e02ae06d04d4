#pragma once
#include "watersort/level/hud/main_fun_ui.h"

namespace watersort {

/// The screen around levels with beads: the bead workshop, whatever background the player has chosen elsewhere.
class MainFun_StickModelUI : public MainFunUI {
public:
    void Refresh() override;

private:
    void ShowBackground() override {}
    void OpenLater() override;
    void CloseBefore() override;
    /// True once for the path and once for the mode: the player has not had sticks there before.
    static bool TakeTip();
    Task<> ShowTip();

    TaskScope tip;
};

}  // namespace watersort
