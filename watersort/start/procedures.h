#pragma once
#include "common/start/game_start_base.h"
#include "framework/resources/resources_info.h"
#include "watersort/watersort.h"

namespace watersort {

/// The phase before the game opens. Loads the home screen and its background, but waits no longer than a second.
class ProcedurePreLoad : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
    void OnUpdate(Fsm<ProcedureManager>& fsm, float seconds, float realSeconds) override;
    void OnBgTextureLoaded(ResourcesInfo& background);

    bool isReady = false;
};

/// The phase in which the game runs. Opens the first screen.
class ProcedureStarGame : public ProcedureRunning {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
    Task<> ShowGame();

    TaskScope tasks;
};

}  // namespace watersort
