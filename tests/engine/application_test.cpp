/*
 * Runs the main loop and checks the order of calls in a frame, the reaction to focus, signals and
 * resizing, and the two clocks. Most tests step frames through a Driver, while others call
 * Application::Run, which comes back when the application has quit. Witness and Listener write a
 * word for each callback into one shared string, and the tests compare the whole sequence. The
 * string outlives a test, so old words have to be cleared before a new sequence is recorded.
 */
#include "engine/application/application.h"

#include "engine/core/task.h"
#include "engine/debug/driver.h"
#include "engine/motion/tween.h"
#include "engine/platform/input.h"
#include "engine/platform/temporary_folder.h"
#include "engine/platform/window.h"
#include "engine/scene/camera.h"
#include "engine/scene/world.h"
#include "engine/ui/canvas.h"
#include "engine/ui/graphic.h"
#include "engine/ui/image.h"

#include <SDL_keycode.h>
#include <gtest/gtest.h>

#include <unistd.h>

#include <chrono>
#include <csignal>
#include <cstdint>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <string>
#include <thread>

using namespace engine;

namespace {

// Each word ends with a space, so that a missing, doubled or misplaced call shows up in a plain
// comparison.
std::string calls;

/// Records every call that it gets in a frame.
class Witness : public Component {
public:
    ~Witness() override { calls += "buried "; }

private:
    void Created() override { tasks.Run(&Witness::Wait, this); }
    void Started() override { calls += "start "; }
    void FixedStep(float) override { calls += "fixed "; }
    void Step(float) override {
        calls += "step ";
        // The width changes in each step so that a size change is due in each frame. Without it,
        // "size " would be missing from the sequence.
        object.transform.SetWidth(object.transform.Width() + 1);
    }
    void LateStep(float) override { calls += "late "; }
    void SizeChanged() override { calls += "size "; }

