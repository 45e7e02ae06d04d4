#pragma once
#include "common/start/game_start_base.h"
#include "sorting/start/loading_ui.h"
#include "sorting/start/procedures.h"

namespace sorting {

class GameStart : public GameStartBase<LoadingUI, ProcedurePreLoad, ProcedureStarGame> {
    bool ReadTables() override;
    /// Returns false if the game is opened at a certain level, so that the level appears at once.
    bool HasLoadingScreen() const override;
    void RegisterLogicCtr() override;
};

}  // namespace sorting
