#pragma once
#include "engine/application/renderer.h"
#include "engine/core/clock.h"
#include "engine/debug/driver.h"
#include "engine/platform/frame_pace.h"
#include "engine/ui/image.h"

#include <algorithm>
#include <functional>

namespace bench {

/// Runs the game as in a window while this object exists: frames have all their pixels and start 60 times a second, the
/// clock is that of the machine, and images are unpacked on other threads.
class Watched {
public:
    explicit Watched(engine::Driver& driver) : driver(driver) {
        engine::Clock::Release();
        engine::Renderer::Instance().isIdle = false;
        driver.DrawPixels();
        Run(.5);  // the frames before had no pixels
        driver.frameTimes.clear();
    }
    ~Watched() { engine::Clock::Set(engine::Clock::WallTime()); }
    Watched(const Watched&) = delete;

    /// Returns false if the condition does not become true within that time.
    bool RunUntil(const std::function<bool()>& condition, double mostSeconds = 10) {
        engine::FramePace pace(60);
        for (double passed = 0; passed < mostSeconds; passed += pace.WaitForNext()) {
            if (condition()) return true;
            const size_t seen = driver.frameTimes.size();
            driver.RunFrames(1);
            if (IsDark()) driver.frameTimes.resize(seen);
        }
        return condition();
    }
    void Run(double seconds) {
        RunUntil([] { return false; }, seconds);
    }
    /// Returns the time of the slowest frame since the last call, in milliseconds. Frames behind the black cover
    /// between two scenes don't count.
    double SlowestPicture() {
        const auto slowest = std::ranges::max_element(driver.frameTimes, {}, &engine::Driver::FrameTime::seconds);
        const double seconds = slowest == driver.frameTimes.end() ? 0 : slowest->seconds;
        driver.frameTimes.clear();
        return seconds * 1000;
    }

private:
    bool IsDark() const {
        const engine::Object* cover = driver.Find("TransitionAnimaView/imgObj");
        return cover && cover->Get<engine::Image>()->Alpha() == 1;
    }
    engine::Driver& driver;
};

}  // namespace bench