    // Waits for the next frame before its first word, so Created itself records nothing. After
    // that it writes once among the steps and once at the end of the frame. The loop has no exit
    // of its own and lasts as long as the component's tasks.
    Task<> Wait() {
        for (;;) {
            co_await NextFrame();
            calls += "task ";
            co_await EndOfFrame();
            calls += "end ";
        }
    }
};

TEST(Application, KeepsTheOrderOfOneFrame) {
    Driver driver({.start = [] {
        Object& object = Object::Create("witness");
        Witness& witness = object.Add<Witness>();
        Change(witness, 0, 1, 9, [](float) { calls += "tween "; });
        Application::Instance().backPressed.Add(Delegate<void()>(&witness, [] { calls += "key "; }));
    }});
    // The first frame has a start and no fixed step. Just the beginning is compared, so frames
    // that the driver ran after it don't matter.
    EXPECT_TRUE(calls.starts_with("start step task tween late size end ")) << calls;

    calls.clear();
    Input::Instance().ChangeKey({SDLK_ESCAPE});
    driver.RunFrames(1);
    EXPECT_EQ(calls, "key fixed step task tween late size end ");

    calls.clear();
    // The object is marked between two frames and must be gone before the next one calls its
    // components, so no "step " may follow.
    World::Instance().Find("witness")->Destroy();
    driver.RunFrames(1);
    EXPECT_EQ(calls, "buried ");
}

/// Records the events of the application, and counts its own steps.
class Listener : public Component {
public:
    int steps = 0;

private:
    void Created() override {
        Application& application = Application::Instance();
        application.focusChanged.Add(Delegate<void(bool)>(this, [](bool isSo) { calls += isSo ? "front " : "away "; }));
        application.minimised.Add(Delegate<void(bool)>(this, [](bool isSo) { calls += isSo ? "small " : "large "; }));
        application.quitting.Add(Delegate<void()>(this, [] { calls += "quit "; }));
    }
    void Step(float) override { ++steps; }
};

TEST(Application, StandsStillUnlessItIsInFront) {
    calls.clear();
    {
        Listener* listener = nullptr;
        Driver driver({.start = [&] { listener = &Object::Create("listener").Add<Listener>(); }});
        // Returns how many of these frames reached the component: all of them while the
        // application runs, 0 while it stands still.
        const auto stepsIn = [&](int frames) {
            const int before = listener->steps;
            driver.RunFrames(frames);
            return listener->steps - before;
        };
        EXPECT_EQ(stepsIn(3), 3);
        driver.SetFocused(false);
        // The repeated call changes nothing and must not add a second "away ".
        driver.SetFocused(false);
        EXPECT_EQ(stepsIn(3), 0);
        Application::Instance().SetMinimised(true);
        // The focus is back and reported as "front ", but the window is still minimised. Steps go
        // on when both conditions are met, which is after the next call.
        driver.SetFocused(true);
        EXPECT_EQ(stepsIn(3), 0);
        Application::Instance().SetMinimised(false);
        EXPECT_EQ(stepsIn(3), 3);
    }
    // The driver ended with the block above, and its end added the last "away quit ". Inside the
    // block, these words would still be missing.
    EXPECT_EQ(calls, "away small front large away quit ") << "each callback is called once, also at the end of the run";
}

TEST(Application, EverybodySavesOnATerminationSignal) {
    const TemporaryFolder data;
    for (const int signal : {SIGTERM, SIGINT, SIGHUP}) {
        calls.clear();
        const int exitCode = Application::Run({.hidden = true, .dataFolder = data.path}, [&] {
            Object::Create("listener").Add<Listener>();
            // By default, each of these signals ends the process. Getting as far as the checks
            // therefore shows that the application caught it and left its loop in the normal way.
            std::raise(signal);
        });
        EXPECT_EQ(exitCode, 0);
        EXPECT_EQ(calls, "away quit ");
    }
}

/// Is redrawn in each frame.
class Restless : public Graphic {
public:
    int frames = 0;

private:
    void BuildShape(Shape&) override {
        ++frames;
        // Asks for the next redraw while this one is being built, so the shape is never settled
        // and frames counts the frames drawn.
        MarkChanged();
    }
};

TEST(Application, SleepsWhileItStandsStill) {
    const TemporaryFolder data;
    std::thread desktop;
    int frames = 0;
    Application::Run({.hidden = true, .dataFolder = data.path}, [&] {
        Restless& restless = Object::Create("restless", &Canvas::CreateRoot("Interface").object).Add<Restless>();
        Application& application = Application::Instance();
        // The count is copied out on quitting, so that the check after Run doesn't need the
        // component.
        application.quitting.Add(Delegate<void()>(&restless, [&] { frames = restless.frames; }));
        application.SetFocused(false);
        // The signal has to come from another thread, because the main one is inside Run. A loop
        // that went on at 60 frames a second would draw about 18 in these 300 milliseconds, far
        // above the limit of 2.
        desktop = std::thread([] {
            std::this_thread::sleep_for(std::chrono::milliseconds(300));
            kill(getpid(), SIGTERM);
        });
    });
    // A thread that is still joinable when it is destroyed terminates the program.
    desktop.join();
    EXPECT_LE(frames, 2) << "only the signal may wake the sleeping application";
}

TEST(Application, RefusesToRunWithoutADisplay) {
    if (std::filesystem::exists("/dev/dri"))
        GTEST_SKIP() << "with a graphics card, a window could open without a desktop";
    // getenv returns null for a variable that isn't set, and a string must not be made from null.
    // An empty copy means that there is nothing to put back at the end.
    const std::string display = std::getenv("DISPLAY") ? std::getenv("DISPLAY") : "";
    for (const char* name : {"DISPLAY", "WAYLAND_DISPLAY"}) unsetenv(name);
    ConsoleRecord log;
    const TemporaryFolder data;
    // Should a window open after all, the callback quits, so the test fails instead of running on
    // forever.
    EXPECT_NE(Application::Run({.dataFolder = data.path}, [] { Application::Instance().Quit(); }), 0);
    EXPECT_EQ(log.Count("no display", Severity::Error), 1);
    if (!display.empty()) setenv("DISPLAY", display.c_str(), 1);
}

/// A virtual screen.
class Screen {
public:
    Screen() {
        // The shell prints its process number and is then replaced by the server, which keeps that
        // number. The server picks a free display and prints it as well, when it is ready. An
        // output of 4711 and 99 gives process 4711 and the DISPLAY ":99".
        const std::string command = "echo $$; exec Xvfb -displayfd 1 -screen 0 640x480x24 -fbdir " + folder.path;
        server = popen((command + " 2>/dev/null").c_str(), "r");
        int display = 0;
        isOpen = std::fscanf(server, "%d %d", &process, &display) == 2;
        if (isOpen) setenv("DISPLAY", (":" + std::to_string(display)).c_str(), 1);
    }
    ~Screen() {
        // The signal has to come first, since pclose waits until the server has ended. The folder
        // is a member and is removed after this body, when nobody writes to it any more.
        if (isOpen) kill(process, SIGTERM);
        pclose(server);
        unsetenv("DISPLAY");
    }

