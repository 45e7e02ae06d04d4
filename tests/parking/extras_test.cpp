/*
 * Checks the rules of the parking game as plain calculations first, then plays the whole game
 * through its screen. The later tests make a Game, put the global managers for player, levels,
 * skins and settings into a starting state, and then tap, drag and wait through game.driver.
 * Results are read back from those managers, from objects on the screen and from events.log in the
 * data folder. Windows and levels need several frames to appear, so a step that depends on one has
 * to wait with TapWhenShown or RunUntil. Tests of a sudden end copy the player's files while a
 * game runs and start a second Game from the copy.
 */
#include "engine/core/clock.h"
#include "engine/core/random.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/canvas.h"
#include "engine/ui/input_block.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/settings/saved_variable.h"
#include "parking/base/reports/game_reports.h"
#include "parking/base/tables/constant_config.h"
#include "parking/base/tables/setting_config.h"
#include "parking/base/tips/tip_anima.h"
#include "parking/extras/challenges/challenge_mode.h"
#include "parking/extras/mall/skin_shower.h"
#include "parking/extras/sign_in/sign_in_ui.h"
#include "parking/global_event_type.h"
#include "parking/level/play/level_control.h"
#include "parking/level/play/level_end_ads.h"
#include "parking/level/play/level_pause.h"
#include "parking/level/play/next_level.h"
#include "parking/player/lessons/guide_data.h"
#include "parking/player/progress/challenge_unlocks.h"
#include "parking/player/record/saved_moment.h"
#include "parking/player/skins/skin_data.h"
#include "parking/player/skins/wardrobe.h"
#include "parking/player/strength/hearts.h"
#include "parking/player/tasks/day_tasks.h"
#include "parking/player/tasks/game_tasks.h"
#include "sdk/bridge/operations.h"
#include "sdk/host/desktop_host.h"
#include "tests/parking/game.h"

#include <SDL_keycode.h>

