#pragma once
#include "framework/states/procedure_manager.h"
#include "parking/parking.h"

namespace parking {

/// Puts the player's record in order, now that there are tables.
class ProcedurePreLoad : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
};

/// The game runs.
class ProcedureStarGame : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
    void OnSceneLoaded(bool isLoaded);
    void OnReadyExitGame(const Args* args);

    Ref<Fsm<ProcedureManager>> machine;
};

/// Saves, and leaves the rest to the framework.
class ProcedureExitGame : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
};

}  // namespace parking
