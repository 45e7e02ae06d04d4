/*
 * Takes a yearly festival through its levels, daily gifts, skins, its end and its return a year
 * later. Days pass by Clock::Advance, and the dates in the tests are counted from 1 January, where
 * Begin puts the clock. The test of the last pour plays a festival level on its own; the others go
 * through home and the festival screen, and compare coins and records before and after each step.
 */
#include "engine/platform/files.h"
#include "tests/watersort/side_modes.h"
#include "tests/watersort/visits.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/festivals/festival.h"
#include "watersort/extras/festivals/festival_data.h"
#include "watersort/player/items/prop_data.h"
#include "watersort/player/skins/new_skin_ui_control.h"

#include <SDL_keycode.h>

namespace watersort {
namespace {

using Festivals = Visits;
using FestivalLevels = SideModes;

TEST_F(FestivalLevels, AFestivalLevelIsLostWithItsLastPour) {
    Start(2);
    Festival::NewYear().Play(true);
    ASSERT_TRUE(IsIn("btnExit"));
    LevelControl& levels = LevelControl::Instance();
    // This is a copy, because the pour changes the board and the restart must bring back exactly
    // these tubes.
    const std::vector<Tube> board = game->Board().Tubes();
    // With one step left, a single useful pour loses the level, so the test needn't play out the
    // whole budget.
    levels.curStep = 1;
    game->driver.RunFrames(2);
    EXPECT_EQ(game->driver.TextOf("texDownStep"), levels.GetStepTexShow());
    game->Pour(*FirstUsefulMove(board));
    ASSERT_TRUE(Shows("GameFailUI/btnRestart"));
    const std::string events = Files::Read(folder / "events.log").value_or("");
    // The inner search gives the place where the outer one begins, so the name must follow
    // activity_fail. If activity_fail is missing, the outer search begins at npos and finds
    // nothing, which fails the check too.
    EXPECT_NE(events.find(Setting().NewYearActivityName, events.find("activity_fail")), std::string::npos) << events;
    ASSERT_TRUE(game->TapUntil("GameFailUI/btnRestart",
                               [&] { return !game->driver.IsShown("GameFailUI") && game->IsReady(); }));
    EXPECT_EQ(levels.CurLevelModelType, LevelModelType::NewYearLevel);
    EXPECT_EQ(game->Board().Tubes(), board);
    EXPECT_EQ(levels.curStep, levels.curLevelConfig.StepBudget());
}

TEST_F(Festivals, AFestivalGivesOneGiftADayAndASkinForEachLevel) {
    Begin(22);
    Clock::Advance(360 * day);  // 27 December
    WinLevel();
    ASSERT_TRUE(ComesUp("NewYearNoticeUI"));
    Press("NewYearNoticeUI/btnGood");
    Clock::Advance(2 * day);
    Visit();
    // The notice was answered two days ago, so another visit during the same festival must not
    // repeat it.
    EXPECT_FALSE(Screen().IsShown("NewYearNoticeUI"));
    CloseAllButHome();

    UIModule::Open("NewYearActivityUI");
    Screen().Run(1);
    const int coins = Coins();
    Press("NewYearActivityUI/btnGet");
    EXPECT_EQ(Coins(), coins + 100);
    EXPECT_FALSE(Screen().IsShown("NewYearActivityUI/btnGet")) << "the next reward must be available only tomorrow";
    // This call goes past the hidden button. The count must stay at 1, so the limit of one gift a
    // day can't rest on the button alone.
    Festival::NewYear().GetCurLoadReward(false);
    EXPECT_EQ(Festival::NewYear().LoadGetRewardNum(), 1);
    Clock::Advance(day);
    Screen().Run(2);
    EXPECT_TRUE(Screen().IsShown("NewYearActivityUI/btnGet")) << "the open screen must offer the reward of the new day";

    Press("NewYearActivityUI/btnChallengCup");
    ASSERT_TRUE(Screen().RunUntil([&] { return game->IsReady(); }));
    // The added tube gives the check of useAddCupLevels at the end of this test something to
    // clear.
    MainFunUICtrl::Instance().addCupItemControl.AddOneCup(false);
    ASSERT_TRUE(game->Win());
    Screen().Press(SDLK_ESCAPE);
    Screen().Run(.3);
    EXPECT_FALSE(Screen().IsShown("HostExitDialog"))
        << "the back key must do nothing while the prize is about to be shown";
    ASSERT_TRUE(Screen().RunUntil([&] { return Screen().IsShown("NewYearLvGameSucUI/btnGet"); }));
    EXPECT_EQ(Festival::NewYear().KeptBoard()->level, 0)
        << "the won board must not be kept, or the next start would win it again";
    Press("NewYearLvGameSucUI/btnGet");
    EXPECT_TRUE(NewSkinUIControl::KindOf(SkinType::cupSkin)->CheckIsUnlock(211));
    ASSERT_TRUE(ComesUp("NewYearActivityUI/btnAlreadyGetCup")) << "the player must return to the festival screen";
    // 27 December plus 2, 1 and 20 days is 19 January, when the festival is over.
    Clock::Advance(20 * day);
    EXPECT_EQ(Festival::NewYear().CurPhase(), Festival::Phase::Away);
    EXPECT_FALSE(Festival::NewYear().CheckIsCanGetLoadReward());

    // The win outlasts the festival itself. Wins, added tubes and the count of gifts must go
    // together once the saved start lies in another year and the game is opened again.
    EXPECT_TRUE(Festival::NewYear().IsWon(true));
    DataManagerPool::Of<NewYearLevelManager>().data.startDate[0] -= 1;  // as if it had been last year's festival
    Reopen();
    EXPECT_FALSE(Festival::NewYear().IsWon(true));
    EXPECT_TRUE(DataManagerPool::Of<AddCupManager>().data.useAddCupLevels.empty())
        << "the levels of a new year must start without added tubes";
    EXPECT_EQ(Festival::NewYear().LoadGetRewardNum(), 0);
}

TEST_F(Festivals, EventsThatBeginAtMidnightAreAnnouncedWhileHomeIsOpen) {
    Begin(80);
    // Visits home on the evening before and closes what greets the player there. The screen asked
    // for can then only come from the change of day, while home is already open.
    const auto opensOvernight = [this](int days, std::string_view screen) {
        Clock::Advance(days * day);
        Visit();
        CloseAllButHome();
        Clock::Advance(day);
        return OpensAtHome(screen);
    };
    // 67 + 1 days after 1 January is 10 March in a year of 365 days: 31 + 28 days reach 1 March,
    // and 9 more follow.
    EXPECT_TRUE(opensOvernight(67, "OnlineLevelUI")) << "the season must be announced on 10 March";
    // The clock goes on from 10 March, so 290 + 1 days lead to day 359 after 1 January.
    EXPECT_TRUE(opensOvernight(290, "NewYearNoticeUI")) << "the festival must be announced on 26 December";
}

TEST_F(Festivals, AVideoThatOutlastsTheFestivalIsPaid) {
    Begin(22);
    // 365 days lead to the next 1 January and 9 more to 10 January.
    Clock::Advance(374 * day);  // to its last day
    Visit();
    CloseAllButHome();
    UIModule::Open("NewYearActivityUI");
    Screen().Run(1);
    Press("NewYearActivityUI/btnGetDouAD");
    Clock::Advance(day);
    ASSERT_EQ(Festival::NewYear().CurPhase(), Festival::Phase::Away);
    // The coins are counted after the festival has ended, so the difference is what the video
    // pays: twice the daily gift of 100.
    const int coins = Coins();
    Press("HostVideo/btnCollect");
    EXPECT_EQ(Coins(), coins + 2 * 100);
}

}  // namespace
}  // namespace watersort