namespace parking {
namespace {

// ---- rules

TEST(Rules, AfterTheLastYardTheSecondHalfRepeats) {
    // Up to level 100 the layout is the level itself, except that level 0 gets layout 1. The later
    // rows fit 50 + level % 50: 101 gives 51, 149 gives 99 and 150 gives 50, so layout 100 doesn't
    // come back at 150.
    for (const auto& [level, layout] :
         {std::pair{0, 1}, {1, 1}, {100, 100}, {101, 51}, {149, 99}, {150, 50}, {151, 51}})
        EXPECT_EQ(LayoutOf(level, 100), layout) << level;
    // Half of a single layout is 0 in integer arithmetic, so this row makes sure that a tiny table
    // still leads to layout 1.
    EXPECT_EQ(LayoutOf(7, 1), 1);
}

// Hearts works on the two variables of its caller, so the test reads the results from count and
// nextAt and not from the object.
TEST(Rules, HeartsGrowBackOneByOne) {
    // A nextAt of 0 means that no heart is awaited. It goes with a full count of 5, and a count of
    // 0 without a time is filled up to 5 as well.
    struct Case {
        int count;
        double nextAt, now;
        int countLater;
        double nextLater;
    };
    // With nextAt 1500 and now 2150, 650 seconds have passed, which is one whole period: the count
    // goes from 2 to 3 and the next time is 1500 + 2 * 600 = 2700. At 1900 no whole period has
    // passed, so only the time moves, to 2100. At 9000 twelve periods would give 16 hearts, but
    // the count stops at 5 and the time is cleared.
    constexpr int period = 600;
    // Hearts for the time away are counted from when the next one was due.
    for (const Case& row : {Case{5, 0, 1000, 5, 0}, Case{0, 0, 1000, 5, 0}, Case{2, 1500, 1499, 2, 1500},
                            Case{2, 1500, 1900, 2, 2100}, Case{2, 1500, 2150, 3, 2700}, Case{4, 1500, 9000, 5, 0}}) {
        int count = row.count;
        double nextAt = row.nextAt;
        Hearts{count, nextAt}.Return(row.now, period);
        EXPECT_EQ(std::pair(count, nextAt), std::pair(row.countLater, row.nextLater)) << row.now;
    }
    // Follows one heart through use and growth. Using it at 1000 starts the wait, 1000 + 600 =
    // 1600, and a second use fails without pushing the count below 0. Growing at exactly 1600
    // already succeeds and moves the next time on by one period to 2200.
    int count = 1;
    double nextAt = 0;
    Hearts hearts{count, nextAt};
    EXPECT_TRUE(hearts.Use(1000, period));
    EXPECT_EQ(nextAt, 1600);
    EXPECT_FALSE(hearts.Use(1000, period));
    EXPECT_EQ(count, 0);
    EXPECT_EQ(hearts.Grow(1600, period), 1);
    EXPECT_EQ(nextAt, 2200);
}

TEST(Rules, AdsBetweenLevelsDependOnTheCountry) {
    constexpr int firstLevel = 8;
    // Asks one fresh rule about consecutive levels, the way a player would meet them. A new rule
    // for each call keeps whatever it has counted out of the next expectation.
    const auto shownAfter = [](CountryGroup group, int from, int to) {
        LevelEndAds rule;
        std::vector<int> levels;
        for (int level = from; level <= to; ++level)
            if (rule.IsDue(group, level, firstLevel)) levels.push_back(level);
        return levels;
    };
    using Levels = std::vector<int>;
    // The first group gets an ad after each level above firstLevel. The second gets one after
    // every third level at first, 8 + 3 = 11, then 14 and 17, and in the fifties after every
    // second one, 52 and 54.
    EXPECT_EQ(shownAfter(CountryGroup::Other, 7, 10), Levels({9, 10}));
    EXPECT_EQ(shownAfter(CountryGroup::BYMN, 7, 18), Levels({11, 14, 17}));
    EXPECT_EQ(shownAfter(CountryGroup::BYMN, 51, 55), Levels({52, 54}));
    LevelEndAds rule;
    // The video is reported right before the question, so the ad must be held back although level
    // 30 is far beyond firstLevel.
    rule.OnVideo(CountryGroup::AAY);
    EXPECT_FALSE(rule.IsDue(CountryGroup::AAY, 30, firstLevel));
}

TEST(Rules, SavedDatesCanBeRead) {
    using namespace std::chrono_literals;
    // The text has the month first and a 12-hour clock. Only the day is kept, and a time late in
    // the evening must not move it to the next one.
    EXPECT_EQ(ReadDay("12/31/2026 10:05:00 PM"), 2026y / 12 / 31);
    // Failing input gives an empty result instead of a corrected date: there is no month 13, and
    // February 30 has a valid form but isn't a day of the calendar.
    for (const char* text : {"", "yesterday", "13/1/2026", "2/30/2026 1:00:00 AM"}) EXPECT_FALSE(ReadDay(text)) << text;
}

// Saved times that lie a year ahead stand for a device whose clock was wrong and has been
// corrected. The waits computed from them have to stay bounded, or the player would wait a year
// for a gift, a heart or a task.
TEST(Rules, AClockThatWasAheadDoesNoHarm) {
    constexpr double year = 365 * 86'400;
    Game game;
    Levels().Jump(Setting().SignLevel);
    Player().data.SignDataStr = WriteMoment(LocalNow() + std::chrono::days(365));
    EXPECT_TRUE(SignIn::IsDue());
    // A heart has to be used first, because with all hearts present there is no refresh time that
    // could be moved.
    ASSERT_TRUE(Strength::Use());
    Player().data.challengeStrengthRefreshTimeTK += year;
    EXPECT_LE(Strength::SecondsToNext(), ValueOf(Constant::HeartSeconds));
    Tasks().FinishTask(Tasks().data.gameTasks[0].taskID, true);
    // The normal wait is measured before the time is moved, so the limit below doesn't depend on
    // the numbers in the task table.
    const int wait = Tasks().data.gameTasks[0].LeftTimer();
    Tasks().data.gameTasks[0].refreshTimer += year;
    EXPECT_LE(Tasks().data.gameTasks[0].LeftTimer(), 3 * wait);
    // This sets the clock itself back, unlike the steps above, which move saved times ahead. Task
    // 1 was not finished, so it has nothing to wait for.
    Clock::Set(Clock::WallTime() - 3'600'000);
    EXPECT_EQ(Tasks().data.gameTasks[1].LeftTimer(), 0)
        << "a task that is already offered must not wait because the clock was set back";
}

TEST(Rules, TasksOfTheDayPayOnce) {
    Game game;
    DayTaskDataManager& day = DataManagerPool::Of<DayTaskDataManager>();
    const DayTaskConfig& cars = *TableOf<DayTaskConfig>().Find(2);
    const int gold = Player().GetGold();
    // Starts two cars below the goal. The call with 1 still pays nothing, and the call with 5 goes
    // past the goal, pays the reward and leaves the count at the goal. Calling once more must not
    // pay again, which the gold at the end confirms.
    day.data.outCar = cars.condition - 2;
    EXPECT_EQ(day.SetOutCarNum(1), 0);
    EXPECT_EQ(day.SetOutCarNum(5), cars.reward);
    EXPECT_EQ(day.data.outCar, cars.condition);
    EXPECT_EQ(day.SetOutCarNum(5), 0);
    EXPECT_EQ(Player().GetGold(), gold + cars.reward);

    // Loads a save with three finished levels and the given day, and returns the count that
    // survives. The doubled braces are how fmt writes a single brace.
    const auto load = [&](DateTime saved) {
        day.UpdateDataCallBack(fmt::format(R"({{"finishLevel":3,"CurDayStr":"{}"}})", WriteMoment(saved)));
        return day.data.finishLevel;
    };
    EXPECT_EQ(load(LocalNow()), 3);
    EXPECT_EQ(load(LocalNow() - std::chrono::days(1)), 0) << "the count of another day must not be used";
}

TEST(OldSaves, KeepTheirGoldAndGetDefaultsForMissingFields) {
    // The value -1 stands for a setting that isn't there, so after the gold has been taken over
    // the variable must read -1 again.
    constexpr SavedVariable<int> oldMoney{"PYT_Money", -1};
    Game game;
    oldMoney.Set(77);
    // The save says 5 gold, but the old setting of 77 wins. The unknown field is ignored, and the
    // courtyard, which the save doesn't mention, falls back to skin 3000.
    Player().UpdateDataCallBack(R"({"gold":5,"SignInDay":3,"carSkin":1003,"soldLongAgo":true})");
    EXPECT_EQ(Player().GetGold(), 77);
    EXPECT_EQ(oldMoney.Get(), -1) << "the old setting must be taken over only once";
    EXPECT_EQ(Player().data.SignInDay, 3);
    EXPECT_EQ(Wardrobe::Worn(SkinType::Car), 1003);
    EXPECT_EQ(Wardrobe::Worn(SkinType::Courtyard), 3000);
    // By now the old setting is used up, so the gold of the save counts.
    Player().UpdateDataCallBack(R"({"gold":500})");
    EXPECT_EQ(Player().GetGold(), 500) << "gold of another device must be read from the save";
    // A level number below the first one is raised to 1 instead of being used to look up a yard.
    Levels().UpdateDataCallBack(R"({"currentid":-7})");
    EXPECT_EQ(CurrentLevel(), 1);
}

// ---- on the screen

/// Drives a car into a walker as soon as possible. Returns false if no walker can be hit.
bool HitSomebody(Game& game) {
    // Tries a swipe on a copy of the traffic, so the yard on the screen isn't changed. 120 steps
    // of 1/60 make two simulated seconds, and the events gathered on the way tell whether a walker
    // was hit.
    const auto hits = [](Swipe swipe) {
        Traffic attempt = *Game::Yard().Rules();
        attempt.Send(swipe);
        for (int frame = 0; frame < 120; ++frame) attempt.Step(1 / 60.f);
        for (const Traffic::Event& event : attempt.TakeEvents())
            if (event.what == Traffic::Happening::HitWalker) return true;
        return false;
    };
    // The condition does the work itself: it tries the swipes anew whenever it is asked, because
    // the walkers move on and a swipe that misses now may hit later.
    return game.driver.RunUntil(
        [&] {
            for (int car = 0; car < Game::Yard().Rules()->Cells().CarCount(); ++car)
                for (const int way : {-1, 1})
                    if (hits({car, way})) {
                        // The real swipe has to follow within the same call, while the yard is
                        // still in the state in which the trial succeeded.
                        Game::Yard().Send({car, way});
                        return true;
                    }
            return false;
        },
        60);
}

TEST(Play, AfterHittingAWalkerThePlayerCanTryAgain) {
    Game game;
    Files::Write(Files::DataFolder() + "/platform.json", R"({"ads": true})");
    // Lowers the level from which the interstitial is allowed, so that it is sure to come at level
    // 57.
    Setting().InterstLevel = 1;
    game.GoTo(57);
    ASSERT_TRUE(HitSomebody(game));
    ASSERT_TRUE(game.driver.RunUntil([] { return Game::Yard().HasEnded(); }));
    EXPECT_FALSE(game.driver.Tap("btn_city")) << "the player must not leave for the village before the result is shown";
    ASSERT_TRUE(game.TapWhenShown("HostInterstitial/btnClose"));
    // The loss is looked up in the log a second after the ad has been closed, and before the
    // player tries again.
    game.driver.Run(1);
    const std::string events = Files::Read(Files::DataFolder() + "/events.log").value_or("");
    EXPECT_NE(events.find(R"(game_fail {"mode_level":57)"), events.npos) << "the loss is not reported";
    ASSERT_TRUE(game.TapWhenShown("GameLevelFailUI/btn_tryAgain"));
    ASSERT_TRUE(game.driver.RunUntil([] { return Game::IsReady(); }));
    EXPECT_EQ(CurrentLevel(), 57);
    // All cars must be back, including the one that hit the walker.
    EXPECT_EQ(Game::Yard().CarsLeft(), Game::Yard().Rules()->Cells().CarCount());
}

TEST(Play, TimeContinuesWhicheverWindowClosesLast) {
    Game game;
    ASSERT_TRUE(game.TapWhenShown("btn_Setting"));
    // LevelPause holds the pause for as long as it exists. The optional lets the test end it at a
    // chosen moment, here after the settings have closed. The time scale must stay 0 until the
    // last holder is gone, in whatever order they go.
    std::optional<LevelPause> shop(std::in_place);  // as if the shop had opened above the settings
    ASSERT_TRUE(game.TapWhenShown("GameSettingUI/btn_cancel"));
    game.driver.Run(1);
    EXPECT_EQ(Application::Instance().timeScale, 0);
    shop.reset();
    EXPECT_EQ(Application::Instance().timeScale, 1);

    // Another level that begins while the window still closes isn't paused either.
    ASSERT_TRUE(CurrentChallenge().Start(1, false));
    game.driver.Run(2);
    ASSERT_TRUE(game.TapWhenShown("btn_pause"));
    ASSERT_TRUE(game.TapWhenShown("GamePauseUI/btn_continue"));
    // With a limit of .1 the button has to be there almost at once, so this tap comes while the
    // pause window is still on its way out.
    ASSERT_TRUE(game.TapWhenShown("btn_cancel", .1));
    game.driver.Run(2);
    EXPECT_FALSE(GameFrameEntry::IsPauseGame());
}

TEST(Play, ALevelRestartedBelowAWindowIsPaused) {
    Game game;
    ASSERT_TRUE(game.TapWhenShown("btn_challenge"));
    // The tap has only begun to open the menu when the level starts anew, so the new level has to
    // take over a pause that belongs to a window opened for the old one.
    LevelControl::Instance().StartAnew();  // before the menu has opened
    game.driver.Run(2);
    // The frame time serves as the proof: it must be exactly the same a second later while the
    // menu is open, and larger once the menu has been closed.
    const double time = Frame::Current().time;
    game.driver.Run(1);
    EXPECT_EQ(Frame::Current().time, time);
    ASSERT_TRUE(game.TapWhenShown("GameChallengeMenu_01UI/btn_close"));
    game.driver.Run(1);
    EXPECT_GT(Frame::Current().time, time);
}

// Both parts are needed: a challenge may already be the current mode while its yard doesn't accept
// swipes yet.
bool IsChallengePlayed() { return CurrentChallenge().IsPlayed() && Game::Yard().CanPlay(); }

TEST(Challenge, IsBoughtLostContinuedAndWon) {
    Game game;
    game.GoTo(15);
    // Adds gold for the price of the challenge. The balance is stored afterwards, so the later
    // checks need only the price and the reward from the table.
    Player().AddGold(60, "test");
    const int gold = Player().GetGold();
    const ChallengeLevelConfig& row = *TableOf<ChallengeLevelConfig>().Find(1);

    ASSERT_TRUE(game.TapWhenShown("btn_challenge"));
    ASSERT_TRUE(game.TapWhenShown("btn_buy"));
    EXPECT_EQ(Player().GetGold(), gold - row.unlock_coin);
    ASSERT_TRUE(game.TapWhenShown("objFirst/btn_challenge"));
    ASSERT_TRUE(game.driver.RunUntil(IsChallengePlayed));
    EXPECT_EQ(CurrentChallenge().Limits().steps, row.step_limit);

    // Uses up the last swipe.
    const std::vector<Swipe> way = Solve(Game::Yard().Rules()->Cells());
    // Leaves exactly one step: with a limit of 20 this adds -19. The drag below then uses it up
    // and the challenge is lost.
    CurrentChallenge().AddSteps(1 - row.step_limit);
    game.Drag(way[0]);
    ASSERT_TRUE(game.TapWhenShown("GameChallengeFailUI/btn_add_step"));
    game.WatchVideo();
    ASSERT_TRUE(game.driver.RunUntil(IsChallengePlayed));
    // No step was left, so the count after the video is just the three that it gives.
    EXPECT_EQ(CurrentChallenge().Limits().steps, 3);

    // Leaves enough steps for the whole solution, so that Win can't fail on the limit.
    CurrentChallenge().AddSteps(20);
    ASSERT_TRUE(game.Win());
    EXPECT_EQ(Player().GetGold(), gold - row.unlock_coin + row.reward_coin);
    EXPECT_TRUE(Challenges().Get(1).IsWon(false));
    // Waits three seconds for a state that must not occur, namely a visible button while input is
    // blocked. RunUntil returning false is the good result here.
    EXPECT_FALSE(game.driver.RunUntil([&] { return game.driver.IsShown("btnNext") && InputBlock::IsOn(); }, 3));
    ASSERT_TRUE(game.driver.Tap("btnNext"));
    ASSERT_TRUE(game.driver.RunUntil([] { return Game::IsReady(); }));
    EXPECT_TRUE(LevelControl::Instance().IsNormal());
}

TEST(Reports, ContainNotesProgressAndActivities) {
    Game game;
    GameReports::GameProgress(1, 40);
    GameReports::GameFail(1, "OutStep", "firstover");
    // Level 1 has already failed at this point. The search below takes the last progress entry and
    // expects 40 in it, so it would notice if this 50 had been written.
    GameReports::GameProgress(1, 50);
    GameReports::GameStart(2, "firststart");
    GameReports::Activity(events::activity_success, "gameTask", "5", {.before = 0, .now = 1});
    GameReports::Activity(events::activity_complete, "SignIn", "7", {}, "all");
    const std::string log = Files::Read(Files::DataFolder() + "/events.log").value_or("");
    const struct {
        const char *event, *property;
    } cases[] = {
        {"game_progress", R"("mode_level_progress":40)"},   {"game_fail", R"("activity_param":"firstover")"},
        {"game_start", R"("activity_param":"firststart")"}, {"activity_success", R"("activity_step_old":0)"},
        {"activity_success", R"("activity_step_new":1)"},   {"activity_complete", R"("activity_param2":"all")"}};
    for (const auto& [event, property] : cases) {
        // The space and brace after the name keep a longer event name with the same beginning from
        // matching. Searching from the end finds the latest entry, and the text is then cut at the
        // end of its line, so a property of another event can't satisfy the check.
        const size_t last = log.rfind(fmt::format("{} {{", event));
        ASSERT_NE(last, log.npos) << event;
        EXPECT_NE(log.substr(last, log.find('\n', last) - last).find(property), std::string::npos) << property;
    }
    EXPECT_EQ(log.find("login_nethttperror"), log.npos) << "a level that has ended must not report progress";
}

TEST(Challenge, IsReportedAsANewModeExceptForRetries) {
    // Counts how often the start of a mode stands in the log. Searching on from at + 1 leaves the
    // match just found behind, so the loop ends.
    const auto begun = [](std::string_view mode) {
        const std::string events = Files::Read(Files::DataFolder() + "/events.log").value_or("");
        const std::string start = fmt::format(R"(mode_start {{"mode_name":"{}")", mode);
        int count = 0;
        for (size_t at = events.find(start); at != std::string::npos; at = events.find(start, at + 1)) ++count;
        return count;
    };
    Game game;
    game.GoTo(15);
    Lessons().FinishAll();
    // The first round starts the challenge afresh and the second as a retry. One entry after both
    // rounds means that the retry wasn't reported.
    for (const bool isRetry : {false, true}) {
        ASSERT_TRUE(CurrentChallenge().Start(1, false, isRetry));
        ASSERT_TRUE(game.driver.RunUntil(IsChallengePlayed));
    }
    EXPECT_EQ(begun("ChallengeLevelMode"), 1);
    // Remembers the count before the trip to the village. Coming back must report the challenge
    // once more, but no ordinary level in between.
    const int levels = begun("LevelModel");
    ASSERT_TRUE(game.TapWhenShown("btn_pause"));
    ASSERT_TRUE(game.TapWhenShown("GamePauseUI/btn_city"));
    ASSERT_TRUE(game.TapWhenShown("MainUI/btnHome"));
    ASSERT_TRUE(game.driver.RunUntil(IsChallengePlayed));
    EXPECT_EQ(begun("ChallengeLevelMode"), 2);
    EXPECT_EQ(begun("LevelModel"), levels);
}

TEST(Challenge, HardModeHasATimeLimitAndCostsAHeartAfterASuddenEnd) {
    // The second folder receives the files as they are in the middle of a challenge, as if the
    // game had been killed there. Both are declared before the games, so they outlive them.
    const TemporaryFolder folder, killed;
    int gold = 0;
    {
        Game game(folder.path);
        game.GoTo(15);
        // Marks the first challenges as won, up to the number that opens the hard mode.
        for (int id = 1; id <= ChallengeUnlocks::forHard; ++id)
            Challenges().Save({.challengeID = id, .status = int(ChallengeStatus::ChallengeSuccess)});
        const ChallengeLevelConfig& row = *TableOf<ChallengeLevelConfig>().Find(1);
        Player().AddGold(row.unlock_coin_hard, "test");

        ASSERT_TRUE(game.TapWhenShown("btn_challenge"));
        ASSERT_TRUE(game.TapWhenShown("btn_hard"));
        ASSERT_TRUE(game.TapWhenShown("btn_buy"));
        ASSERT_TRUE(game.TapWhenShown("objFirst/btn_challenge"));
        ASSERT_TRUE(game.driver.RunUntil(IsChallengePlayed));
        const auto seconds = [] { return CurrentChallenge().Limits().seconds; };
        // Five seconds without a swipe must cost none of the limit.
        game.driver.Run(5);
        EXPECT_EQ(seconds(), row.hard_limit_time) << "the time must start with the first swipe";
        game.Drag(Solve(Game::Yard().Rules()->Cells())[0]);
        // Gold and files are taken at the same moment, after the purchase and the first swipe, so
        // the second game can be compared with this value.
        gold = Player().GetGold();
        game.CopyPlayerFiles(killed);

        // The time really has to run out, so the wait is five seconds longer than the limit.
        ASSERT_TRUE(game.TapWhenShown("GameChallengeFailUI/btn_add_time", row.hard_limit_time + 5));
        game.WatchVideo();
        ASSERT_TRUE(game.driver.RunUntil(IsChallengePlayed));
        EXPECT_EQ(seconds(), 15);
    }
    // The first game has ended with its block, and this one starts from the copy. It begins in an
    // ordinary level, keeps the paid gold and shows the interrupted challenge as lost, so that
    // trying it again costs a heart.
    Game game(killed.path);
    EXPECT_TRUE(LevelControl::Instance().IsNormal());
    EXPECT_EQ(Player().GetGold(), gold);
    ASSERT_TRUE(game.TapWhenShown("btn_challenge"));
    ASSERT_TRUE(game.TapWhenShown("btn_hard"));
    ASSERT_TRUE(game.TapWhenShown("btn_challenge_again_fail"));
    ASSERT_TRUE(game.driver.RunUntil(IsChallengePlayed));
    EXPECT_EQ(Strength::Count(), Hearts::most - 1);
    ASSERT_TRUE(game.Win());
    EXPECT_EQ(Player().GetGold(), gold + TableOf<ChallengeLevelConfig>().Find(1)->reward_coin_hard);
    EXPECT_GT(Challenges().Get(1).success_left_time_hard, 0);
}

/// Makes all courtyards available for a video. One is lent after the next level.
void EarnAllCourtyards() {
    // Skips the skins that are already owned, since setting their status would take them away from
    // the player.
    for (const SkinMallConfig& skin : TableOf<SkinMallConfig>())
        if (skin.Type() == SkinType::Courtyard && skin.Way() == SkinWay::Shares && !Skins().IsOwned(skin.skin_id))
            Skins().SetStatus(skin.skin_id, SkinStatus::ReadyForVideo);
    Player().data.tryOut_passLevelTimes = 1;
}

TEST(TryOut, AnEarnedCourtyardIsTakenForAVideoOrDeclined) {
    // Declared before the game and so destroyed after it, because the listener below writes to it
    // by reference.
    int offered = 0;
    Game game;
    MsgDispatcher::AddEventListener(
        GlobalEventType::GameCompleteUI_OnCloseNewEnvSkinWin,
        Delegate<void(const Args*)>(&Game::Yard(), [&](const Args* args) { offered = args->Get<int>(0); }));
    // Declining comes first, which leaves a give-up count of 1. The second round can then show
    // that taking a courtyard sets the count back to 0.
    for (const bool isTaken : {false, true}) {
        const int earned = Skins().Earning().value();
        // Brings the number of finished levels to what this courtyard demands, so that the next
        // win offers it.
        Levels().data.CumulativeFinish = TableOf<SkinMallConfig>().Find(earned)->skin_unlock_condition;
        ASSERT_TRUE(game.Win());
        ASSERT_TRUE(game.TapWhenShown(isTaken ? "btn_adGetSkin" : "btn_notGet"));
        if (isTaken) game.WatchVideo();
        ASSERT_TRUE(game.TapWhenShown("btn_continue"));
        ASSERT_TRUE(game.driver.RunUntil([] { return Game::IsReady(); }));
        EXPECT_EQ(offered, earned);
        EXPECT_EQ(Skins().StatusOf(earned), isTaken ? SkinStatus::Owned : SkinStatus::ReadyForVideo);
        EXPECT_EQ(Wardrobe::Worn(SkinType::Courtyard) == earned, isTaken);
        EXPECT_EQ(Player().data.tryOut_giveUpTimes, isTaken ? 0 : 1);
    }
}

TEST(TryOut, ASkippedLevelIsPassedBeforeAnythingIsOffered) {
    Game game;
    for (int time = 0; time < 2; ++time) game.GoTo(22);  // help is only offered to players who return to a level
    EarnAllCourtyards();
    ASSERT_TRUE(game.TapWhenShown("btn_skipLevel"));
    game.WatchVideo();
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("TryOutUI/btnCancel"); }));
    // Checked while the offer is still open: the skipped level 22 must already count as passed.
    // Declining must then not advance the level a second time.
    EXPECT_EQ(CurrentLevel(), 23);
    ASSERT_TRUE(game.TapWhenShown("TryOutUI/btnCancel"));
    ASSERT_TRUE(game.driver.RunUntil([] { return Game::IsReady(); }));
    EXPECT_EQ(CurrentLevel(), 23);
}

