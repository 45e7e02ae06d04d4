/*
 * Fits the shared start sequence to this game with its loading screen, its two procedures and its
 * own steps for tables and controllers.
 */
#pragma once
#include "common/start/game_start_base.h"
#include "watersort/start/loading_ui.h"
#include "watersort/start/procedures.h"

namespace watersort {

class GameStart : public GameStartBase<LoadingUI, ProcedurePreLoad, ProcedureStarGame> {
    bool ReadTables() override;
    void RegisterLogicCtr() override;
};

}  // namespace watersort
