/*
 * Takes a game from running to its end. While the running phase lasts it listens for
 * ReadyExitGame, then changes to the exit phase, which saves the user data before it sends
 * ExitGame.
 */
#include "common/start/game_start_base.h"

#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/settings/global_data.h"
#include "framework/settings/user_data_prefs.h"

namespace common {

void ProcedureRunning::OnEnter(Fsm<ProcedureManager>& fsm) {
    ProcedureBase::OnEnter(fsm);
    // The message handler receives no state machine, so OnReadyExitGame uses this one to change
    // the state.
    machine = &fsm;
    MsgDispatcher::AddEventListener(GlobalEventType::ReadyExitGame, Bind<&ProcedureRunning::OnReadyExitGame>(this));
    GameStartEntry::EnterGame() = true;
    GlobalData::CheckNewDay();
}

void ProcedureRunning::OnLeave(Fsm<ProcedureManager>& fsm, bool isShutdown) {
    MsgDispatcher::RemoveEventListener(GlobalEventType::ReadyExitGame, Bind<&ProcedureRunning::OnReadyExitGame>(this));
    ProcedureBase::OnLeave(fsm, isShutdown);
}

void ProcedureRunning::OnReadyExitGame(const Args*) {
    MsgDispatcher::SendMessage(GlobalEventType::MineGameExitLogic);
    ChangeState<ProcedureExitGame>(*machine.Get());
}

void ProcedureExitGame::OnEnter(Fsm<ProcedureManager>& fsm) {
    ProcedureBase::OnEnter(fsm);
    UserDataPrefs::OnSave();
    MsgDispatcher::SendMessage(GlobalEventType::ExitGame);
}

}  // namespace common
