/*
 * Drives an application through Driver with pointer, keys, wheel, focus and window size, and
 * checks what the input manager, buttons, cameras and start screen make of it. The listeners write
 * into one shared string, so a single comparison covers the kind, number and order of events.
 * Input is followed by frames before the result is read, because it is handled there.
 */
#include "engine/platform/input.h"
#include "engine/content/content.h"
#include "engine/debug/driver.h"
#include "engine/scene/template.h"
#include "engine/ui/canvas.h"
#include "framework/input/input_manager.h"
#include "framework/kinds.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/platform/platform_services.h"
#include "framework/screens/button_scale.h"
#include "framework/settings/app_setting.h"
#include "framework/spare/long_press_event_trigger.h"
#include "framework/spare/screen_shape.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace framework {
namespace {

std::string heard;
// Empties the record while reading it, so that the next case starts with nothing heard.
std::string Take() { return std::exchange(heard, {}); }

struct Ear : Tracked {
    void Begin(float, float) { heard += "begin "; }
    void Move(float, float) { heard += "move "; }
    void End(float, float) { heard += "end "; }
    void Click(float, float) { heard += "click "; }
    void Scale(float notches) { heard += notches > 0 ? "in " : "out "; }
    void KeyDown(int key) { heard += char(key); }
    // Lower-case letters lie 32 above their capitals in ASCII, so the key a is heard as a when it
    // goes down and as A when it comes up.
    void KeyUp(int key) { heard += char(key - 32); }
    void LongPress() { heard += "long "; }
    void ShortPress() { heard += "short "; }
};

TEST(InputManager, ReportsTouchesZoomAndKeys) {
    Driver driver({.start = [] {}});
    Ear ear;
    InputManager& manager = InputManager::Instance();
    manager.onTouchBegin.Add(Bind<&Ear::Begin>(&ear));
    manager.onTouchMove.Add(Bind<&Ear::Move>(&ear));
    manager.onTouchEnd.Add(Bind<&Ear::End>(&ear));
    manager.onClick.Add(Bind<&Ear::Click>(&ear));
    manager.onScale.Add(Bind<&Ear::Scale>(&ear));
    manager.onKeyDown.Add(Bind<&Ear::KeyDown>(&ear));
    manager.onKeyUp.Add(Bind<&Ear::KeyUp>(&ear));
    Input& input = Input::Instance();
    // The cases share one manager and run in order. The one that shuts the modules down must stay
    // last, since nothing is heard after it.
    const struct {
        std::function<void()> play;
        std::string heard;
    } cases[] = {
        {[&] { driver.TapAt(.5, .5); }, "begin click end "},
        {[&] {
             input.MovePointer({100, 100});
             input.PressPointer(true);
             driver.RunFrames(1);
             // Moved by 50 while pressed, so the release no longer makes a click.
             input.MovePointer({150, 100});
             driver.RunFrames(1);
             input.PressPointer(false);
         },
         "begin move end "},
        {[&] {
             input.PressPointer(true);
             driver.RunFrames(1);
             // No release is sent: losing the focus has to end the touch, and without a click.
             driver.SetFocused(false);
             driver.SetFocused(true);
         },
         "begin end "},
        {[&] { driver.Wheel(-2); }, "out "},
        {[&] {
             input.ChangeKey({'a', true});
             // A repeat of a key that is already down must not be heard again, so a single a is
             // expected.
             input.ChangeKey({'a', true, true});
             driver.RunFrames(1);
             input.ChangeKey({'a', false});
         },
         "aA"},
        {[&] {
             input.ChangeKey({'b', true});
             driver.RunFrames(1);
             driver.SetFocused(false);
             driver.SetFocused(true);
         },
         "bB"},
        {[&] {
             GameFrameEntry::Shutdown();
             driver.TapAt(.5, .5);
         },
         ""},
    };
    for (size_t i = 0; i < std::size(cases); ++i) {
        cases[i].play();
        driver.RunFrames(3);
        EXPECT_EQ(Take(), cases[i].heard) << i;
    }
}

TEST(PressEvents, TellALongPressFromAClick) {
    Driver driver({.start = [] {
        RegisterFrameworkKinds();
        Template::FromText(R"(<Image name="pot" w="300" h="300" taps="yes">
                                <Add type="LongPressEventTrigger"/><Add type="ButtonScale"/></Image>)",
                           "Pot")
            ->Instantiate(&Canvas::CreateRoot("Screen").object);
    }});
    Ear ear;
    const Object& pot = *driver.Find("Pot");
    auto& trigger = *pot.Get<LongPressEventTrigger>();
    trigger.onLongPress.Add(Bind<&Ear::LongPress>(&ear));
    trigger.onClick.Add(Bind<&Ear::ShortPress>(&ear));
    Input& input = Input::Instance();
    // The limit for a long press lies between .69 and .75 seconds. A long press gives no click on
    // release, so one word is expected per round.
    for (const auto& [seconds, expected] : {std::pair(.69, "short "), {.75, "long "}, {.1, "short "}}) {
        input.MovePointer(Canvas::ToScreen(pot));
        input.PressPointer(true);
        driver.Run(seconds);
        EXPECT_LT(pot.transform.Scale().x, 1);
        input.PressPointer(false);
        driver.Run(1);
        EXPECT_EQ(Take(), expected) << seconds;
        EXPECT_FLOAT_EQ(pot.transform.Scale().x, 1);
    }

