#include "sdk/start.h"
#include "engine/debug/driver.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/pause/game_frame_mono.h"
#include "framework/scenes/scenes.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "sdk/bridge/platform_answers.h"
#include "watersort/levels/level_control.h"
#include "watersort/start/global_event_type.h"
#include "watersort/start/main_scene.h"
#include "watersort/start/registration.h"

#include <gtest/gtest.h>

namespace watersort {
namespace {

void OpenGame() {
    StartSdk();
    GameFrameMono::Init();
    RegisterGame();
    AppSetting::Instance().IsGameColletion = true;
    GlobalData::Instance().MineAppName = gameName;
    Scenes::Load("MineGameMain");
}

TEST(Start, TheGameCanBeLeftAndOpenedAgain) {
    Driver driver({.start = OpenGame});
    ASSERT_TRUE(driver.RunUntil([&] { return driver.IsShown("MainFunUI"); })) << "a new player begins at once";
    const LevelControl& levels = LevelControl::Instance();
    EXPECT_EQ(levels.CurLevelIndex(), 1);
    EXPECT_EQ(levels.Data().coinNum, 100);
    levels.Data().curleveIndex = 7;

    MsgDispatcher::SendMessage(GlobalEventType::ReadyExitGame);
    GameFrameEntry::Shutdown();
    Scenes::Load("MineGameMain");
    driver.Run(.1);
    ASSERT_TRUE(driver.RunUntil([&] { return driver.IsShown("HomeMenuUI"); }));
    EXPECT_EQ(levels.CurLevelIndex(), 7);
}

TEST(Start, NothingStaysOfAPlayerWhoLogsOut) {
    Driver driver({.start = OpenGame});
    ASSERT_TRUE(driver.RunUntil([&] { return driver.IsShown("MainFunUI"); }));
    Scenes::Register("GameFrameLoad", [] {
        GameFrameEntry::Shutdown();
        GlobalData::Instance().MineAppName = gameName;
        Scenes::Load("MineGameMain");
    });
    const LevelControl& levels = LevelControl::Instance();
    levels.Data().curleveIndex = 7;
    PlatformAnswers::Send("serverLoginStateExitCallBack", "");
    ASSERT_TRUE(driver.RunUntil([&] { return !driver.IsShown("MainFunUI"); }));
    ASSERT_TRUE(driver.RunUntil([&] { return driver.IsShown("MainFunUI"); })) << "as a new player";
    EXPECT_EQ(levels.CurLevelIndex(), 1);
}

}  // namespace
}  // namespace watersort
