#include "parking/start/game_start.h"

#include "framework/log/c_log.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/modules/start_failure.h"
#include "framework/scenes/transition_anima.h"
#include "framework/screens/ui_module.h"
#include "framework/tables/config_read.h"
#include "parking/base/tables/setting_config.h"
#include "parking/start/loading_ui.h"
#include "parking/start/procedures.h"
#include "parking/start/registration.h"

namespace parking {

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
    const auto settings = ConfigRead::Single<SettingConfig>();
    if (!settings) {
        CLog::Error("The game cannot start: it needs the table SettingConfig.");
        return StartFailure::Show(Bind<&GameStart::LoadingUIShow>(this));
    }
    Setting() = *settings;
    InitConfigOver();
}

void GameStart::RegisterProcedure() {
    GameFrameEntry::GetModule<ProcedureManager>().Register<ProcedurePreLoad, ProcedureStarGame, ProcedureExitGame>();
}

void GameStart::RegisterLogicCtr() { RegisterControllers(); }

void GameStart::StartGame() { GameFrameEntry::GetModule<ProcedureManager>().StartProcedure<ProcedurePreLoad>(); }

}  // namespace parking
