/*
 * Tests one-shot and repeating timers against a clock that is set and advanced by hand. Wait
 * alternates Clock::Advance with one Step of the timers, so ten seconds pass at once and a single
 * step can be as long as a test wants.
 */
#include "engine/motion/timer.h"
#include "engine/core/clock.h"

#include <gtest/gtest.h>

#include <cmath>
#include <memory>

using namespace engine;

namespace {

class Timing : public testing::Test, public Tracked {
protected:
    void SetUp() override { Clock::Set(1'700'000'000'000); }
    void TearDown() override { Clock::Release(); }
    void Wait(double seconds, double step = 1. / 60) {
        for (int i = 0, count = int(std::round(seconds / step)); i < count; ++i) {
            Clock::Advance(step);
            Timers::Instance().Step();
        }
    }
    Delegate<void()> Count(int& calls) {
        return {this, [&calls] { ++calls; }};
    }
    Session session;
};

TEST_F(Timing, OnceAndEverySecond) {
    int once = 0, seconds = 0;
    Timer first, second;
    first.Once(.5, Count(once));
    second.EverySecond(Count(seconds));
    Wait(10);
    EXPECT_EQ(once, 1);
    EXPECT_FALSE(first.IsRunning());
    EXPECT_EQ(seconds, 10);
}

TEST_F(Timing, TheMachinesDateMayJump) {
    int calls = 0;
    Timer timer;
    timer.EverySecond(Count(calls));
    Wait(1.5);
    // Setting the date does not count as time gone by: 1.5 s before and 1 s after it give the
    // beats at 1 and 2 s.
    Clock::Set(1'600'000'000'000);  // years back
    Wait(1);
    EXPECT_EQ(calls, 2);
    // One step from 2.5 to 602.5 s skips 600 beats but calls once; the next beat is at 603 s, so
    // .5 s is left.
    Wait(600, 600);  // the machine slept
    EXPECT_EQ(calls, 3) << "called once, not 600 times";
    EXPECT_NEAR(timer.SecondsLeft(), .5, .001) << "and still on the beat";
}

TEST_F(Timing, HandlersMayRestartAndDestroy) {
    int calls = 0;
    Timer again;
    // The handler replaces itself while it runs: restarted at 1 s, the timer is due at 3 s, after
    // the first check at 2.5 s.
    again.Once(1, {this, [&] {
                       if (++calls < 3) again.Once(2, {this, [&] { ++calls; }});
                   }});
    auto fleeting = std::make_unique<Timer>();
    fleeting->EverySecond({this, [&] { fleeting.reset(); }});
    Wait(2.5);
    EXPECT_EQ(calls, 1);
    EXPECT_FALSE(fleeting);
    Wait(5);
    EXPECT_EQ(calls, 2);

    auto owner = std::make_unique<Tracked>();
    again.EverySecond({owner.get(), [&] { ++calls; }});
    // The end of the owner stops the timer at once, without a step.
    owner.reset();
    EXPECT_FALSE(again.IsRunning());
    Wait(2);
    EXPECT_EQ(calls, 2);
}

}  // namespace
