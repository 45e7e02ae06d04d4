/*
 * Plays level events through their screens: which invitation comes up at a level, how it is
 * accepted, and when the end is announced. The first two tests run the same steps for each row of
 * a table: Begin opens a game, the feature switches are set, Visit leads home, and game.reset()
 * ends that game before the next row. The last test passes over the invitations and starts two
 * events directly.
 */
#include "tests/watersort/visits.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/extras/hunts/treasure_level_ctrl.h"
#include "watersort/extras/races/race_level_ctrl.h"
#include "watersort/player/events/activity_level_factory.h"

#include <SDL_keycode.h>

namespace watersort {
namespace {

/// Rules for all events on the path.
using Events = Visits;

TEST_F(Events, TheEndOfAnEventIsAnnouncedAtHomeImmediately) {
    struct Case {
        int level;
        bool isOpenNTreasure, isOpenChampionship;
        std::string_view start, end;
    };
    // At level 38 isOpenNTreasure alone decides which hunt is offered: NTreasureBoxFindUI if it is
    // on, TreasureTipUI if it is off. Both hunts end with the same button of TreasureTipUI.
    constexpr Case cases[] = {{33, true, true, "RaceStartUI/btnStart", "RaceCompleFailUI/btnOK"},
                              {38, true, false, "NTreasureBoxFindUI/btnFindKey", "TreasureTipUI/btnLoseKey"},
                              {38, false, false, "TreasureTipUI/btnFindKey", "TreasureTipUI/btnLoseKey"}};
    for (const Case& each : cases) {
        Begin(each.level);
        ProcessControl::Instance().curProcessData.isOpenNTreasure = each.isOpenNTreasure;
        ProcessControl::Instance().curProcessData.isOpenChampionship = each.isOpenChampionship;
        Visit();
        ASSERT_TRUE(ComesUp(each.start));
        Press(each.start);
        Clock::Advance(3 * day);
        // No second Visit follows the jump of three days, so the end has to come up without one.
        Screen().Run(2.5);
        EXPECT_TRUE(OpensAtHome(each.end)) << each.start;
        game.reset();
    }
}

TEST_F(Events, TheBackKeyAcceptsAnInvitation) {
    struct Case {
        int level;
        bool isOpenNTreasure;
        std::string_view invitation;
        ActivityLevelType event;
    };
    constexpr Case cases[] = {{32, true, "RaceStartUI", ActivityLevelType::RaceLevel},
                              {38, true, "NTreasureBoxFindUI", ActivityLevelType::NTreasureBoxLevel},
                              {38, false, "TreasureTipUI", ActivityLevelType::TreasureBoxLevel}};
    for (const Case& each : cases) {
        Begin(each.level);
        ProcessControl::Instance().curProcessData.isOpenNTreasure = each.isOpenNTreasure;
        ProcessControl::Instance().curProcessData.isOpenChampionship = false;
        Visit();
        ASSERT_TRUE(ComesUp(each.invitation));
        Screen().Run(1);
        Screen().Press(SDLK_ESCAPE);
        Screen().Run(1);
        // The invitation must use up the key. If the key went further, the question whether to
        // leave the game would open.
        EXPECT_FALSE(Screen().IsShown("HostExitDialog")) << each.invitation;
        EXPECT_FALSE(Screen().IsShown(each.invitation));
        // A closed invitation isn't enough: the event must run, as if its start button had been
        // pressed.
        EXPECT_TRUE(ActivityLevelFactory::Instance().Event(each.event)->IsInActivity()) << each.invitation;
        game.reset();
    }
}

/// Both events begin at the player's current level, although events usually avoid levels with messages of others.
TEST_F(Events, EventsThatBeginAtTheSameLevelAreNotWonByReturningHome) {
    Begin(53);
    CloseAllButHome();  // the hunt for boxes is announced at this level
    ProcessControl::Instance().curProcessData.isOpenNTreasure = false;
    TreasureLevelCtrl& hunt = *TreasureLevelCtrl::Current();
    Contest& race = *Contest::Current();
    // Both records get the numbers 53 and 57, so both events begin at the level that Begin opened.
    DataManagerPool::Of<TreasureLevelManager>().data = {{{53, 57}}};
    DataManagerPool::Of<RaceLevelManager>().data = {{53, 57}};
    race.UpdateRaceInfo();
    race.StartActivity();
    hunt.ResetLevel();
    hunt.InitStartTreasureLevel();
    Visit();
    EXPECT_TRUE(race.IsInActivity());
    EXPECT_TRUE(hunt.IsInActivity());
    // No level was won between the start and the visit, so no key may have been counted.
    EXPECT_EQ(DataManagerPool::Of<TreasureLevelManager>().data.keyNum, 0);
}

}  // namespace
}  // namespace watersort
