/*
 * Plays a small interface through a Driver, which starts it, taps, presses keys, lets time pass
 * and reads texts back, and checks what a user would see. ShowScene is the usual start function;
 * it builds a label that counts the taps on its button, so the number tells how many taps arrived
 * since the last start. Some tests feed written scripts to the driver through Drive, others look
 * at the debug windows or at the renderer's pixels. The driver deletes its data folder when it is
 * destroyed, so what a run produced is read while its driver still exists.
 */
#include "engine/debug/driver.h"

#include "engine/application/renderer.h"
#include "engine/core/clock.h"
#include "engine/core/random.h"
#include "engine/debug/debug_windows.h"
#include "engine/debug/drive_script.h"
#include "engine/platform/files.h"
#include "engine/platform/window.h"
#include "engine/scene/template.h"
#include "engine/ui/button.h"
#include "engine/ui/canvas.h"
#include "engine/ui/text.h"

#include <SDL_keycode.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <sstream>
#include <tuple>

using namespace engine;

namespace {

// btnUnder and cover share a position, but cover is larger both ways and comes later, so it lies
// above the whole button. btnAway isn't hidden itself, only its parent is.
constexpr const char* scene = R"(
<Rect anchor="fill">
  <Button name="btnCount" w="400" h="120" y="300"><Text name="textCount" text="0"/></Button>
  <Button name="btnUnder" w="400" h="120" y="-300"/>
  <Image name="cover" w="600" h="300" y="-300" taps="yes"/>
  <Rect name="away" hidden="yes"><Button name="btnAway" w="100" h="100"/></Rect>
</Rect>)";

void ShowScene() {
    Object& root = Canvas::CreateRoot("Screen").object;
    Object& screen = Template::FromText(scene, "DriverScene")->Instantiate(&root);
    Text* count = screen.FindBelow("textCount")->Get<Text>();
    screen.FindBelow("btnCount")->Get<Button>()->clicked.Add(Delegate<void()>(count, [count] {
        // std::stoi throws if the words don't begin with a number, so the label must hold one
        // whenever the button is tapped.
        count->SetWords(std::to_string(std::stoi(count->Words()) + 1));
    }));
}

TEST(Driver, TapsWhatCanBeHitAndSaysWhyNot) {
    Driver driver({.start = ShowScene});
    EXPECT_TRUE(driver.Tap("btnCount"));
    EXPECT_TRUE(driver.Tap("DriverScene/textCount"))
        << "tapping a label taps its button, and a path may leave out parents";
    // The button has no words of its own, so the text comes from the label inside it. The two taps
    // above raised it from 0 to 2.
    EXPECT_EQ(driver.TextOf("btnCount"), "2");

    EXPECT_FALSE(driver.Tap("btnUnder"));
    EXPECT_EQ(driver.log.Count("cover' lies above it"), 1);
    EXPECT_FALSE(driver.Tap("btnAway"));
    EXPECT_FALSE(driver.IsShown("btnAway"));

    driver.Resize(1600, 900);
    EXPECT_TRUE(driver.Tap("btnCount")) << "taps must also work after the window was resized";
    EXPECT_EQ(driver.TextOf("btnCount"), "3");
}

TEST(Driver, PicturesAreUpToDateAlsoAfterALongRest) {
    Driver driver({.start = ShowScene, .width = 108, .height = 192});
    const std::string path = Files::DataFolder() + "/picture.png";
    const auto picture = [&] {
        driver.Run(1);
        EXPECT_TRUE(driver.SavePicture(path));
        // The pixels come from the renderer; of the file it is only checked that saving succeeded.
        return Renderer::Instance().Screenshot().data;
    };
    // This first picture ends a whole second without changes, so the new words must wake up the
    // drawing.
    const auto before = picture();
    driver.Find("textCount")->Get<Text>()->SetWords("8");
    EXPECT_NE(picture(), before);
}

TEST(Driver, StartsEveryRunWithTheSameTimeAndSeedAndNoFiles) {
    std::string folder;
    const auto play = [&] {
        Driver driver({.time = 1'000'000, .seed = 7});
        folder = Files::DataFolder();
        EXPECT_FALSE(Files::Exists(folder + "/save")) << "the files of the previous run must be gone";
        Files::Write(folder + "/save", "x");
        driver.Run(1.5);
        // These are read before the driver is destroyed at the end of play, which also deletes the
        // folder that is checked below.
        return std::tuple(Clock::WallTime(), Frame::Current().realTime, Random::Shared().Int(0, 1'000'000));
    };
    const auto first = play();
    EXPECT_FALSE(Files::Exists(folder)) << "the driver deletes its temporary folder";
    EXPECT_EQ(first, play());
    // The wall time is in milliseconds: 1'000'000 plus the 1.5 seconds of the run is 1'001'500,
    // give or take about a frame.
    EXPECT_NEAR(double(std::get<0>(first)), 1'001'500, 20);
}

