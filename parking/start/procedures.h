#pragma once
#include "common/start/game_start_of.h"
#include "parking/parking.h"

namespace parking {

/// Puts the player's record in order, now that there are tables.
class ProcedurePreLoad : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
};

/// The game runs.
class ProcedureStarGame : public ProcedureRunning {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
    void OnSceneLoaded(bool isLoaded);
};

}  // namespace parking
