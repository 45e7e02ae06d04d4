/*
 * Plays the side modes through the game's own screens, from home into a level and out again. Two
 * parameterized suites take their cases from tables. One walks a fixed road through a mode with
 * losses, kills and coins, and the other taps at random and watches for exceptions and a screen
 * that stays covered. The remaining tests use the testers' cheats, or add a new mode and play it
 * on its own screen. The current mode is read from the LevelControl singleton throughout, so the
 * steps within a test build on each other and can't be reordered.
 */
#include "tests/watersort/side_modes.h"
#include "engine/core/random.h"
#include "engine/scene/world.h"
#include "engine/ui/button.h"
#include "engine/ui/pointer.h"
#include "framework/screens/ui_module.h"
#include "sdk/tools/sdk_tool_manager.h"
#include "tests/watersort/promising_pour.h"
#include "watersort/base/level_tables/lazy_level_table.h"
#include "watersort/base/screens/utility_helper.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/start/debug/gm_window.h"

namespace watersort {
namespace {

// ---- each mode from home to its end and back

struct Road {
    LevelModelType mode;
    int level;                              ///< level of the path that unlocks the mode
    std::string_view popUp;                 ///< announces the mode
    // Needs at least one entry, because the test reads the last one separately. Each entry is
    // tapped, and is also what must show after the one before it was tapped.
    std::vector<std::string_view> buttons;  ///< from home into its first level
    std::string_view end;                   ///< the last screen
};

class Modes : public SideModes, public testing::WithParamInterface<Road> {};

TEST_P(Modes, AreAnnouncedLostPlayedInterruptedAndPaidOnce) {
    const Road& road = GetParam();
    Start(2);
    ASSERT_TRUE(IsAnnounced(road.popUp, road.level, road.mode));
    // Goes through neighbouring pairs: three buttons give 0 to 1 and 1 to 2 here, and the last one
    // must then lead to the first tube. With a single button the loop does nothing.
    for (size_t i = 0; i + 1 < road.buttons.size(); ++i) ASSERT_TRUE(TapTo(road.buttons[i], road.buttons[i + 1])) << i;
    ASSERT_TRUE(TapTo(road.buttons.back(), "cup0"));
    const LevelMode& mode = *LevelControl::Instance().CurMode();
    // A mode without both of these texts skips the loss and goes straight to the interruption.
    const bool canBeLost = !mode.style.usedUp.empty() && !mode.style.lost.empty();
    // A fatal assertion only leaves the helper it is in, so without this wrapper the test would go
    // on after a failed one.
    if (canBeLost) ASSERT_NO_FATAL_FAILURE(LoseAndTryAgain());
    ASSERT_NO_FATAL_FAILURE(Interrupt());

    // Taken after the loss and the interruption, so that coins moved by them don't count as part
    // of the win.
    const int coins = Purse::CurCoinNum();
    ASSERT_TRUE(game->Win());
    Kill();  // between the last pour and the end
    ASSERT_TRUE(Shows(road.end));
    const int won = LevelControl::Instance().CurPassLvCoin();
    EXPECT_GT(won, 0);
    // The sum must be exact. With 10 coins and a win of 5, a reward paid twice would show as 20
    // instead of 15.
    EXPECT_EQ(Purse::CurCoinNum(), coins + won);
    Kill();  // while it shows
    ASSERT_TRUE(Shows("HomeMenuUI/btnStart"));
    EXPECT_EQ(Purse::CurCoinNum(), coins + won);
}

const Road roads[] = {
    {LevelModelType::EveryChallLevel,
     22,
     "EveryChallUnlockPopUI/btnOK",
     {"btnNEveryChallModel", "EveryChallLevelUI/btnStart"},
     "GameSettle_DairlyModeUI"},
    {LevelModelType::TrophyChallLevel,
     51,
     "TrophyChallUnlockPopUI/btnOK",
     {"btnNThropyChallModel", "TrophyChaIntroUI/btnBack", "TrophyChallUI/btnStart"},
     "GameSettleUI"},
    {LevelModelType::EndgameLevel,
     57,
     "EndgameLevelUnlockPopUI/btnOK",
     {"btnEndgameLevelModel", "EndgameSelectUI/btnStart"},
     "Endgame_GameSettleUI"},
};
// The mode names the case. Test names must be unique and consist of letters, digits and
// underscores, so a mode can stand only once in the table.
INSTANTIATE_TEST_SUITE_P(All, Modes, testing::ValuesIn(roads),
                         [](const auto& test) { return std::string(ToName(test.param.mode)); });

// ---- each mode with random taps

struct Door {
    LevelModelType mode;
    std::string_view button;  ///< opens the mode, at home or in a level of the path
};

/// Presses random buttons, but prefers one mode.
class RestlessModes : public SideModes, public testing::WithParamInterface<Door> {
protected:
    // Takes one action, the first in the chain whose condition holds. When a pour is possible,
    // some button is reachable and no earlier branch applies, it pours in 3 of 4 calls, taps a
    // button in 1 of 8 and any point in 1 of 8. Random numbers are drawn only when a branch is
    // reached, so a change in the order changes the whole run.
    void DoSomething() {
        Driver& driver = game->driver;
        const std::vector<Object*> buttons = Buttons();
        // Looks only at buttons within reach, by the name of their object and not by a path.
        const auto canPress = [&](std::string_view name) {
            return std::ranges::any_of(buttons, [&](const Object* each) { return each->name == name; });
        };
        // Also serves as the fallback when PromisingPour proposes nothing.
        const std::optional<Move> move = FirstUsefulMove(game->Board().Tubes());
        if (driver.IsShown("SettingUI/btnHome"))
            driver.Tap("SettingUI/btnContinue");  // stays in this game
        else if (canPress(GetParam().button))
            driver.Tap(GetParam().button);
        else if (!IsPlaying() && canPress("btnExitGame"))
            driver.Tap("btnExitGame");
        else if (canPress("btnStart") && !driver.IsShown("HomeMenuUI/btnStart") && chance.Int(0, 1) == 0)
            driver.Tap("btnStart");
        else if (move && game->IsReady() && chance.Int(0, 3) != 0)
            game->Pour(PromisingPour(game->Board().Tubes()).value_or(*move));
        else if (!buttons.empty() && chance.Int(0, 1) == 0)
            driver.Tap(buttons[chance.Int(0, int(buttons.size()) - 1)]->name);
        else
            driver.TapAt(chance.Float(0, 1), chance.Float(0, 1));
    }

