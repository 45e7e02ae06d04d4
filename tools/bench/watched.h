#pragma once
#include "engine/application/renderer.h"
#include "engine/core/clock.h"
#include "engine/debug/driver.h"
#include "engine/platform/frame_pace.h"
#include "engine/ui/image.h"

#include <algorithm>
#include <functional>

namespace bench {

/// For as long as it lives the game runs as in a window: frames have all their pixels and begin when they are due,
/// time is that of the machine, and pictures are unpacked beside them.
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

    /// False when it does not come true in that time.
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
    /// In milliseconds, since the last question. What lies behind the black cover between two scenes doesn't count.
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
