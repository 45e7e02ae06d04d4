#pragma once
#include "framework/modules/game_frame_module.h"
#include "framework/states/fsm.h"

namespace framework {

class ProcedureManager;

/// A phase in the life of a game: loading, playing, leaving. One hands over to the next with ChangeState.
class ProcedureBase : public FsmState<ProcedureManager> {
public:
    void OnEnter(Fsm<ProcedureManager>& fsm) override;
    void OnLeave(Fsm<ProcedureManager>& fsm, bool isShutdown) override;
};

/// The state machine of the running game's phases. It is stepped by the FsmManager.
class ProcedureManager : public GameFrameModule {
public:
    int Priority() const override { return 90; }

    /// Creates one phase of each class: Register<ProcedurePreLoad, ProcedureStarGame, ProcedureExitGame>().
    template <class... Procedures>
    void Register() {
        Register(MakeStates<ProcedureManager, Procedures...>());
    }
    void Register(FsmStates<ProcedureManager> procedures);

    template <class Procedure>
    void StartProcedure() {
        Machine().template Start<Procedure>();
    }
    template <class Procedure>
    Procedure* GetProcedure() const {
        return Machine().template GetState<Procedure>();
    }
    template <class Procedure>
    bool HasProcedure() const {
        return GetProcedure<Procedure>() != nullptr;
    }
    ProcedureBase* CurrentProcedure() const { return static_cast<ProcedureBase*>(Machine().CurrentState()); }
    float CurrentProcedureTime() const { return Machine().CurrentStateTime(); }

    void Shutdown() override;

private:
    Fsm<ProcedureManager>& Machine() const;
    Ref<Fsm<ProcedureManager>> machine;
};

}  // namespace framework
