#pragma once
#include "common/start/game_start_base.h"
#include "parking/parking.h"

namespace parking {

/// Prepares the player's record once the tables are loaded.
class ProcedurePreLoad : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
};

/// The phase in which the game runs. Opens the screens that are always open, and loads the courtyard.
class ProcedureStarGame : public ProcedureRunning {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
    void OnSceneLoaded(bool isLoaded);
};

}  // namespace parking