    // Decides both when another game is left by its exit button and which frames the test counts
    // as played.
    static bool IsPlaying() { return LevelControl::Instance().CurLevelModelType == GetParam().mode; }

    /// Returns the buttons that a tap can reach.
    static std::vector<Object*> Buttons() {
        std::vector<Object*> found;
        for (const Object* top : World::Instance().TopObjects())
            for (const Button* button : top->GetAll<Button>(Hidden::Skipped))
                if (PointerEvents::Instance().Reaches(button->object)) found.push_back(&button->object);
        return found;
    }

    // The fixed seed repeats the same draws in each run, and each case starts them anew with its
    // own fixture.
    Random chance{11};
};

TEST_P(RestlessModes, RandomTapsNeverBlockTheGame) {
    // Counted in frames: the run lasts at least 10800, and the screen must not stay covered for
    // 1200 in a row.
    constexpr int second = 60, longest = 20 * second;
    Start(2);
    Scenes::Register("GameFrameLoad", [] { Scenes::Load("MineGameMain"); });     // other games lead back to this one
    // Months count from 0 and years from 1900, so this is 12 June 2026.
    Clock::Set(Clock::FromLocal({.tm_mday = 12, .tm_mon = 5, .tm_year = 126}));  // a season runs
    GoHome(110);
    game->driver.Resize(180, 320);  // a small window is drawn faster
    int played = 0, still = 0;
    for (int time = 0; time < 180 * second;) {
        DoSomething();
        // Uneven waits let the next action fall at different points of whatever is still moving.
        const int frames = chance.Int(1, 20);
        game->driver.RunFrames(frames);
        time += frames;
        played += IsPlaying() ? frames : 0;
        const bool isCovered = game->driver.IsShown("imgFullMask") && Buttons().empty();
        // Only an unbroken stretch counts. A single look at an uncovered screen sets it back to 0.
        still = isCovered ? still + frames : 0;
        ASSERT_LT(still, longest) << "the screen has been covered for too long at frame " << time;
    }
    EXPECT_EQ(game->driver.log.Count("", Severity::Exception), 0);
    // Without this, a run that never got into the mode would pass as well.
    EXPECT_GT(played, 0);
}

const Door doors[] = {
    {LevelModelType::EveryChallLevel, "btnNEveryChallModel"},
    {LevelModelType::TrophyChallLevel, "btnNThropyChallModel"},
    {LevelModelType::EndgameLevel, "btnEndgameLevelModel"},
    {LevelModelType::EndlessTimeLevel, "btnEndLessModel"},
    {LevelModelType::StickLevel, "btnStickLevelModel"},
    {LevelModelType::OnlineTimeLevel, "btnOnlineLevelModel"},
    {LevelModelType::LipstickLevel, "btnEnterLipModel"},
};
INSTANTIATE_TEST_SUITE_P(All, RestlessModes, testing::ValuesIn(doors),
                         [](const auto& test) { return std::string(ToName(test.param.mode)); });

// ---- cheats for testers

TEST_F(SideModes, TestersCanSkipToALevelOfTheCurrentMode) {
    Start(2);
    // The short run comes first because the old level may still be ready on the same screen and
    // would end the wait at once. The subtitle is compared only once, after the wait.
    const auto isAt = [&](int level, std::string_view screen) {
        game->driver.Run(1);
        return game->driver.RunUntil([&] { return game->IsReady() && game->driver.IsShown(screen); }) &&
               LevelControl::Instance().CurMode()->Subtitle() == fmt::format("Level {}", level);
    };
    // Left open on purpose, since the cheat has to close it.
    UIModule::Open("SettingUI");
    GMWindow::SkipLevel(7);
    EXPECT_TRUE(isAt(7, "MainFunUI"));
    EXPECT_FALSE(game->driver.IsShown("SettingUI"));
    StickLevelControl::Instance().EnterModel();
    EXPECT_TRUE(isAt(1, "MainFun_StickModelUI"));
    // Must count in the mode just entered, not on the path.
    GMWindow::SkipLevel(5);
    EXPECT_TRUE(isAt(5, "MainFun_StickModelUI"));
    EXPECT_EQ(LevelControl::Instance().CurLevelModelType, LevelModelType::StickLevel);
}

TEST_F(SideModes, AutomaticPlayGetsPastAllMessagesAtHome) {
    constexpr int start = 36, end = 52;  // between them lie boxes, an endless run, and a calendar with its guide
    Start(start);
    SDKToolManager::Instance().IsDebugVer = true;
    AdjustToolMono::Instance().isStartQuickPassTest = true;
    LevelControl::Instance().ExitModel(LevelExit::Home);
    game->driver.Run(5);
    GoToDay(300);
    // On failure the message names the last screen in the list, which is where the play got stuck.
    EXPECT_TRUE(game->driver.RunUntil([] { return ReachedLevel() > end; }, 400)) << UIModule::UIList().back()->UIPath();
    EXPECT_EQ(game->driver.log.Count("", Severity::Exception), 0);
}

// ---- a new mode

/// A mode that defines only what it must, with a screen of its own.
struct PuddlesUI : MainFunUI {};
class Puddles : public LevelMode {
public:
    Puddles() : LevelMode(LevelModelType(40), {.level = "mainfunui"}) {}
    // Gives the same level each time. The test relies on it when it expects a restart to bring
    // back the first tubes.
    const LevelConfig* GetModelLevelConfig() const override { return levels.Find(1); }
    int GetLevelReportIndex() const override { return 1; }

private:
    LazyLevelTable levels{"FestivalLevelConfig"};
};

TEST(NewMode, IsPlayedOnItsOwnScreenAndLeft) {
    Game game(2);
    LevelControl& levels = LevelControl::Instance();
    // Has to come before the mode is entered, so that its screen is created with this type.
    Screens::Register<PuddlesUI>("MainMenu_IOS/mainfunui");  // names of content ignore upper and lower case
    levels.AddMode(Owned<LevelMode>(new Puddles()));
    levels.Mode(LevelModelType(40))->EnterModel();
    ASSERT_TRUE(game.driver.RunUntil([&] { return UIModule::GetUI<PuddlesUI>() && game.IsReady(); }));
    EXPECT_EQ(UIModule::GetUI("MainFunUI"), nullptr) << "the screen of the path must close when another mode opens";
    EXPECT_EQ(UtilityHelper::LevelScreen(), UIModule::GetUI<PuddlesUI>());

    const std::vector<Tube> start = game.Board().Tubes();
    // The second round shows that a restart also works after a restart.
    for (int time = 1; time <= 2; ++time) {
        // The move fits both rounds, because each one begins with the same tubes.
        game.Pour(*FirstUsefulMove(start));
        ASSERT_TRUE(game.Rest());
        // If the pour changed nothing, the wait for the first tubes below would succeed without a
        // restart.
        ASSERT_NE(game.Board().Tubes(), start);
        ASSERT_TRUE(game.TapUntil("btnRestart", [&] { return game.Board().Tubes() == start; })) << "time " << time;
        ASSERT_TRUE(game.driver.RunUntil([&] { return game.IsReady(); }));
    }
    ASSERT_TRUE(game.Win());
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("GameSettleUI"); }, 20));
    levels.ExitModel(LevelExit::Home);
    EXPECT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("HomeMenuUI/btnStart"); }, 20));
}

}  // namespace
}  // namespace watersort