TEST(Play, TheLastCarOfASkippedLevelDoesNotWinTheNext) {
    Game game;
    game.GoTo(20);
    for (const Swipe swipe : Solve(Game::Yard().Rules()->Cells())) {
        // The pause comes before a swipe and not after it, so when the loop ends the last car has
        // its swipe but is still on the way out. The level is therefore not won yet when it is
        // skipped, and the car must not turn 21 into 22.
        game.driver.Run(2);
        game.Drag(swipe);
    }
    ASSERT_FALSE(Game::Yard().IsWon());
    NextLevel::Instance().Leave(NextLevel::From::Skip);
    ASSERT_TRUE(game.driver.RunUntil([] { return Game::IsReady(); }));
    EXPECT_EQ(CurrentLevel(), 21);
}

TEST(TryOut, ACourtyardIsLentThenGivenBackOrKeptAlsoAfterASuddenEnd) {
    const TemporaryFolder folder, killed;
    const auto worn = [] { return Wardrobe::Worn(SkinType::Courtyard); };
    const int own = Wardrobe::DefaultSkin(SkinType::Courtyard);
    const auto winAndGoOn = [](Game& game) { return game.Win() && game.TapWhenShown("btn_continue"); };
    int lent = 0;
    {
        Game game(folder.path);
        game.GoTo(22);
        EarnAllCourtyards();
        ASSERT_TRUE(winAndGoOn(game));
        ASSERT_TRUE(game.TapWhenShown("TryOutUI/btnTryOut"));
        lent = worn();
        EXPECT_NE(lent, own);
        // The courtyard stays on for tryOut_totalTimes levels. It is checked before each win,
        // because the last win already leads to the window that ends the loan.
        for (int level = 0; level < Setting().tryOut_totalTimes; ++level) {
            ASSERT_TRUE(game.driver.RunUntil([] { return Game::IsReady(); })) << level;
            EXPECT_EQ(worn(), lent);
            ASSERT_TRUE(winAndGoOn(game)) << level;
        }
        ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("TryOutOverUI/btnCancel"); }));
        // Copies the files while the question is open and unanswered. This game then declines and
        // gets its own courtyard back, while the game started from the copy still wears the lent
        // one and is asked again after its next win.
        game.CopyPlayerFiles(killed);
        ASSERT_TRUE(game.TapWhenShown("TryOutOverUI/btnCancel"));
        ASSERT_TRUE(game.driver.RunUntil([] { return Game::IsReady(); }));
        EXPECT_EQ(worn(), own);
        EXPECT_FALSE(Skins().IsOwned(lent));
    }
    Game game(killed.path);
    EXPECT_EQ(worn(), lent);
    ASSERT_TRUE(winAndGoOn(game));
    ASSERT_TRUE(game.TapWhenShown("TryOutOverUI/btnTryGet"));
    game.WatchVideo();
    ASSERT_TRUE(game.driver.RunUntil([] { return Game::IsReady(); }));
    EXPECT_TRUE(Skins().IsOwned(lent));
    EXPECT_EQ(worn(), lent);
    // One more win after the purchase has to lead straight to the next yard; an offer on the way
    // would keep it from becoming ready.
    ASSERT_TRUE(winAndGoOn(game));
    EXPECT_TRUE(game.driver.RunUntil([] { return Game::IsReady(); }))
        << "a skin that is owned must not be offered again";
}

