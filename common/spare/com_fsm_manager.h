#pragma once
#include "common/common.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/states/fsm_manager.h"

#include <string>

namespace common {

/// The state machine of a single object, such as a tube, a row or a racer. Its states share a base class that names the
/// manager as their owner, and each is created with a reference to the object:
///
///     struct CupState : FsmState<ComFsmManager<CupState>> { explicit CupState(CupItemCtrl& cup); ... };
///     FsmStates<ComFsmManager<CupState>> states;
///     states.emplace_back(new CupIdel(cup));
///     fsm.Regist("CupItem_3", std::move(states));   // the name must be unique among these machines
///     fsm.StartState<CupIdel>();
template <class State>
class ComFsmManager : public Tracked {
public:
    ~ComFsmManager() override { DestoryFsm(); }

    void Regist(std::string name, FsmStates<ComFsmManager> states) {
        fsm = &GameFrameEntry::GetModule<FsmManager>().CreateFsm(std::move(name), *this, std::move(states));
    }
    /// Starts the machine in the state `First`. Does nothing if no machine is registered.
    template <class First>
    void StartState() {
        if (fsm) fsm->template Start<First>();
    }
    /// Returns nullptr if no machine is registered, or if it hasn't started.
    State* GetCurState() const { return fsm ? static_cast<State*>(fsm->CurrentState()) : nullptr; }
    /// Destroys the machine. Another one can be registered afterwards.
    void DestoryFsm() {
        if (auto* module = fsm ? GameFrameEntry::HaveModule<FsmManager>() : nullptr) module->DestroyFsm(fsm.Get());
        fsm = nullptr;
    }

private:
    Ref<Fsm<ComFsmManager>> fsm;
};

}  // namespace common
