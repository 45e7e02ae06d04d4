/*
 * Combines the common start sequence with this game's loading screen and procedures, and overrides
 * two of its steps.
 */
#pragma once
#include "common/start/game_start_base.h"
#include "parking/start/loading_ui.h"
#include "parking/start/procedures.h"

namespace parking {

class GameStart : public GameStartBase<LoadingUI, ProcedurePreLoad, ProcedureStarGame> {
    bool ReadTables() override;
    void RegisterLogicCtr() override;
};

}  // namespace parking