TEST(Mall, ASurpriseIsPaidAndWorn) {
    Game game;
    game.GoTo(10);
    const int price = Skins().SurprisePrice().value();
    const auto owned = [] {
        return std::ranges::count_if(TableOf<SkinMallConfig>(), [](const SkinMallConfig& row) {
            return row.Type() == SkinType::Car && Skins().IsOwned(row.skin_id);
        });
    };
    const auto before = owned();
    ASSERT_TRUE(game.TapWhenShown("btn_skinMall"));
    ASSERT_TRUE(game.TapWhenShown("SkinMall_01UI/btn_buy"));
    // Gives a purchase the same four seconds as the successful one below, so an unchanged count
    // isn't just a matter of looking too early.
    game.driver.Run(4);
    EXPECT_EQ(owned(), before) << "without enough gold, nothing may be bought";
    // Brings the gold to exactly the price, so the balance must be 0 after the purchase and having
    // just enough must suffice.
    Player().AddGold(price - Player().GetGold(), "test");
    ASSERT_TRUE(game.TapWhenShown("SkinMall_01UI/btn_buy"));
    game.driver.Run(4);
    EXPECT_EQ(owned(), before + 1);
    EXPECT_EQ(Player().GetGold(), 0);
    ASSERT_TRUE(game.TapWhenShown("SkinMall_01UI/btn_cancel"));
    game.driver.Run(1);
    EXPECT_NE(Wardrobe::Worn(SkinType::Car), Wardrobe::DefaultSkin(SkinType::Car));
    EXPECT_TRUE(game.Win());
}

