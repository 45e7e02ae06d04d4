#pragma once
#include "framework/resources/resources_info.h"
#include "framework/states/procedure_manager.h"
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
class ProcedureStarGame : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
    void OnReadyExitGame(const Args* args);

    Ref<Fsm<ProcedureManager>> machine;
};

/// Saves, and leaves the rest to the framework.
class ProcedureExitGame : public ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
};

}  // namespace watersort
