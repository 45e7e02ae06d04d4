#include "sorting/start/game_start.h"

#include "common/start/first_level.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/modules/start_failure.h"
#include "framework/scenes/transition_anima.h"
#include "framework/screens/ui_module.h"
#include "framework/tables/config_read.h"
#include "sorting/base/tables/closet_config.h"
#include "sorting/start/loading_ui.h"
#include "sorting/start/procedures.h"
#include "sorting/start/registration.h"

namespace sorting {

void GameStart::InitPatchManager() {
    // Who comes from another game has only a moment to wait, in the dark.
    if (!TransitionAnima::Instance().IsHidden()) {
        TransitionAnima::Instance().Show();
        if (FirstLevel::Instance().level == 0) UIModule::Show<LoadingUI>();
    }
    LoadingUIShow();
}

void GameStart::InitConfig(ResourcesInfo& config) {
    ConfigRead::Instance().configRes = &config;
    if (LevelTable().IsEmpty() || ClosetTable().IsEmpty())
        return StartFailure::Show(Bind<&GameStart::LoadingUIShow>(this));
    InitConfigOver();
}

void GameStart::RegisterProcedure() {
    GameFrameEntry::GetModule<ProcedureManager>().Register<ProcedurePreLoad, ProcedureStarGame, ProcedureExitGame>();
}

void GameStart::RegisterLogicCtr() { RegisterControllers(); }

void GameStart::StartGame() { GameFrameEntry::GetModule<ProcedureManager>().StartProcedure<ProcedurePreLoad>(); }

}  // namespace sorting
