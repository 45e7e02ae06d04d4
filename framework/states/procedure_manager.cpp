/*
 * Logs the phase changes of a game and ties its phases to one unnamed machine, which the
 * FsmManager owns and updates while this module only refers to it.
 */
#include "framework/states/procedure_manager.h"

#include "framework/log/c_log.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/states/fsm_manager.h"

namespace framework {

// A phase that overrides this has to call it to keep the log line.
void ProcedureBase::OnEnter(Fsm<ProcedureManager>&) {
    if (CLog::IsShowLog) CLog::LogProcedure("Enter '" + ClassName(ClassOf(*this)) + "' procedure.");
}

void ProcedureBase::OnLeave(Fsm<ProcedureManager>&, bool) {
    if (CLog::IsShowLog) CLog::LogProcedure("Leave '" + ClassName(ClassOf(*this)) + "' procedure.");
}

void ProcedureManager::Register(FsmStates<ProcedureManager> procedures) {
    // CreateFsm throws while the unnamed machine of an earlier call still exists.
    machine = &GameFrameEntry::GetModule<FsmManager>().CreateFsm("", *this, std::move(procedures));
}

Fsm<ProcedureManager>& ProcedureManager::Machine() const {
    if (!machine) throw GameFrameException("You must initialize procedure first.");
    return *machine.Get();
}

void ProcedureManager::Shutdown() {
    // The FsmManager is usually shut down before this module, together with this machine.
    if (machine) GameFrameEntry::GetModule<FsmManager>().DestroyFsm(machine.Get());
}

}  // namespace framework