TEST(Mall, EndingTheGameInTheShopAppliesTheChosenSkin) {
    Game game;
    game.GoTo(32);
    ASSERT_TRUE(game.TapWhenShown("btn_skinMall"));
    game.driver.Run(1);
    const Object& car = game.driver.Find("SkinMall_01UI/MiddleContent")->Child(1);
    // TapAt takes shares of the screen, so the pixels are divided by its size: x = 270 of 540
    // becomes .5.
    const Vec2 tile = Canvas::ToScreen(car, car.transform.Rect().Center()) / Vec2(540, 960);
    game.driver.TapAt(tile.x, tile.y);
    EXPECT_EQ(Wardrobe::Worn(SkinType::Car), 1012)
        << "the chosen car must not be used before the player leaves the shop";
    game.driver.Tap("btn_video_getGold");
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("HostVideo"); }));
    // The shop is never closed by its own button here. The chosen car must still be the worn one
    // once the yard is ready again, 1010 instead of 1012.
    game.driver.ComeBack(1'767'225'700'000);
    ASSERT_TRUE(game.driver.RunUntil([] { return Game::IsReady(); }));
    EXPECT_EQ(Wardrobe::Worn(SkinType::Car), 1010);
}

TEST(Mall, FurtherTapsAfterOpeningTheShopBuyNothing) {
    Game game;
    // With this much gold a stray purchase would be possible and would show in the balance.
    Player().AddGold(1000, "test");
    const int gold = Player().GetGold();
    const Object& door = *game.driver.Find("btn_skinMall");
    // The place is computed before the shop opens, and the later taps go to the same spot whatever
    // lies there by then.
    const Vec2 place = Canvas::ToScreen(door, door.transform.Rect().Center()) / Vec2(540, 960);
    for (int tap = 0; tap < 4; ++tap) {
        game.driver.TapAt(place.x, place.y);
        game.driver.Run(.2);
    }
    game.driver.Run(3);
    EXPECT_EQ(Player().GetGold(), gold);
}

