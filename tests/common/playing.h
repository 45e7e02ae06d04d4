#pragma once
#include "common/common.h"
#include "common/start/start_level_override.h"
#include "engine/debug/driver.h"
#include "engine/platform/files.h"
#include "framework/files/file_manager.h"
#include "framework/pause/game_frame_mono.h"
#include "framework/scenes/scenes.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "sdk/start/start_sdk.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <string_view>

namespace common {

// Helpers for the tests of all games.

/// Sets up everything that exists before a game.
inline void OpenApplication() {
    StartSdk();
    GameFrameMono::Init();
    AppSetting::Instance().IsGameColletion = true;
}

/// Opens a registered game at a level. At level 0 it starts as it does for players.
inline void OpenAt(int level, std::string_view game) {
    GlobalData::Instance().MineAppName = game;
    StartLevelOverride::Instance().level = level;
    Scenes::Load("MineGameMain");
}

/// Waits for the next video and watches it to its end.
inline void WatchVideo(Driver& driver) {
    constexpr double longest = 60;
    ASSERT_TRUE(driver.RunUntil([&] { return driver.IsShown("HostVideo/btnCollect"); }, longest));
    driver.Tap("HostVideo/btnCollect");
    driver.Run(1);
}

/// Copies the player's folder as it would be left by a sudden end of the application.
inline void CopyPlayerFiles(Driver& driver, const std::filesystem::path& copy) {
    driver.RunFrames(2);
    FileManager::Finish();
    std::filesystem::remove_all(copy);
    std::filesystem::copy(Files::DataFolder(), copy, std::filesystem::copy_options::recursive);
}

}  // namespace common