TEST(Driver, ComingBackOnAnotherDayKeepsTheFiles) {
    std::string days;
    Driver driver({.start = [&days] {
        const std::tm now = Clock::ToLocal(Clock::WallTime());
        // tm_yday counts from 0, hence the 1. Each start appends its day to the file, so a first
        // start on day N followed by the script leaves "N 46 3 ", provided that the file survives
        // the restarts.
        days = Files::Read(Files::DataFolder() + "/days").value_or("") + std::to_string(now.tm_yday + 1) + ' ';
        Files::Write(Files::DataFolder() + "/days", days);
        ShowScene();
    }});
    // The size is set before the script restarts the application, to show that it outlasts both
    // changes of the day.
    driver.Resize(300, 500);
    // After day 3 the count is 0 again because the start function builds a new label, although the
    // files are kept.
    std::istringstream script("day 46\ntap btnCount\nexpect textCount 1\nrun 2\nday 3\nexpect textCount 0\n");
    EXPECT_EQ(Drive(driver, script, "script"), 0);
    EXPECT_TRUE(days.ends_with(" 46 3 ")) << days;
    EXPECT_EQ(Window::Instance().Size(), Vec2(300, 500));
}

TEST(Driver, ScriptsNameTheLineThatFailed) {
    Driver driver({.start = ShowScene});
    std::istringstream good("# counts\ntap btnCount\n\n  run 0.2\nexpect textCount 1\nabsent btnAway\n");
    EXPECT_EQ(Drive(driver, good, "good"), 0);

    std::istringstream bad(
        "expect textCount 5\njump\nrun fast\nexpect btnAway\ntap btnCount twice\nquit\ntap nothing\n");
    EXPECT_EQ(Drive(driver, bad, "bad"), 1);
    for (const auto line :
         {"bad:1: textCount says '1'", "bad:2: unknown command 'jump'", "bad:3: 'fast' is not a number",
          "bad:4: btnAway is not shown", "bad:5: unexpected argument 'twice'"})
        EXPECT_EQ(driver.log.Count(line, Severity::Error), 1) << line;
    EXPECT_EQ(driver.log.Count("bad:7"), 0) << "no command runs after quit";

    std::istringstream late("run 1\n");
    EXPECT_EQ(Drive(driver, late, "late"), 1) << "a script can't run after the application quit";
}

TEST(DebugWindows, TakeThePointerOnlyWhereTheyStand) {
    Driver driver({.start = ShowScene});
    int pictures = 0;
    DebugWindows::Instance().Add("Test", [&] { ++pictures; });
    driver.Run(.1);
    EXPECT_EQ(pictures, 0) << "pages are not drawn while the window is closed";

    driver.Press(SDLK_F1);
    driver.Run(.1);
    EXPECT_TRUE(DebugWindows::Instance().IsOpen());
    // The result is left aside because the count below tells whether the tap reached the button.
    driver.Tap("btnCount");
    EXPECT_EQ(driver.TextOf("btnCount"), "0") << "the debug window covers the button";
    EXPECT_EQ(pictures, 0) << "only the selected page is drawn";
    EXPECT_TRUE(DebugWindows::Instance().Select("Test"));
    driver.Run(.1);
    EXPECT_GT(pictures, 0);
    // The page refers to the local variable pictures, which is destroyed before the driver, so it
    // is removed while both exist.
    EXPECT_TRUE(DebugWindows::Instance().Remove("Test"));
    EXPECT_FALSE(DebugWindows::Instance().Select("Test"));
    driver.Press(SDLK_F1);
    driver.Tap("btnCount");
    EXPECT_EQ(driver.TextOf("btnCount"), "1");
}

TEST(DebugWindows, KeepTheirPlaceWhereFewerPixelsAreDrawn) {
    Driver driver({.start = ShowScene});
    driver.DrawPixels();
    driver.Press(SDLK_F1);
    const auto title = [&](float scale) {
        Renderer::Instance().scale = scale;
        driver.Run(.1);
        const Pixels picture = Renderer::Instance().Screenshot();
        // This is the pixel in the middle of row 4. With a width of 100 and 4 channels it starts
        // at (400 + 50) * 4 = 1800. The width is taken from the picture itself, since it may
        // depend on the scale.
        const auto pixel = picture.data.begin() + (4 * picture.width + picture.width / 2) * picture.channels;
        return std::vector(pixel, pixel + picture.channels);
    };
    // Each call sets its own scale, so it doesn't matter which argument is evaluated first.
    EXPECT_EQ(title(.5f), title(1)) << "the title bar must stay visible at a lower resolution";
}

}  // namespace
