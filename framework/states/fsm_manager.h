#pragma once
#include "framework/modules/game_frame_module.h"
#include "framework/states/fsm.h"

namespace framework {

/// Owns and updates all state machines. Keep a Ref to a machine, or find it by its owner's class and its name.
///
///     auto& machines = GameFrameEntry::GetModule<FsmManager>();
///     machines.CreateFsm("", level, MakeStates<Level, Sorting, Won>()).Start<Sorting>();
class FsmManager : public GameFrameModule {
public:
    int Priority() const override { return 80; }

    template <class T>
    Fsm<T>& CreateFsm(std::string name, T& owner, FsmStates<T> states) {
        if (const FsmBase* old = GetFsm<T>(name)) throw GameFrameException("Already exist FSM '{}'.", old->FullName);
        auto* made = new Fsm<T>(std::move(name), owner, std::move(states));
        machines.emplace_back(made);
        return *made;
    }
    template <class T>
    Fsm<T>* GetFsm(std::string_view name = "") const {
        return static_cast<Fsm<T>*>(Find(typeid(Fsm<T>), name));
    }
    template <class T>
    bool HasFsm(std::string_view name = "") const {
        return GetFsm<T>(name) != nullptr;
    }
    /// Ends and deletes the machine with this class of owner and this name. Returns false if there is none.
    template <class T>
    bool DestroyFsm(std::string_view name = "") {
        Fsm<T>* machine = GetFsm<T>(name);
        return machine && DestroyFsm(machine);
    }
    /// Ends and deletes a machine. May be called by one of its own states.
    bool DestroyFsm(FsmBase* machine);

    int Count() const { return int(machines.size()); }
    std::vector<FsmBase*> GetAllFsms() const;

    void Update(float seconds, float realSeconds) override;
    void Shutdown() override;

private:
    FsmBase* Find(const std::type_info& type, std::string_view name) const;

    std::vector<Owned<FsmBase>> machines;
    std::vector<Owned<FsmBase>> ended;  ///< ended machines, deleted in the next frame: their code may still be running
};

}  // namespace framework