    input.PressPointer(true);
    driver.Run(.2);
    // Hidden between press and release: neither event may come, and the shrunken button must be
    // back at full size once it is shown again.
    driver.Find("Pot")->SetActive(false);
    input.PressPointer(false);
    driver.Run(1);
    trigger.object.SetActive(true);
    driver.Run(1);
    EXPECT_EQ(Take(), "") << "the button was hidden while it was pressed";
    EXPECT_FLOAT_EQ(pot.transform.Scale().x, 1);

    auto& repeating = *pot.Get<ButtonScale>();
    repeating.IsRepeating = true;
    input.PressPointer(true);
    driver.Run(.2);
    EXPECT_FLOAT_EQ(pot.transform.Scale().x, 1) << "a repeating button must not shrink when it is pressed";
    // Starts a short pulse: the button is smaller after .05 seconds and back at 1 after another
    // .2, although the pointer is still down.
    repeating.OnHold();
    driver.Run(.05);
    EXPECT_LT(pot.transform.Scale().x, 1) << "a repeating button must pulse each time it acts";
    driver.Run(.2);
    EXPECT_FLOAT_EQ(pot.transform.Scale().x, 1);
    input.PressPointer(false);
}

TEST(ScreenShape, FollowsTheWindow) {
    Driver driver({.start = [] {
        RegisterFrameworkKinds();
        Object& root = Canvas::CreateRoot("Screen").object;
        Template::FromText(R"(<Rect anchor="fill"><Add type="AdaptiveBangs" IsNeedAdaptiveBangs="yes"/></Rect>)",
                           "Panel")
            ->Instantiate(&root);
        Object& eye = Object::Create("Eye");
        eye.Add<Camera>().size = 5;
        eye.Add<CameraAdjust>();
    }});
    // A window narrower than 9:16 enlarges the camera so that the same width stays in view: 5 *
    // 1170 / 960 = 6.09375. The others keep 5. In the two long windows a margin of 85 is taken off
    // the top when upright and off the left when lying on its side.
    const struct {
        int width, height;
        float size, left, top;
    } windows[] = {{540, 960, 5, 0, 0}, {540, 1170, 6.09375f, 0, -85}, {1170, 540, 5, 85, 0}, {768, 1024, 5, 0, 0}};
    for (const auto& window : windows) {
        driver.Resize(window.width, window.height);
        driver.RunFrames(2);
        EXPECT_FLOAT_EQ(driver.Find("Eye")->Get<Camera>()->size, window.size);
        const Transform& panel = driver.Find("Panel")->transform;
        EXPECT_EQ(panel.OffsetMin(), Vec2(window.left, 0));
        EXPECT_EQ(panel.OffsetMax(), Vec2(0, window.top));
        // Left and top are equal only where both are 0, so this expects true just for the windows
        // with a margin.
        EXPECT_EQ(AppSetting::Instance().IsBangs, window.left != window.top);
    }
}

/// Fails at the first start and succeeds at the second.
struct Stubborn : GameFrameModule {
    // A retry has to call Init on this same module, or tries would begin at 0 and it would fail
    // again.
    void Init() override { ++tries < 2 ? Fail("The garden gate is stuck") : Ready(); }
    int tries = 0;
};

struct AustrianDevice : PlatformServices {
    // The region must not matter: German text is expected for Austria too.
    std::string LanguageCode() override { return "de-at"; }
};

TEST(StartFailure, CanBeTriedAgain) {
    Driver driver({.start = [] {
        PlatformServices::Install(std::make_unique<AustrianDevice>());
        GameFrameEntry::Initialize(GameFrameEntry::GetModule<Stubborn>());
    }});
    driver.Run(.6);
    EXPECT_EQ(driver.log.Count("The garden gate is stuck", Severity::Error), 1);
    EXPECT_THAT(driver.TextOf("texMessage"), testing::HasSubstr("Das Spiel"));
    EXPECT_TRUE(driver.Tap("btnRetry"));
    driver.RunFrames(2);
    EXPECT_TRUE(GameFrameEntry::GetModule<Stubborn>().IsInit);
    EXPECT_FALSE(driver.IsShown("btnRetry"));
}

TEST(StartFailure, WithoutTheContentEndsTheApplication) {
    Driver driver({.start = [] {
        Content::Instance().Open("nowhere.pack");
        GameFrameEntry::Initialize(GameFrameEntry::GetModule<Stubborn>());
    }});
    // With the content pack absent, the failed start must end the application while Driver is
    // still being constructed, as no frame is run here.
    EXPECT_TRUE(Application::Instance().IsQuitting());
    EXPECT_EQ(driver.log.Count("install it again", Severity::Error), 1);
}

}  // namespace
}  // namespace framework
