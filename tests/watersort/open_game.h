#pragma once
#include "framework/pause/game_frame_mono.h"
#include "framework/scenes/scenes.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "sdk/start.h"
#include "watersort/start/main_scene.h"
#include "watersort/start/procedures.h"
#include "watersort/start/registration.h"

namespace watersort {

/// The whole game, as a driver starts it: at a level, or with 0 as a player finds it.
inline void OpenGame(int level) {
    StartSdk();
    GameFrameMono::Init();
    RegisterGame();
    AppSetting::Instance().IsGameColletion = true;
    GlobalData::Instance().MineAppName = gameName;
    FirstLevel::Instance().level = level;
    Scenes::Load("MineGameMain");
}

}  // namespace watersort
