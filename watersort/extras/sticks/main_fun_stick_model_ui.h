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
    /// The player has not had sticks before, or not in this mode. True once.
    static bool IsNew();
    Task<> ShowTip();

    TaskScope tip;
};

}  // namespace watersort