    /// Returns the brightness of a pixel, from 0 to 255. The server keeps its screen in a file, behind a header of
    /// big-endian numbers.
    int At(int x, int y) const {
        // Opened anew in each call, so that the pixel is the current one.
        std::ifstream file(folder.path + "/Xvfb_screen0", std::ios::binary);
        const auto number = [&](int index) {
            file.seekg(index * 4);
            uint32_t value = 0;
            for (int i = 0; i < 4; ++i) value = value << 8 | uint32_t(file.get());
            return value;
        };
        constexpr int headerSize = 0, bytesPerLine = 12, colors = 19, colorSize = 12;
        // Skips the header and the colour table, then whole lines, then 4 bytes per pixel. With
        // 2560 bytes in a line, the pixel at 600, 420 lies 420 * 2560 + 600 * 4 = 1077600 bytes
        // behind the colours. One byte of it is read, which is enough to tell white from black.
        file.seekg(number(headerSize) + number(colors) * colorSize + uint32_t(y) * number(bytesPerLine) + x * 4);
        return file.get();
    }

    bool isOpen = false;

private:
    TemporaryFolder folder;
    FILE* server = nullptr;
    int process = 0;
};

/// Has its window enlarged from outside, as a desktop does, and reads the colour of the new corner. Its own image
/// changes all the time.
class Grower : public Component {
public:
    // These point to variables of the test, which sets them after Add. Grow runs from Created but
    // waits before it uses them.
    const Screen* screen = nullptr;
    int* corner = nullptr;
    bool* isResized = nullptr;

private:
    void Created() override { tasks.Run(&Grower::Grow, this); }
    // Alternates between two values: an alpha of 1 becomes .5, and .5 becomes 1 again.
    void Step(float) override { object.Get<Image>()->SetAlpha(1.5f - object.Get<Image>()->Alpha()); }
    Task<> Grow() {
        co_await RealSeconds(.3);
        *isResized = std::system("xdotool search --name Grower windowsize 400 300") == 0;
        // Gives up after 100 * .1 = 10 seconds, and quits in either case, so that Run returns. The
        // pixel has to be outside the old window and inside the new one. If 200 by 200 is centred
        // on 640 by 480, it ends at 420, 340; grown to 400 by 300 from the same corner, it ends at
        // 620, 440.
        for (int tries = 0; tries < 100 && *corner != 255; ++tries) {
            co_await RealSeconds(.1);
            *corner = screen->At(600, 420);
        }
        Application::Instance().Quit();
    }
};

TEST(Application, FillsAWindowThatHasGrown) {
    if (std::system("command -v Xvfb && command -v xdotool") != 0) GTEST_SKIP() << "needs Xvfb and xdotool";
    // Sets DISPLAY for the window, so it has to exist before Run and until after it.
    const Screen screen;
    ASSERT_TRUE(screen.isOpen);
    const TemporaryFolder data;
    int corner = 0;
    bool isResized = false;
    Application::Run({.title = "Grower", .width = 200, .height = 200, .dataFolder = data.path}, [&] {
        Canvas& canvas = Canvas::CreateRoot("Interface");
        // White is what the new corner must show, so a part of the window that was never filled
        // doesn't pass for it.
        Camera::Find(canvas.camera)->background = {1, 1, 1, 1};
        Object& object = Object::Create("grower", &canvas.object);
        object.transform.SetSize({100, 100});
        object.Add<Image>();
        Grower& grower = object.Add<Grower>();
        grower.screen = &screen;
        grower.corner = &corner;
        grower.isResized = &isResized;
    });
    ASSERT_TRUE(isResized);
    EXPECT_EQ(corner, 255);
}

TEST(Application, FitsItsWindowAlsoWhileItStandsStill) {
    Driver driver({.start = [] { Canvas::CreateRoot("Interface"); }});
    driver.SetFocused(false);
    // No frame is run after this, so the canvas must be fitted by the resizing itself: 960 / 540
    // is 16 / 9.
    driver.Resize(960, 540);
    const Transform& canvas = World::Instance().Find("Interface")->transform;
    EXPECT_NEAR(canvas.Width() / canvas.Height(), 16 / 9., .01);
}

TEST(Application, TimeScaleSlowsTheGameAndNotTheClock) {
    Driver driver({});
    const Frame& frame = Frame::Current();
    // frame refers to the running frame and changes with it, so the starting times are copied.
    const double time = frame.time, realTime = frame.realTime;
    Application::Instance().timeScale = .5;
    driver.Run(1);
    EXPECT_NEAR(frame.time - time, .5, 1e-6);
    EXPECT_NEAR(frame.realTime - realTime, 1, 1e-6);
}

}  // namespace
