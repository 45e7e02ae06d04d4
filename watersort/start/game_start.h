#pragma once
#include "common/start/game_start_of.h"
#include "watersort/start/loading_ui.h"
#include "watersort/start/procedures.h"

namespace watersort {

class GameStart : public GameStartOf<LoadingUI, ProcedurePreLoad, ProcedureStarGame> {
    bool ReadTables() override;
    void RegisterLogicCtr() override;
};

}  // namespace watersort
