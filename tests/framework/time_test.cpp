/*
 * Runs a TimeModule of its own on a clock moved by hand and checks when its timers call back. Run
 * advances the clock and the module together, one frame at a time, and the listener writes what it
 * hears into one string, so a check compares the order of calls as well as their number.
 * Countdowns, deadlines, loop timers, pauses and failing handlers are covered first, then the
 * conversion of times to text.
 */
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/time/time_helper.h"
#include "framework/time/time_module.h"
#include "tests/framework/game_test.h"

namespace framework {
namespace {

// One frame lasts a sixtieth of a second.
constexpr double frame = 1. / 60;

/// Records the calls that it gets.
struct Listener : Tracked {
    std::string heard;
    void Left(int, int left) { heard += std::to_string(left) + " "; }
    void Over(int) { heard += "over "; }
    void Passed(float seconds) { heard += std::to_string(int(seconds)) + " "; }
};

class Time : public GameTest {
protected:
    Time() { time.Init(); }
    void Run(double seconds) {
        // Half a frame of tolerance keeps rounding errors in `passed` from adding a step:
        // Run(frame) makes exactly one.
        for (double passed = 0; passed < seconds - frame / 2; passed += frame) {
            Clock::Advance(frame);
            time.Update(float(frame), float(frame));
        }
    }
    Delegate<void(int, int)> Left() { return Bind<&Listener::Left>(&listener); }
    Delegate<void(int)> Over() { return Bind<&Listener::Over>(&listener); }