TEST(Mall, FlyingCoinsDisappearWithTheShop) {
    Game game;
    ASSERT_TRUE(game.TapWhenShown("btn_skinMall"));
    ASSERT_TRUE(game.TapWhenShown("btn_video_getGold"));
    ASSERT_TRUE(game.TapWhenShown("HostVideo/btnCollect", 60));
    const auto areFlying = [&] { return game.driver.IsShown("flyGold_img"); };
    // Waits for the moment when the coins are in the air and the video window is gone, so that
    // closing the shop interrupts their flight.
    ASSERT_TRUE(game.driver.RunUntil([&] { return areFlying() && !game.driver.IsShown("HostVideo"); }));
    ASSERT_TRUE(game.driver.Tap("SkinMall_01UI/btn_cancel"));
    game.driver.Run(.1);
    EXPECT_FALSE(areFlying()) << "the flying coins must disappear with the shop";
}

TEST(Mall, RedDotsLeadToWhatIsNew) {
    Game game;
    game.GoTo(6);
    ASSERT_TRUE(game.TapWhenShown("btn_skinMall"));
    game.driver.Run(1);
    EXPECT_TRUE(game.driver.IsShown("newTrail"));
    EXPECT_FALSE(game.driver.IsShown("newCars"));
    ASSERT_TRUE(game.driver.Tap("btn_npc"));
    // This tap follows without a frame of waiting in between, so the page chosen last has to win
    // over the one that is still opening.
    ASSERT_TRUE(game.driver.Tap("btn_trail")) << "another page can be chosen while this one is still opening";
    game.driver.Run(1);
    const Object& point = *game.driver.Find("SkinMall_01UI/RP");
    const Vec2 tile = Canvas::ToScreen(point, point.transform.Rect().Center()) / Vec2(540, 960);
    game.driver.TapAt(tile.x, tile.y);
    EXPECT_FALSE(game.driver.IsShown("newTrail"));
    ASSERT_TRUE(game.driver.Tap("btn_cancel"));
    game.driver.Run(1);
    // The dot on the shop's own button sums up those inside, so it must go out once the last new
    // thing has been seen.
    EXPECT_FALSE(game.driver.IsShown("skinMallRp"));
}

