#pragma once
#include "common/start/game_start_base.h"
#include "engine/core/task.h"
#include "sorting/sorting.h"

namespace sorting {

/// The state before the game runs. It has nothing to download, and continues immediately.
class ProcedurePreLoad : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
};

/// The state in which the game runs. It opens the game's screens and the current level.
class ProcedureStarGame : public ProcedureRunning {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
    void OnLeave(Fsm<ProcedureManager>& fsm, bool isShutdown) override;
    Task<> Home();

    TaskScope tasks;
};

}  // namespace sorting
