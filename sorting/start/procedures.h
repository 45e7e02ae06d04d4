#pragma once
#include "common/start/game_start_base.h"
#include "engine/core/task.h"
#include "sorting/sorting.h"

namespace sorting {

/// The step before the game runs. Nothing has to be downloaded for the first screen.
class ProcedurePreLoad : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
};

/// The state in which the game runs.
class ProcedureStarGame : public ProcedureRunning {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
    void OnLeave(Fsm<ProcedureManager>& fsm, bool isShutdown) override;
    Task<> Home();

    TaskScope tasks;
};

}  // namespace sorting
