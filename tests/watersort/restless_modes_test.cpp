/*
 * Plays each side mode for a while with semi-random input and fails if the screen stays covered,
 * an exception is logged or the mode is never reached. FindNoLock sets up the game and alternates
 * DoSomething with short runs of frames. DoSomething picks one action from what is on screen,
 * using Buttons for what can be pressed and PromisingPour for the board.
 */
#include "engine/core/clock.h"
#include "engine/core/random.h"
#include "engine/scene/world.h"
#include "engine/ui/button.h"
#include "engine/ui/pointer.h"
#include "tests/watersort/promising_pour.h"
#include "tests/watersort/side_boards.h"

namespace watersort {
namespace {

// One test parameter: the mode to play and the button to look for on the way.
struct Door {
    LevelModelType mode;
    std::string_view button;  ///< that leads there, from home or from a level of the path
};

/// Somebody who likes one way to play best, and presses whatever there is.
class RestlessModes : public SideBoards, public testing::WithParamInterface<Door> {
protected:
    void DoSomething() {
        Driver& driver = game->driver;
        const std::vector<Object*> buttons = Buttons();
        const auto canPress = [&](std::string_view name) {
            return std::ranges::any_of(buttons, [&](const Object* each) { return each->name == name; });
        };
        // The first condition that holds wins, so staying in the mode and getting back to it come
        // before play. With a pour at hand, three of four turns pour, and the last quarter is
        // split evenly between a random button and a random point. Reordering the conditions also
        // changes which random numbers are drawn, and with them the whole run.
        const std::optional<Move> move = FirstUsefulMove(game->Board().Tubes());
        if (driver.IsShown("SettingUI/btnHome"))
            driver.Tap("SettingUI/btnContinue");  // he stays in this game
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

    static bool IsPlaying() { return LevelControl::Instance().CurLevelModelType == GetParam().mode; }

    /// Those that can be hit.
    static std::vector<Object*> Buttons() {
        // Buttons under a cover are left out, so an empty list means that no button can be
        // pressed.
        std::vector<Object*> found;
        for (const Object* top : World::Instance().TopObjects())
            for (const Button* button : top->GetAll<Button>(Hidden::Skipped))
                if (PointerEvents::Instance().Reaches(button->object)) found.push_back(&button->object);
        return found;
    }

    // The fixed seed makes a failing run repeatable.
    Random chance{11};
};

TEST_P(RestlessModes, FindNoLock) {
    // Times are counted in frames: the run lasts 180 * 60 = 10800 of them, and a cover may stay
    // for fewer than 1200.
    constexpr int second = 60, longest = 20 * second;
    Start(2);
    Scenes::Register("GameFrameLoad", [] { Scenes::Load("MineGameMain"); });     // the way to other games leads back
    Clock::Set(Clock::FromLocal({.tm_mday = 12, .tm_mon = 5, .tm_year = 126}));  // a season runs
    GoHome(110);
    game->driver.Resize(180, 320);  // nobody looks
    int played = 0, still = 0;
    for (int time = 0; time < 180 * second;) {
        DoSomething();
        const int frames = chance.Int(1, 20);
        game->driver.RunFrames(frames);
        time += frames;
        played += IsPlaying() ? frames : 0;
        const bool isCovered = game->driver.IsShown("imgFullMask") && Buttons().empty();
        // One look without the cover starts the count again, so only an unbroken wait adds up.
        still = isCovered ? still + frames : 0;
        ASSERT_LT(still, longest) << "the cover stays, at frame " << time;
    }
    EXPECT_EQ(game->driver.log.Count("", Severity::Exception), 0);
    // Without any frame in the mode, the run would have tested nothing.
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
// The mode's name becomes part of the test's name, so it must be unique and made of letters,
// digits or underscores.
INSTANTIATE_TEST_SUITE_P(All, RestlessModes, testing::ValuesIn(doors),
                         [](const auto& test) { return std::string(ToName(test.param.mode)); });

}  // namespace
}  // namespace watersort
