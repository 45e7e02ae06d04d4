#pragma once
#include "common/start/game_start_of.h"
#include "framework/resources/resources_info.h"
#include "watersort/watersort.h"

namespace watersort {

/// Fetches what the first screen shows. It doesn't wait for longer than a second.
class ProcedurePreLoad : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
    void OnUpdate(Fsm<ProcedureManager>& fsm, float seconds, float realSeconds) override;
    void OnBgTextureLoaded(ResourcesInfo& background);

    bool isReady = false;
};

/// The game runs.
class ProcedureStarGame : public ProcedureRunning {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
    Task<> ShowGame();

    TaskScope tasks;
};

}  // namespace watersort
