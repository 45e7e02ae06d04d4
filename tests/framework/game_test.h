/*
 * Gives a test a running application with its own data folder, a clock under its control and a
 * record of the log. RunFrames plays frames by hand in a fixed order, so game time doesn't depend
 * on real time; RunUntil also sleeps between frames.
 */
#pragma once
#include "engine/core/clock.h"
#include "engine/core/console.h"
#include "engine/motion/motion.h"
#include "engine/platform/files.h"
#include "engine/platform/temporary_folder.h"
#include "engine/scene/world.h"
#include "framework/framework.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include <chrono>
#include <filesystem>
#include <functional>
#include <optional>
#include <thread>

namespace framework {

/// A player's device with an empty data folder, on which the application can be started again and again.
class GameTest : public testing::Test {
protected:
    GameTest() {
        Clock::Set(1'767'225'600'000);
        Restart();
    }
    ~GameTest() override {
        // The session ends while the clock is still held and the folder still exists.
        session.reset();
        Clock::Release();
    }

    void Restart() {
        // The old session has to end before the next one begins. The folder is kept, so files
        // written earlier are there at the next start.
        session.reset();
        Files::SetDataFolder(folder);
        session.emplace();
    }

    static void RunFrames(int count = 1, double seconds = 1. / 60) {
        World& world = World::Instance();
        for (; count > 0; --count) {
            // The clock moves first, so that the steps below see the new time.
            Clock::Advance(seconds);
            Frame::Current().Begin(seconds, seconds);
            world.FixedStep(float(seconds));
            world.Start();
            world.Step(float(seconds));
            Frame::Current().StepTasks();
            Motion::Instance().Step(float(seconds), float(seconds));
            world.LateStep(float(seconds));
            Frame::Current().EndFrame();
            world.Bury();
        }
    }

    /// Runs frames of a millisecond, so that other threads and servers have time to work.
    static bool RunUntil(const std::function<bool()>& condition, int mostFrames = 10'000) {
        for (int i = 0; i < mostFrames && !condition(); ++i) {
            RunFrames(1, .001);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return condition();
    }

    const TemporaryFolder device;
    // Refers into device, which must therefore be declared before it.
    const std::string& folder = device.path;
    ConsoleRecord log;

private:
    std::optional<Session> session;
};

}  // namespace framework
