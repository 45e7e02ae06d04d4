#pragma once
#include "watersort/home/settlement/game_settle_ui_ctrl.h"
#include "watersort/home/settlement/run_end_ui.h"
#include "watersort/player/levels/game_reports.h"

namespace watersort {

/// Shown when a level of the last drops is won.
class Endgame_GameSettleUI : public RunEndUI {
public:
    Endgame_GameSettleUI() : RunEndUI({"texBtnNext", "btnExit"}) {}

private:
    void Book() override {
        GameReports::ReportLevelSucceed();
        GameSettleUICtrl::Instance().GameSettleInit();
    }
};

}  // namespace watersort