TEST(Tips, ComeAndGoInFiveWays) {
    Game game;
    Object& sign = Object::Create("sign", game.driver.Find("btn_skinMall"));
    // The second value is the scale while the tip is hidden. For None and Alpha it is the full
    // scale, as these two don't change the size.
    const struct {
        TipAnima kind;
        Vec3 gone;
    } cases[] = {{TipAnima::None, {1, 1, 1}},
                 {TipAnima::Scale, {0, 0, 1}},
                 {TipAnima::ScaleX, {0, 1, 1}},
                 {TipAnima::ScaleY, {1, 0, 1}},
                 {TipAnima::Alpha, {1, 1, 1}}};
    for (const auto& [kind, gone] : cases) {
        PlayTipAnima(sign, kind, ShowUIType::ShowIn, .2f);
        // Checked before a frame has run: showing a tip must put it into its hidden state at once,
        // or it would flash up in full size.
        EXPECT_EQ(sign.transform.Scale(), gone);
        game.driver.Run(.3);
        EXPECT_EQ(sign.transform.Scale(), Vec3(1));
        PlayTipAnima(sign, kind, ShowUIType::ShowOut, .2f);
        game.driver.Run(.3);
        EXPECT_EQ(sign.transform.Scale(), gone);
        // ShowOut leaves the sign small, so the full size is restored before the next kind is
        // tried.
        sign.transform.SetScale(1);
    }
    // Alpha is the last kind in the table, so its ShowOut has left the sign invisible although its
    // scale is 1.
    EXPECT_EQ(sign.Get<AlphaGroup>()->alpha, 0);
}

TEST(Mall, ATrailFromElsewhereIsListedWithTheOthers) {
    Game game;
    game.GoTo(10);
    size_t trails = 0;
    for (SkinMallConfig& row : TableOf<SkinMallConfig>())
        if (row.Type() == SkinType::Trail && ++trails == 2) row.skin_unlock_tp = int(SkinWay::Elsewhere);
    ASSERT_TRUE(game.TapWhenShown("btn_skinMall"));
    ASSERT_TRUE(game.TapWhenShown("btn_trail"));
    EXPECT_EQ(game.driver.Find("UpperContentRight")->Children().size(), trails);
}

TEST(Mall, ASkinIsShownByItsKindAndItsNumber) {
    const Game game;
    Object& preview = Object::Create("preview");
    auto& kinds = preview.Add<StateComponent>();
    auto& trails = Object::Create("trails", &preview).Add<StateComponent>();
    auto& shower = preview.Add<SkinShower>();
    shower.effState = &trails;
    // The outer component chooses the kind and the inner one the number within that kind. A trail
    // sets both, while a car must leave the inner one as it was, hence the check for 2003 at the
    // end.
    kinds.states = {{"car"}, {"eff"}};
    trails.states = {{"2003"}};
    shower.SetSkinShow(SkinType::Trail, 2003);
    EXPECT_EQ(kinds.GetState(), "eff");
    EXPECT_EQ(trails.GetState(), "2003");
    shower.SetSkinShow(SkinType(0), 5);
    EXPECT_EQ(kinds.GetState(), "car");
    EXPECT_EQ(trails.GetState(), "2003");
}

