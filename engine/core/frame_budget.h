#pragma once
#include "engine/core/clock.h"
#include "engine/core/task.h"

namespace engine {

/// Spreads long work over several frames: `co_await FrameBudget();` before each piece of it. The task continues at once
/// if only a few milliseconds have passed since the first piece of this frame, otherwise in the next frame. While the
/// clock is set by hand, no time passes within a frame, so all pieces run in the same one.
class FrameBudget : public Frame::Wait {
public:
    bool await_ready() const { return IsLeft(); }
    template <class State>
    void await_suspend(std::coroutine_handle<State> task) {
        Enter(Frame::Current().duringFrame, task);
    }

private:
    bool IsOver(const Frame&) override { return IsLeft(); }
    /// Whether less than 4 ms have passed since the first piece of work in this frame.
    static bool IsLeft() {
        constexpr double most = .004;
        static uint64_t frame = 0;
        static double begin = 0;
        const double now = Clock::SteadyTime();
        if (std::exchange(frame, Frame::Current().number) != frame) begin = now;
        return now - begin < most;
    }
};

}  // namespace engine
