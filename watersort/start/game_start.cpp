#include "watersort/start/game_start.h"

#include "framework/modules/game_frame_entry.h"
#include "framework/modules/start_failure.h"
#include "framework/scenes/transition_anima.h"
#include "framework/screens/ui_module.h"
#include "framework/tables/config_read.h"
#include "watersort/start/loading_ui.h"
#include "watersort/start/procedures.h"
#include "watersort/start/registration.h"
#include "watersort/start/tables.h"

namespace watersort {

void GameStart::InitPatchManager() {
    // Who comes from another game has only a moment to wait, in the dark.
    if (!TransitionAnima::Instance().IsHidden()) {
        TransitionAnima::Instance().Show();
        UIModule::Show<LoadingUI>();
    }
    LoadingUIShow();
}

void GameStart::InitConfig(ResourcesInfo& config) {
    ConfigRead::Instance().configRes = &config;
    if (!ReadTables()) return StartFailure::Show(Bind<&GameStart::LoadingUIShow>(this));
    InitConfigOver();
}

void GameStart::RegisterProcedure() {
    GameFrameEntry::GetModule<ProcedureManager>().Register<ProcedurePreLoad, ProcedureStarGame, ProcedureExitGame>();
}

void GameStart::RegisterLogicCtr() { RegisterControllers(); }

void GameStart::StartGame() { GameFrameEntry::GetModule<ProcedureManager>().StartProcedure<ProcedurePreLoad>(); }

}  // namespace watersort
