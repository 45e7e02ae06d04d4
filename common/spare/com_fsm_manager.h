#pragma once
#include "common/common.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/states/fsm_manager.h"

#include <string>

namespace common {

/// The state machine of one tube, one row or one racer. Its states share a base, which names the manager as their
/// owner; each is made with a reference to the thing whose state it is:
///
///     struct CupState : FsmState<ComFsmManager<CupState>> { explicit CupState(CupItemCtrl& cup); ... };
///     FsmStates<ComFsmManager<CupState>> states;
///     states.emplace_back(new CupIdel(cup));
///     fsm.Regist("CupItem_3", std::move(states));   // the name: of no other living machine of this kind
///     fsm.StartState<CupIdel>();
template <class State>
class ComFsmManager : public Tracked {
public:
    ~ComFsmManager() override { DestoryFsm(); }

    void Regist(std::string name, FsmStates<ComFsmManager> states) {
        fsm = &GameFrameEntry::GetModule<FsmManager>().CreateFsm(std::move(name), *this, std::move(states));
    }
    /// Nothing happens without a machine.
    template <class First>
    void StartState() {
        if (fsm) fsm->template Start<First>();
    }
    /// None without a machine, and before it is started.
    State* GetCurState() const { return fsm ? static_cast<State*>(fsm->CurrentState()) : nullptr; }
    /// Afterwards another machine may be registered.
    void DestoryFsm() {
        if (auto* module = fsm ? GameFrameEntry::HaveModule<FsmManager>() : nullptr) module->DestroyFsm(fsm.Get());
        fsm = nullptr;
    }

private:
    Ref<Fsm<ComFsmManager>> fsm;
};

}  // namespace common
