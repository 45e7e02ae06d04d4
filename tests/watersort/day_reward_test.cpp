/*
 * Tests the two forms of the daily reward, the wheel and the cards, mostly by taps on the screen.
 * Time passes through Clock::Advance(), and the screen must then run for the game to notice it. A
 * listener on ItemChanges collects the prizes, so their number shows whether a free turn, a video
 * or a second tap paid out. One test leaves the screen out and calculates the movement of the
 * wheel.
 */
#include "tests/watersort/visits.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/day_reward/wheel_config_tool.h"
#include "watersort/extras/day_reward/wheel_spin.h"
#include "watersort/player/items/item_changes.h"

namespace watersort {
namespace {

using DayReward = Visits;

TEST_F(DayReward, TheWheelPaysOnceADayAndOnceForEachVideo) {
    Begin(5);
    EXPECT_FALSE(Screen().IsShown("WheelRewardUI")) << "the wheel must not open on the first day";
    CloseAllButHome();
    Clock::Advance(day);
    Screen().Run(3);
    ASSERT_TRUE(Screen().IsShown("WheelRewardUI/btnStart"))
        << "the wheel must open on the next day, although home stayed open";
    EXPECT_FALSE(Screen().IsShown("WheelRewardUI/btnClose"))
        << "the player must not be able to close the wheel before the free spin";
    std::vector<ItemChange> won;
    ItemChanges::Instance().onChange.Add({this, [&](const ItemChange& change) { won.push_back(change); }});
    Screen().Tap("WheelRewardUI/btnStart");
    // A second tap on the running wheel must not start another spin. No time is run between the
    // taps and the count, so the prize has to be there before the animation ends.
    Screen().Tap("WheelRewardUI/btnStart");
    EXPECT_EQ(won.size(), 1u) << "the prize must be paid once, before the wheel stops";
    Reopen(day);
    EXPECT_FALSE(Screen().IsShown("WheelRewardUI"));

    Press("btnWheelR");
    // Plays as many videos as the settings allow in a day. After the last one, the grey button
    // must have replaced the one that offers a video.
    for (int spin = 0; spin < Setting().wheelVideoCount; ++spin) {
        Press("WheelRewardUI/btnStarAD");
        Press("HostVideo/btnCollect");
        Press("WheelRewardUI/imgWeelContent");
        Press("GetTaskRewardUI/GetButton");
        Screen().Run(2);
        EXPECT_EQ(Screen().TextOf("HomeMenuUI/texCoinNum"), std::to_string(Coins()))
            << "home must show the new number of coins";
    }
    EXPECT_TRUE(Screen().IsShown("WheelRewardUI/btnStarADGray"));
    Press("WheelRewardUI/btnClose");
    EXPECT_TRUE(Screen().IsShown("btnWheelR"));
    // wheelShowT is in minutes. When they are over, the button for the wheel leaves the home
    // screen.
    Clock::Advance(double(Setting().wheelShowT) * minute);
    Screen().Run(2);
    EXPECT_FALSE(Screen().IsShown("btnWheelR"));
}

TEST_F(DayReward, TheWheelTurnsAsConfigured) {
    Begin(5);
    // Measured before the settings are touched, for the comparison at the end.
    const float usual = WheelSpin(0, 90).Seconds();
    WheelConfigTool& tool = WheelConfigTool::Instance();
    tool.isUseConfig = true;
    // One phase turns the wheel by 360 degrees in 2 seconds, and then it runs at 360 degrees a
    // second for 3 seconds. So it stands at 360 after 2 seconds and at 360 + 1080 = 1440 after 5.
    tool.wheelAddSpeValue = {{.t = 2, .rotValue = 360}};
    tool.wheelTempSped = 360;
    tool.wheelTempSpedT = 3;
    const WheelSpin spin(0, 90);
    EXPECT_FLOAT_EQ(spin.AngleAt(2), 360);
    EXPECT_FLOAT_EQ(spin.AngleAt(5), 360 + 3 * 360);
    // Slowing down evenly from 360 degrees a second to rest, the wheel needs 2 * 450 / 360 = 2.5
    // seconds for the last 450 degrees. That makes 7.5 seconds in all.
    EXPECT_FLOAT_EQ(spin.Seconds(), 2 + 3 + 2 * 450 / 360.f) << "the last phase must take a turn and a quarter";
    tool.wheelAddSpeValue.clear();
    // At speed 0 the same formula would divide by zero. The wheel stands still for the 3 seconds
    // of the middle phase and must then cover the 450 degrees within 3 more.
    tool.wheelTempSped = 0;
    EXPECT_FLOAT_EQ(WheelSpin(0, 90).AngleAt(3 + 3), 450)
        << "the wheel must reach its goal also when it starts at rest";
    // The tool is shared, so its configuration is switched off again. The values that remain in it
    // must then have no effect.
    tool.isUseConfig = false;
    EXPECT_FLOAT_EQ(WheelSpin(0, 90).Seconds(), usual);
}

TEST_F(DayReward, OneCardADayIsFree) {
    Begin(5);
    // Chooses the cards instead of the wheel for this test.
    ProcessControl::Instance().curDyProcessConfig.evdayRewardModel = EvdayRewardModel::EvDayCardReward;
    Clock::Advance(day);
    Visit();
    ASSERT_TRUE(ComesUp("EvDayRewardUI"));
    Screen().Run(2);
    std::vector<ItemChange> won;
    ItemChanges::Instance().onChange.Add({this, [&](const ItemChange& change) { won.push_back(change); }});
    Screen().TapAt(.24, .72);
    // The tap on a second card must pay nothing; that takes a video, which follows below.
    Screen().TapAt(.5, .72);
    Screen().Run(1);
    EXPECT_EQ(won.size(), 1u);
    Press("EvDayRewardUI/btnAddGiftAD");
    Press("HostVideo/btnCollect");
    Screen().TapAt(.5, .72);
    EXPECT_EQ(won.size(), 2u);
    Screen().Run(1);
    EXPECT_TRUE(Screen().IsShown("EvDayRewardUI/btnGetGift"));
    Screen().Run(Setting().autoGetSec + 2);
    EXPECT_FALSE(Screen().IsShown("EvDayRewardUI"));
    Visit();
    EXPECT_FALSE(Screen().IsShown("EvDayRewardUI"));

    // Cards that lie on the table at midnight are not dealt again: nobody could turn over or close the second ones.
    Clock::Advance(day);
    Visit();
    ASSERT_TRUE(ComesUp("EvDayRewardUI"));
    Clock::Advance(day);
    Screen().Run(2);
    Screen().TapAt(.24, .72);
    Screen().Run(1);
    // The list is never cleared: the free card, the card for the video and this one make three.
    EXPECT_EQ(won.size(), 3u);
    Screen().Tap("EvDayRewardUI/texNoAdd");
    Screen().Run(Setting().autoGetSec + 4);
    EXPECT_FALSE(Screen().IsShown("EvDayRewardUI"));

    // The next day's cards wait because another page is open, and then the clock is set back.
    Screen().Tap("btnSkin");
    Clock::Advance(day);
    Screen().Run(2);
    ASSERT_TRUE(HomePopUps::Instance().IsWaiting());
    // The cards that wait belong to a day that has not come yet by the new clock, so they must be
    // dropped and not shown on the way home.
    Clock::Advance(-day);
    Screen().Tap("btnHome");
    Screen().Run(3);
    EXPECT_FALSE(Screen().IsShown("EvDayRewardUI"));
    EXPECT_FALSE(HomePopUps::Instance().IsShowing());
}

}  // namespace
}  // namespace watersort
