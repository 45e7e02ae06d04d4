#pragma once
#include "common/start/game_start_of.h"
#include "sorting/start/loading_ui.h"
#include "sorting/start/procedures.h"

namespace sorting {

class GameStart : public GameStartOf<LoadingUI, ProcedurePreLoad, ProcedureStarGame> {
    bool ReadTables() override;
    /// Who asks for a level has it at once.
    bool HasLoadingScreen() const override;
    void RegisterLogicCtr() override;
};

}  // namespace sorting
