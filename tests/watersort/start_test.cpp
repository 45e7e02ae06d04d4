#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "sdk/bridge/platform_answers.h"
#include "tests/watersort/game.h"
#include "watersort/global_event_type.h"

namespace watersort {
namespace {

TEST(Start, TheGameCanBeLeftAndOpenedAgain) {
    Driver driver({.start = [] { OpenGame(0); }});
    ASSERT_TRUE(driver.RunUntil([&] { return driver.IsShown("MainFunUI"); })) << "a new player begins at once";
    const LevelControl& levels = LevelControl::Instance();
    EXPECT_EQ(levels.CurLevelIndex(), 1);
    EXPECT_EQ(levels.Data().coinNum, 100);
    levels.Data().curleveIndex = 7;

    MsgDispatcher::SendMessage(GlobalEventType::ReadyExitGame);
    GameFrameEntry::Shutdown();
    Scenes::Load("MineGameMain");
    driver.Run(.1);
    Tracked ear;
    int sounds = 0;
    MsgDispatcher::AddEventListener(GlobalEventType::AudioPlayStart, {&ear, [&](const Args*) { ++sounds; }});
    ASSERT_TRUE(driver.RunUntil([&] { return driver.IsShown("HomeMenuUI"); }));
    EXPECT_EQ(levels.CurLevelIndex(), 7);
    EXPECT_EQ(sounds, 1) << "the music";
}

TEST(Start, NothingStaysOfAPlayerWhoLogsOut) {
    Driver driver({.start = [] { OpenGame(0); }});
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
