/*
 * Counts how many pieces of work a coroutine gets done in a number of frames while it waits for
 * FrameBudget before each piece. The clock is set by hand and moved on by the work itself, so the
 * result doesn't depend on the speed of the machine.
 */
#include "engine/core/frame_budget.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

/// Does three pieces of work of the given length.
Task<> Build(double seconds, int* built) {
    // The wait comes before the work, so the time used by one piece decides whether the next may
    // still start in this frame.
    for (int i = 0; i < 3; ++i) {
        co_await FrameBudget();
        Clock::Advance(seconds);
        ++*built;
    }
}

int BuiltInFrames(int frames, double seconds) {
    // Declared before the scope so that it outlives it: the task may be unfinished on return and
    // holds a pointer to this number.
    int built = 0;
    TaskScope scope;
    Frame::Current().Begin(.02, .02);
    scope.Run(Build, seconds, &built);
    // Starts at 1 because Run already carried out the first frame's share of the work.
    for (int i = 1; i < frames; ++i) {
        Frame::Current().Begin(.02, .02);
        Frame::Current().StepTasks();
    }
    return built;
}

TEST(FrameBudget, LongPiecesTakeAFrameEachAndShortOnesShareIt) {
    Clock::Set(0);
    EXPECT_EQ(BuiltInFrames(1, .01), 1);
    EXPECT_EQ(BuiltInFrames(2, .01), 2);
    EXPECT_EQ(BuiltInFrames(3, .01), 3);
    EXPECT_EQ(BuiltInFrames(1, 0), 3);
    Clock::Release();
}

}  // namespace
