/*
 * Takes the game through start, end and restart within one process, and checks what is kept and
 * what is dropped. Each test builds a Driver that opens the game, then waits with RunUntil for a
 * named screen before it looks at the state. Where the game itself asks for the restart, LoadAnew
 * must already be registered as the scene GameFrameLoad, since it brings the game back.
 */
#include "common/widgets/watched_videos.h"
#include "engine/sound/mixer.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/scenes/transition_anima.h"
#include "sdk/bridge/platform_answers.h"
#include "tests/watersort/game.h"
#include "watersort/global_event_type.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/player/rewards/reward_pops.h"

#include <gmock/gmock.h>

namespace watersort {
namespace {

TEST(Start, TheGameCanBeLeftAndOpenedAgain) {
    Driver driver({.start = [] { OpenGame(0); }});
    ASSERT_TRUE(driver.RunUntil([&] { return driver.IsShown("MainFunUI"); }))
        << "for a new player, the first level must start directly";
    const LevelControl& levels = LevelControl::Instance();
    EXPECT_EQ(levels.CurLevelIndex(), 1);
    EXPECT_EQ(levels.Data().coinNum, 100);
    levels.Data().curleveIndex = 7;
    // Queues three rewards at once and notes the texts of their pop-ups in the order of
    // appearance. The first opens before the others can overtake it; of the two that wait, the
    // later one comes first, hence +1, +3, +2. If a pop-up fails to come, the loop ends with a
    // shorter list.
    const auto rewardsOneAfterTheOther = [&] {
        for (const int coins : {1, 2, 3}) RewardPops::Instance().Add({.param01 = coins});
        std::vector<std::string> seen;
        while (seen.size() < 3 && driver.RunUntil([&] { return driver.IsShown("GetTaskRewardUI"); })) {
            driver.Run(1);
            seen.push_back(driver.TextOf("GetTaskRewardUI/TextCoinNum"));
            UIModule::CloseForName("GetTaskRewardUI");
            driver.Run(.5);
        }
        return seen;
    };
    const auto isNewestFirst = testing::ElementsAre("+1", "+3", "+2");
    EXPECT_THAT(rewardsOneAfterTheOther(), isNewestFirst);

    MsgDispatcher::SendMessage(GlobalEventType::ReadyExitGame);
    GameFrameEntry::Shutdown();
    EXPECT_TRUE(WatchedVideos::Instance().onWatched.IsEmpty())
        << "after its end, the game must not count videos of other games";
    Scenes::Load("MineGameMain");
    driver.Run(.1);
    ASSERT_TRUE(driver.RunUntil([&] { return driver.IsShown("HomeMenuUI"); }));
    EXPECT_EQ(levels.CurLevelIndex(), 7);
    driver.Run(2);
    EXPECT_GT(Mixer::Instance().Loudness(), 0) << "the music must play";
    EXPECT_THAT(rewardsOneAfterTheOther(), isNewestFirst);
}

// Ends the running game before loading its main scene again, so that the restart does not build on
// the old one.
void LoadAnew() {
    GameFrameEntry::Shutdown();
    GlobalData::Instance().MineAppName = gameName;
    Scenes::Load("MineGameMain");
}

TEST(Start, TheScreenStaysDarkUntilHomeIsReady) {
    Driver driver({.start = [] { OpenGame(0); }});
    ASSERT_TRUE(driver.RunUntil([&] { return driver.IsShown("MainFunUI"); }));
    LevelControl::Instance().ExitModel(LevelExit::Home, false);
    driver.Run(1);
    Scenes::Register("GameFrameLoad", LoadAnew);
    GameFrameEntry::StartGame(std::string(gameName));
    const TransitionAnima& dark = TransitionAnima::Instance();
    // Home has to appear while IsHidden() still holds. The next wait stops as soon as it no longer
    // holds, and at that moment Home must be ready.
    ASSERT_TRUE(driver.RunUntil([&] { return dark.IsHidden() && driver.IsShown("HomeMenuUI"); }));
    ASSERT_TRUE(driver.RunUntil([&] { return !dark.IsHidden(); }));
    EXPECT_TRUE(UIModule::GetUI<HomeMenuUI>()->IsReady());
}

TEST(Start, LoggingOutLeavesNothingOfThePlayer) {
    Driver driver({.start = [] { OpenGame(0); }});
    ASSERT_TRUE(driver.RunUntil([&] { return driver.IsShown("MainFunUI"); }));
    Scenes::Register("GameFrameLoad", LoadAnew);
    const LevelControl& levels = LevelControl::Instance();
    levels.Data().curleveIndex = 7;
    PlatformAnswers::Send("serverLoginStateExitCallBack", "");
    // The screen of the first start is still open here. Without waiting for it to go, the next
    // wait would succeed at once with the old screen.
    ASSERT_TRUE(driver.RunUntil([&] { return !driver.IsShown("MainFunUI"); }));
    ASSERT_TRUE(driver.RunUntil([&] { return driver.IsShown("MainFunUI"); }))
        << "after the logout, the game must start again";
    EXPECT_EQ(levels.CurLevelIndex(), 1);
}

}  // namespace
}  // namespace watersort