    TimeModule time;
    Listener listener;
};

TEST_F(Time, CountsDownWithoutSkippingASecond) {
    // Starts the countdown at different points within a second, since a reader that rounds badly
    // would skip or repeat a number only at some of them.
    for (const double phase : {0., .25, .5, .983}) {
        Run(1 + phase);
        listener.heard.clear();
        time.SetCountDown(12, Over(), Left());
        Run(12.1);
        // The first number heard may depend on the phase, so the check begins at 10, and a final 0
        // is allowed but not required.
        EXPECT_THAT(listener.heard, testing::ContainsRegex("10 9 8 7 6 5 4 3 2 1 (0 )?over ")) << phase;
    }
}

TEST_F(Time, CountdownsIgnoreTheDateAndDeadlinesFollowIt) {
    constexpr int64_t day = 86'400'000;
    Run(1);
    time.SetCountDown(10, Over());
    // 30 days are 2,592,000 seconds, so the first whole number of seconds left is 2591999.
    time.SetDeadLineMs(time.GetNowTime() + 30 * day, Bind<&Listener::Over>(&listener), Left());
    Run(1.5);
    // A month is more milliseconds than an int can hold.
    EXPECT_THAT(listener.heard, testing::StartsWith("2591999 "));

    listener.heard.clear();
    Clock::Set(Clock::WallTime() - day);  // the player sets the date back
    // 1.5 and 8.4 seconds make 9.9, just short of the countdown's 10; the next .2 pass it although
    // the date went back.
    Run(8.4);
    EXPECT_THAT(listener.heard, testing::Not(testing::HasSubstr("over")));
    Run(.2);
    EXPECT_THAT(listener.heard, testing::HasSubstr("over"));
    listener.heard.clear();
    // One day back and 31 forward leave the date 30 days ahead, plus the seconds already run,
    // which is past the deadline. A single frame must notice it.
    Clock::Set(Clock::WallTime() + 31 * day);
    Run(frame);
    EXPECT_EQ(listener.heard, "over ");
}

TEST_F(Time, RemovedTimersAreNotCalledAnyMore) {
    int second = 0;
    // Both countdowns end together, and the first removes the second just before its turn.
    // `second` is captured by reference because its number is known only after the next line.
    time.SetCountDown(1, Delegate<void(int)>(&listener, [&](int) { time.RemoveTime(second); }));
    second = time.SetCountDown(1, Over());
    time.RemoveDeltaTimer(time.AddDeltaTimer(0, true, Delegate<void()>(&listener, [&] { listener.Over(0); })));
    time.RemoveLoopTimer(time.AddLoopTimer(0, Bind<&Listener::Passed>(&listener)));
    int third = 0;
    // Removes itself from its own frame callback after .4 seconds, before the .5 at which it would
    // finish.
    third = time.AddDeltaTimer(
        .5f, true, Delegate<void()>(&listener, [&] { listener.Over(0); }),
        Delegate<void(float)>(&listener, [&](float passed) { passed > .4f ? time.RemoveDeltaTimer(third) : void(); }));
    {
        // The owner of this delegate dies before the first frame, which must silence the timer
        // without a call to remove it.
        Listener gone;
        time.SetEverySecond(Bind<&Listener::Left>(&gone));
    }
    Run(2);
    EXPECT_EQ(listener.heard, "");
    // A timer without a handler or with an unreadable date is refused with -1.
    EXPECT_EQ(time.SetCountDown(1, {}), -1);
    EXPECT_EQ(time.SetDeadLineStr("soon", Over()), -1);
}

TEST_F(Time, AFailingTimerStopsNoOther) {
    const auto fail = [] { throw std::runtime_error("late"); };
    // This timer throws in every frame and the next one does too, yet both timers added after them
    // must still finish, hence two "over".
    time.AddDeltaTimer(9, true, {}, Delegate<void(float)>(&listener, [&](float) { fail(); }));
    time.SetEveryMilliSecond(Delegate<void(int, int)>(&listener, [&](int, int) { fail(); }));
    time.AddDeltaTimer(.5f, true, Delegate<void()>(&listener, [&] { listener.Over(0); }));
    time.SetCountDown(1, Over());
    Run(1.1);
    EXPECT_EQ(listener.heard, "over over ");
}

TEST_F(Time, APauseReportsThePlayTimeSoFar) {
    const int timer = time.AddLoopTimer(30, Bind<&Listener::Passed>(&listener), {.UseGamePause = true});
    Run(12.01);
    MsgDispatcher::SendMessage(GlobalEventType::NewGamePause, true);
    MsgDispatcher::SendMessage(GlobalEventType::NewGamePause, false);
    Run(29.9);
    // The pause reports the 12 seconds so far and the interval starts afresh: 29.9 seconds later
    // the next 30 are not yet full.
    EXPECT_EQ(listener.heard, "12 ");
    Run(.2);
    EXPECT_EQ(listener.heard, "12 30 ");
    // The value is the total, 12.01 + 29.9 + .2, while removal returns what has passed since the
    // last report, about .1.
    EXPECT_NEAR(time.GetLoopTimerValue(timer), 42.1, .1);
    EXPECT_NEAR(time.RemoveLoopTimer(timer), .1, .1);
    EXPECT_EQ(time.GetLoopTimerValue(timer), 0);
}

TEST_F(Time, GameTimersStandStillWithTheGame) {
    const auto over = Delegate<void()>(&listener, [&] { listener.Over(0); });
    const auto second = Delegate<void()>(&listener, [&] { listener.heard += "tick "; });
    time.AddDeltaTimer(2, true, over, {}, second);
    // The first argument is game time, the second real time. With no game time passing, five real
    // seconds must not move the timer.
    time.Update(0, 5);
    EXPECT_EQ(listener.heard, "");
    // Five steps of .5 make 2.5 seconds: ticks at 1 and 2, the end at 2, and nothing from the
    // fifth step.
    for (int i = 0; i < 5; ++i) time.Update(.5f, 0);
    EXPECT_EQ(listener.heard, "tick tick over ");
}

TEST_F(Time, ServerTimeMovesTheClock) {
    time.SetServerTime(1000);
    Run(1);
    // The server time is given in seconds and GetNowTime answers in milliseconds.
    EXPECT_NEAR(time.GetNowTime(), 1'001'000, 1);
    EXPECT_EQ(time.GetNowTimeLong(), TimeHelper::ToTimestamp(LocalNow()));
    const int64_t untilMidnight = time.GetToDayZeroTime() - time.GetNowTimeLong();
    // The zero time is the coming midnight, so it lies ahead by at most one day.
    EXPECT_TRUE(untilMidnight > 0 && untilMidnight <= 86'400);
}

TEST_F(Time, TextsOfTimes) {
    const DateTime moment = TimeHelper::ToDateTime(1500);
    EXPECT_EQ(TimeHelper::ToTimestampLong(moment), 1500);
    EXPECT_EQ(TimeHelper::ToTimestamp(epoch - std::chrono::seconds(1)), -1);
    // Texts show the time eight hours ahead of the epoch's, so five hours later reads 1:00 PM.
    EXPECT_EQ(TimeHelper::ToSDKNotificationformat(epoch), "1970-01-01 08:00");
    EXPECT_EQ(TimeHelper::ToLongTimeString(epoch + std::chrono::hours(5)), "Thursday, January 1, 1970 1:00:00 PM");
    // Hours are not wrapped at 24: 90061 is 25 * 3600 + 61.
    EXPECT_EQ(TimeHelper::ToHHMMSS(90061), "25:01:01");
    EXPECT_EQ(TimeHelper::ToDDHHMMSS(86399), "23h59m59s");
    // From one full day on, days replace the seconds.
    EXPECT_EQ(TimeHelper::ToDDHHMMSS(86400), "1d00h00m");
    EXPECT_EQ(TimeHelper::MSecondToString(59999), "59.999");
    EXPECT_EQ(TimeHelper::MSecondToString(65042), "1:05.042");
    EXPECT_EQ(TimeHelper::ToMMSS(std::array{3, 7}), "03:07");
    const auto day = [](DateTime date) { return TimeHelper::ToSDKNotificationformat(date).substr(0, 10); };
    EXPECT_EQ(TimeHelper::ToSDKNotificationFixedData(1, 9, 0, 0), day(LocalNow() + std::chrono::days(1)) + " 09:00");
    // Parts of -1 are left out, not subtracted, so this is simply two hours from now.
    EXPECT_EQ(TimeHelper::ToSDKNotificationData(-1, 2, -1, -1),
              TimeHelper::ToSDKNotificationformat(LocalNow() + std::chrono::hours(2)));
}

TEST_F(Time, DelayWaitsForGameTime) {
    TimeHelper::Delay(.5f, Delegate<void()>(&listener, [&] { listener.Over(0); }));
    // Delay does not use the fixture's `time`, so the frames come from RunFrames instead of Run.
    RunFrames(28);
    EXPECT_EQ(listener.heard, "");
    RunFrames(4);
    EXPECT_EQ(listener.heard, "over ");
}

}  // namespace
}  // namespace framework