TEST(Gift, TheBackKeyTakesIt) {
    Game game;
    Levels().Jump(Setting().SignLevel);
    LevelControl::Instance().StartCurrentLevel();
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("SignInUI/objToday"); }));
    // Lets the window finish opening before the key is pressed, and the gold is read after that,
    // so the difference is exactly the gift of day 1.
    game.driver.Run(1);
    const int before = Player().GetGold();
    game.driver.Press(SDLK_ESCAPE);
    EXPECT_EQ(Player().GetGold(), before + SignIn::GiftOf(1));
    EXPECT_TRUE(game.driver.RunUntil([] { return Game::IsReady() && !UIModule::GetUI("SignInUI"); }));
}

TEST(Banner, CoversNothing) {
    Game game;
    Files::Write(Files::DataFolder() + "/platform.json", R"({"ads": true})");
    Lessons().FinishAll();
    game.GoTo(Setting().BannerLevel);
    // Returns the height of a point of an object on the screen. Heights grow upwards here, so the
    // share {0, 0} is the lower edge and {0, 1} the upper one. The button's lower edge must lie
    // above the banner's upper edge.
    const auto edge = [&](std::string_view name, Vec2 share) {
        const Object& object = *game.driver.Find(name);
        return Canvas::ToScreen(object, object.transform.Rect().At(share)).y;
    };
    ASSERT_TRUE(game.TapWhenShown("btn_skinMall"));
    game.driver.Run(1);
    EXPECT_GT(edge("SkinMall_01UI/btn_buy", {0, 0}), edge("HostBanner", {0, 1}));
    ASSERT_TRUE(game.TapWhenShown("SkinMall_01UI/btn_cancel"));
    ASSERT_TRUE(game.TapWhenShown("btn_city"));
    ASSERT_TRUE(game.driver.RunUntil([&] { return game.driver.IsShown("MainUI/btnHome"); }));
    ASSERT_TRUE(game.driver.IsShown("HostBanner"));
    EXPECT_GT(edge("MainUI/btnHome", {0, 0}), edge("HostBanner", {0, 1}));
}

/// A platform that offers an ad and stores where it would be drawn: left, top, width and height in pixels.
struct FeedPlatform : DesktopHost {
    FeedPlatform() {
        Answer(AdsOperations::GetAdsStatusStatic, [](int, int) { return 2; });
        using Numbers = std::vector<int>;
        // Keeps two of the rectangles that the game passes. Both lists stay empty until an ad is
        // shown, which is what the test waits for.
        Answer(AdsOperations::ShowAdsStatic,
               [this](int, int, const Numbers&, const Numbers& newPicture, const Numbers& newFooter, const Numbers&,
                      const Numbers&, const Numbers&) {
                   picture = newPicture;
                   footer = newFooter;
                   return 7;
               });
    }
    std::vector<int> picture, footer;
};

TEST(FeedAd, ThePlatformHasRoomForPictureAndButton) {
    Game game;
    Owned<FeedPlatform> made(new FeedPlatform());
    // The reference is taken before ownership passes to the SDK, because made can't be used after
    // the move.
    const FeedPlatform& platform = *made;
    ISDK::Install(std::move(made));
    game.GoTo(57);
    ASSERT_TRUE(HitSomebody(game));
    ASSERT_TRUE(game.driver.RunUntil([&] { return !platform.picture.empty(); }));
    EXPECT_GT(platform.picture[2], 300);
    EXPECT_GT(platform.picture[3], 100);
    EXPECT_EQ(platform.footer[2], platform.picture[2]);
    // These are platform pixels counted from the top, unlike the heights in the banner test, so
    // the button begins below the picture when its top is at least the picture's top plus its
    // height.
    EXPECT_GE(platform.footer[1], platform.picture[1] + platform.picture[3]);
    EXPECT_GT(platform.footer[3], 40);
}

/// Ten minutes of random taps and swipes in the yards and the village, with a good one now and then.
TEST(Play, ARestlessPlayerNeverGetsStuck) {
    Game game;
    Lessons().FinishAll();  // until then the village can't be left
    game.GoTo(19);
    Lessons().FinishAll();
    // A fixed seed repeats the same choices, so a failure can be reproduced.
    Random chance(11);
    // Frame time stands still while a window pauses the level, so the 600 seconds count only the
    // time that really passes in the game.
    const double end = Frame::Current().time + 600;
    const auto somewhere = [&] { return Vec2(chance.Float(0, 1), chance.Float(0, 1)); };
    while (Frame::Current().time < end) {
        if (Game::IsReady() && chance.Int(0, 2) == 0) {
            // Solves the yard as it stands now, not as it began, because random swipes may already
            // have moved cars. The solution can be empty, so it is checked before its first swipe
            // is used.
            const std::vector<Swipe> way = Solve(Game::Yard().Rules()->YardWithParkedCars());
            if (!way.empty()) game.Drag(way[0]);
        } else if (game.driver.IsShown("MainUI/btnHome") && chance.Int(0, 9) == 0) {
            game.driver.Tap("MainUI/btnHome");
        } else if (chance.Int(0, 1) == 0) {
            game.driver.DragAt(std::array{somewhere(), somewhere()}, .1);
        } else {
            game.driver.TapAt(chance.Float(0, 1), chance.Float(0, 1));
        }
        // Runs at least one frame in each round, so that windows and cars move on between two
        // inputs.
        game.driver.RunFrames(chance.Int(1, 30));
    }
    EXPECT_EQ(game.driver.log.Count("", Severity::Exception), 0);
    // From level 19 this takes at least four levels passed, which shows that the player got on and
    // didn't merely avoid errors.
    EXPECT_GT(CurrentLevel(), 22);
}

}  // namespace
}  // namespace parking
