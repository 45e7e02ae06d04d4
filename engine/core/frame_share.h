#pragma once
#include "engine/core/clock.h"
#include "engine/core/task.h"

namespace engine {

/// For work in pieces that must not hold up a frame: `co_await FrameShare();` before each piece. It goes on at once as
/// long as such work has taken little of this frame, and else in the next one. Where time is kept by hand, none passes
/// within a frame, so that all pieces come at once.
class FrameShare : public Frame::Wait {
public:
    bool await_ready() const { return IsLeft(); }
    template <class State>
    void await_suspend(std::coroutine_handle<State> task) {
        Enter(Frame::Current().duringFrame, task);
    }

private:
    bool IsOver(const Frame&) override { return IsLeft(); }
    /// Counts from the first piece of a frame.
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
