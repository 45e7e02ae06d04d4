#pragma once
#include "engine/core/task.h"
#include "framework/states/procedure_manager.h"
#include "sorting/sorting.h"

namespace sorting {

/// Nothing has to be fetched before the first screen.
class ProcedurePreLoad : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
    void OnUpdate(Fsm<ProcedureManager>& fsm, float seconds, float realSeconds) override;
};

/// The game runs.
class ProcedureStarGame : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
    void OnLeave(Fsm<ProcedureManager>& fsm, bool isShutdown) override;
    void OnReadyExitGame(const Args* args);
    Task<> Home();

    Ref<Fsm<ProcedureManager>> machine;
    TaskScope tasks;
};

/// Saves, and leaves the rest to the framework.
class ProcedureExitGame : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
};

}  // namespace sorting
