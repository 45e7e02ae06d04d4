/*
 * Plays treasure hunts through the game's own screens and compares keys, remaining time and level
 * indices with the tables. A test begins at a chosen level, wins until the offer comes up, accepts
 * it with its button and then follows the hunt to its end. Days and hours pass by moving the clock
 * or by a slow win. The hunt's state is read from the shared controllers, so it has to be read
 * after the screens have run.
 */
#include "common/widgets/activie_ctrl.h"
#include "framework/messages/msg_dispatcher.h"
#include "tests/watersort/visits.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/extras/hunts/n_treasure_level_ctrl.h"
#include "watersort/extras/hunts/treasure_level_ctrl.h"
#include "watersort/player/events/activity_level_factory.h"

#include <gmock/gmock.h>

namespace watersort {
namespace {

using testing::ElementsAre;
using Hunts = Visits;

TEST_F(Hunts, EveryLevelOfAHuntBringsAKeyAndEachBoxIsPaidOnce) {
    Begin(37);
    WinLevel();
    ASSERT_TRUE(ComesUp("NTreasureBoxFindUI"));
    Press("NTreasureBoxFindUI/btnFindKey");
    const NTreasureLevelCtrl& hunt = *NTreasureLevelCtrl::Current();
    std::vector<int> levelsToBox;
    // The step expression sets levels back to 0, so each entry of levelsToBox holds the wins
    // needed for that box alone. The limit inside the loop makes a hunt that stops giving keys
    // fail instead of running forever.
    for (int box = 0, levels = 0; box < 3; ++box, levels = 0) {
        while (!hunt.IsCanOpenBox()) {
            WinLevel();
            ASSERT_LT(++levels, 6);
        }
        levelsToBox.push_back(levels);
        CloseAllButHome();
        UIModule::Open("OpenNTreasurePopUI");
        Screen().Run(1);
        Press("OpenNTreasurePopUI/btnOpen");
        // Read after the box is opened but before the gift is tapped. The payment therefore falls
        // between this line and the comparison below, and the second tap on the gift must not take
        // the keys again.
        const int keys = hunt.HaveKeyNum();
        Screen().RunUntil([&] { return Screen().IsShown("GiftGetUI/btnOpen"); });
        Screen().Tap("GiftGetUI/btnOpen");
        Screen().Tap("GiftGetUI/btnOpen");
        EXPECT_EQ(hunt.HaveKeyNum(), keys - Setting().treasureRewardKey[size_t(box)]);
        Press("GiftGetUI/btnGet");
        EXPECT_TRUE(Screen().IsShown("OpenNTreasurePopUI")) << "the screen with the other boxes must stay open";
    }
    EXPECT_THAT(levelsToBox, ElementsAre(2, 3, 4));
    EXPECT_EQ(Screen().TextOf("OpenNTreasurePopUI/texOperaBtn"), "OK");
    Press("OpenNTreasurePopUI/btnOpen");

    Visit();
    WinLevels(9);
    EXPECT_EQ(hunt.CurTimeCount(), 0) << "there must be only one hunt a day";
    Clock::Advance(day);
    WinLevels(Setting().NTreasureShowCon);
    // A won hunt shortens the next one by treasureSucSubT; the test of a lost hunt checks the
    // opposite case.
    EXPECT_EQ(hunt.CurTimeCount(), Setting().treasureInitT - Setting().treasureSucSubT);
}

TEST_F(Hunts, AfterALostHuntTheNextOneLastsLonger) {
    Begin(42);
    ASSERT_TRUE(ComesUp("NTreasureBoxFindUI"));
    Press("NTreasureBoxFindUI/btnFindKey");
    // The start value of -1 can't be mistaken for a time, so a 0 proves that the message came and
    // that the hunt had run out by then.
    int told = -1;
    MsgDispatcher::AddEventListener(RefreshBoxTimeShow,
                                    {this, [&](const Args*) { told = Hunt::Current()->CurTimeCount(); }});
    WinLevel(3 * day);
    EXPECT_EQ(told, 0);
    Reopen();
    ASSERT_TRUE(ComesUp("TreasureTipUI/btnLoseKey"));
    Press("TreasureTipUI/btnLoseKey");
    Clock::Advance(day);
    WinLevels(Setting().NTreasureShowCon);
    EXPECT_EQ(NTreasureLevelCtrl::Current()->CurTimeCount(), 0) << "a gift and a race must come before the hunt";
    WinLevels(2);
    EXPECT_EQ(NTreasureLevelCtrl::Current()->CurTimeCount(), Setting().treasureInitT + Setting().treasureFailAddT);
}

TEST_F(Hunts, ABoxOpensWithAKeyFurtherUpThePath) {
    Begin(37);
    // With this switch off, the win brings up TreasureTipUI instead of NTreasureBoxFindUI.
    ProcessControl::Instance().curProcessData.isOpenNTreasure = false;
    WinLevel();
    ASSERT_TRUE(ComesUp("TreasureTipUI/btnFindKey"));
    Press("TreasureTipUI/btnFindKey");
    const ActivityLevelCtrl& hunt = *ActivityLevelFactory::Instance().Event(ActivityLevelType::TreasureBoxLevel);
    // Looks the item up again at each call and gives null while the path has no item for the goal,
    // so the conditions below test key() first.
    const auto key = [&] {
        const HomeLevelItem* goal = Home().path.ItemOf(hunt.EndLevelIndex());
        return goal ? goal->Get("Img_Key") : nullptr;
    };
    // Seeing the key inactive first and active afterwards proves that it appears during the
    // animation and wasn't there from the start.
    EXPECT_TRUE(Screen().RunUntil([&] { return key() && !key()->Get<ActivieCtrlMono>()->IsActive(); }, 2));
    EXPECT_TRUE(Screen().RunUntil([&] { return key() && key()->Get<ActivieCtrlMono>()->IsActive(); }, 2))
        << "the key must fly to its level";
    Screen().Run(3);
    Press("HomeMenuUI/btnTreasureBox");
    EXPECT_TRUE(Screen().RunUntil([&] { return key() && key()->transform.Angle() != 0; }, 2))
        << "the key must wiggle when the button is pressed";
    Screen().Run(2);
    EXPECT_EQ(Home().path.ItemOf(hunt.EndLevelIndex())->Get<Text>("txt_LevelTime")->Words(),
              GetMinSecStr(Hunt::Current()->CurTimeCount(), false));
    WinLevel(2 * hour);
    ASSERT_TRUE(ComesUp("TreasureTipUI/btnLoseKey"));
    Press("TreasureTipUI/btnLoseKey");
    ASSERT_GT(hunt.EndLevelIndex(), Level());
    // The test began at 37 and won one level before accepting, hence 38.
    EXPECT_EQ(hunt.StartLevelIndex(), 38) << "the hunt must keep its start and only move the key";
    while (Level() <= hunt.EndLevelIndex() && hunt.IsInActivity()) WinLevel();
    Reopen();
    ProcessControl::Instance().curProcessData.isOpenNTreasure = false;
    Visit();
    ASSERT_TRUE(ComesUp("TreasureTipUI/btnOpenKey"));
    Press("TreasureTipUI/btnOpenKey");
    Press("GiftGetUI/btnOpen");
    Press("GiftGetUI/btnGet");
    EXPECT_EQ(DataManagerPool::Of<TreasureLevelManager>().data.keyNum, 0);
}

TEST_F(Hunts, NoHuntIsOfferedBeforeItsLevel) {
    Begin(12);
    DataManagerPool::Of<NTreasureLevelManager>().data.curInitTimeCount = 600;  // older saves contain a first hunt
    DataManagerPool::Of<NTreasureLevelManager>().data.curTimeCount = 600;
    EXPECT_FALSE(ComesUp("NTreasureBoxFindUI"));
}

}  // namespace
}  // namespace watersort
