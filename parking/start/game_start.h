#pragma once
#include "common/start/game_start_of.h"
#include "parking/start/loading_ui.h"
#include "parking/start/procedures.h"

namespace parking {

class GameStart : public GameStartOf<LoadingUI, ProcedurePreLoad, ProcedureStarGame> {
    bool ReadTables() override;
    void RegisterLogicCtr() override;
};

}  // namespace parking
