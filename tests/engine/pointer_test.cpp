/*
 * Plays scripted pointer input against small interfaces and scenes and checks which events arrive,
 * and in what order. The fixture opens a window with a root canvas, Add() puts widgets into it,
 * and Play() sends one input step a frame through Input and then PointerEvents. Listeners append
 * to one shared string, which Play() returns and empties. The pointer's place and a held button
 * carry over from one script to the next, so the order of scripts in a test matters. Play()
 * advances no time, so tests of quick taps, animations and gliding lists do that themselves.
 */
#include "engine/core/clock.h"
#include "engine/motion/motion.h"
#include "engine/physics/box.h"
#include "engine/platform/input.h"
#include "engine/platform/window.h"
#include "engine/scene/world.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/button.h"
#include "engine/ui/canvas.h"
#include "engine/ui/hit_area.h"
#include "engine/ui/image.h"
#include "engine/ui/input_block.h"
#include "engine/ui/scroll.h"
#include "engine/ui/slider.h"

#include <gtest/gtest.h>

#include <array>
#include <optional>
#include <sstream>

namespace engine {
namespace {

// Shared by the listeners, so that the order of events between different objects shows. It
// outlives a test, which is why SetUp() empties it.
std::string told;

// Indexed by the numeric value of a PointerKind, so the names must stay in the order of that
// enumeration.
constexpr std::array<std::string_view, 14> kindNames{"enter",  "exit",     "down",     "up",   "click",
                                                     "begin",  "drag",     "end",      "drop", "scroll",
                                                     "select", "deselect", "selected", "move"};

/// Records the events that it gets.
struct Listener : Component, PointerHandler {
    // The kinds to accept, as names separated by single spaces. A kind that is missing here counts
    // as not handled, so another object may get the event instead: a row without "begin" leaves
    // dragging to the list around it.
    std::string_view kinds;
    bool Handles(PointerKind kind) const override {
        // The spaces around both strings make whole words match. Without them, "select" would also
        // be found in "deselect" and "selected".
        return (" " + std::string(kinds) + " ").find(" " + std::string(kindNames[int(kind)]) + " ") !=
               std::string::npos;
    }
    void OnPointer(PointerKind kind, const PointerEvent&) override {
        // The separator depends on whether anything was told before, so the first event has no
        // comma in front of it.
        told += (told.empty() ? "" : ", ") + object.name + " " + std::string(kindNames[int(kind)]);
    }
};

/// A canvas of 1080 by 1920 units on 540 by 960 pixels.
class PointerTest : public testing::Test {
protected:
    // The session is a member and therefore exists before this runs. The window has to be open
    // before the canvas is made, as the scaler fits the canvas to its pixels.
    void SetUp() override {
        told.clear();
        ASSERT_TRUE(Window::Instance().Open("", 540, 960, true));
        World::Instance();
        canvas = &Canvas::CreateRoot("Canvas").object;
        canvas->Get<CanvasScaler>()->Fit();
    }

    // The widget gets a HitArea even if no kinds are given. It then has no Listener and appears in
    // no list of events, but it can still cover what lies below or carry a Button, Slider or
    // Scroll.
    Object& Add(std::string name, Object& parent, Vec2 place, Vec2 size, std::string_view kinds = {}) {
        Object& object = Object::Create(std::move(name), &parent);
        object.transform.SetAnchoredPosition(place);
        object.transform.SetSize(size);
        object.Add<HitArea>();
        if (!kinds.empty()) object.Add<Listener>().kinds = kinds;
        return object;
    }

    /// Plays a script, one step a frame, and returns the events. "x y" moves the pointer there, in units from the
    /// middle; "down" and "up" press and release the button; "lost" takes the window's focus; "tap x y" presses as soon
    /// as the pointer arrives, as fingers do.
    std::string Play(const std::string& script) {
        // A step ends with one BeginFrame() and one Step(), in this order, so that PointerEvents
        // sees the input of the same frame. Moving and pressing in separate steps therefore takes
        // two frames, while a tap does both in one.
        Input& input = Input::Instance();
        std::istringstream words(script);
        for (std::string word; words >> word;) {
            // For a tap, this also reads the next word, so that `word` holds x below, just as it
            // does for a plain move.
            const bool isTap = word == "tap" && words >> word;
            if (word == "lost") {
                input.Forget();
            } else if (word == "down" || word == "up") {
                input.PressPointer(word == "down");
            } else {
                float y = 0;
                words >> y;
                // Two units make one pixel and (270, 480) is the middle of the window. For
                // example, "0 300" becomes the pixel (270, 630).
                input.MovePointer(Vec2(std::stof(word), y) / 2.f + Vec2(270, 480));
                if (isTap) input.PressPointer(true);
            }
            input.BeginFrame();
            PointerEvents::Instance().Step();
        }
        // Returns the events and leaves an empty string, so a test can discard the events of a
        // preparing step by ignoring the result.
        return std::exchange(told, {});
    }

    // Declared first, so it is destroyed last among the members of this fixture.
    Session session;
    Object* canvas = nullptr;
};

// The row lies in the list and handles no drags, so a drag that starts on it goes to the list. The
// row is then released without a click. The cup handles both clicks and drags and is still clicked
// if the pointer is over it at the end.
TEST_F(PointerTest, TellsEventsInOrder) {
    Object& list = Add("list", *canvas, {0, 0}, {400, 400}, "begin drag end drop");
    Add("row", list, {0, 0}, {400, 100}, "down up click");
    Add("cup", *canvas, {0, 600}, {200, 200}, "enter exit down up click begin drag end drop");
    Add("goal", *canvas, {400, 600}, {200, 200}, "enter exit drop");

    // The cases share one pointer. The seventh starts with "cup exit" because the sixth left the
    // pointer on the cup at (60, 600). A move by 40 units is 20 pixels and starts a drag. At (0,
    // 40) the list is still below the pointer and gets the drop, but at (0, 300) it isn't, as it
    // ends at 200. Losing the focus ends a press without a click and a drag without a drop.
    const struct {
        const char *script, *events;
    } cases[] = {
        {"0 0 down up", "row down, row up, row click"},
        {"0 0 down 10 0 up", "row down, row up, row click"},  // five pixels are no drag
        {"300 300 tap 0 0 up", "row down, row up, row click"},
        {"0 0 down 0 300 up", "row down, list begin, row up, list drag, list end"},
        {"0 0 down 0 40 up", "row down, list begin, row up, list drag, list drop, list end"},
        {"0 600 down 60 600 up", "cup enter, cup down, cup begin, cup drag, cup up, cup click, cup drop, cup end"},
        {"400 600 0 600 down 400 600 up 0 0",
         "cup exit, goal enter, goal exit, cup enter, cup down, cup exit, goal enter, cup begin, cup drag, cup up, "
         "goal drop, cup end, goal exit"},
        {"0 150 down 0 0 up", "list begin, list drag, list drop, list end"},
        {"0 0 down lost", "row down, row up"},
        {"0 0 down 0 40 lost", "row down, list begin, row up, list drag, list end"},
    };
    for (const auto& [script, events] : cases) EXPECT_EQ(Play(script), events) << script;
}

/// Whatever is drawn on top is hit first, whether it is a widget or a box.
TEST_F(PointerTest, BoxesInASceneGetEventsWhereNoWidgetLiesAbove) {
    // Makes a perspective camera that shows a single layer. Its depth decides whether that layer
    // is drawn below the interface, as with -1, or above it, as with 10.
    const auto addEye = [](float depth, int layer) {
        Camera& eye = Object::Create("eye").Add<Camera>();
        eye.transform.SetPosition({0, 0, -20});
        eye.orthographic = false;
        eye.depth = depth;
        eye.visibleLayers = 1u << layer;
        return &eye;
    };
    addEye(-1, 0);
    Object& house = Object::Create("house");
    house.Add<Box>().size = Vec3(4);
    house.Add<Listener>().kinds = "down up click begin drag end";
    EXPECT_EQ(Play("0 0 down 10 0 up"), "house down, house up, house click");
    EXPECT_EQ(Play("0 0 down 40 0 up"), "house down, house begin, house drag, house up, house click, house end");
    // Hit() ignores the box although the same place has just sent events to it, so the two
    // questions must be kept apart.
    EXPECT_FALSE(PointerEvents::Instance().Hit({270, 480}))
        << "a box in the scene doesn't count as part of the interface";

    Add("panel", *canvas, {0, 0}, {200, 200}, "down");
    PointerEvents::Instance().Look();
    EXPECT_EQ(Play("0 0 down up"), "panel down");
    // The camera made first shows layer 0 alone, so the house vanishes from view until a camera
    // for layer 5 is added.
    house.layer = 5;
    EXPECT_EQ(Play("0 0 down up"), "panel down") << "no camera shows the house";
    addEye(10, 5);
    EXPECT_EQ(Play("0 0 down up"), "house down, house up, house click") << "the house is now drawn above the interface";
}

// The camera looks down at the panel at 45 degrees, so a hit has to go through the camera's
// perspective instead of the flat layout of the root canvas.
TEST_F(PointerTest, PanelsInASceneAreHitThroughItsCamera) {
    Camera& eye = Object::Create("eye").Add<Camera>();
    eye.transform.SetPosition({0, 20, -20});
    eye.transform.SetAngles({45, 0, 0});
    eye.orthographic = false;
    eye.depth = -1;
    Object& panel = Object::Create("panel");
    panel.Add<Canvas>().camera = "";
    panel.transform.SetPosition({3, 0, 0});
    panel.transform.SetAngles({45, 0, 0});
    panel.transform.SetScale(.05f);
    Add("build", panel, {20, 0}, {20, 20}, "click");
    // The button lies 20 units right of the panel's middle, which is 20 * .05 = 1 in the world, so
    // its middle is at 3 + 1 = 4. Turning the panel about the x axis doesn't change that.
    const Vec2 place = eye.ToScreen({4, 0, 0});
    // The reverse of what Play() does with its numbers, so that the pointer lands on `place`
    // again.
    const Vec2 units = (place - Vec2(270, 480)) * 2.f;
    EXPECT_EQ(Play(fmt::format("{} {} down up", units.x, units.y)), "build click");
    EXPECT_TRUE(PointerEvents::Instance().Hit(place)) << "the panel in the scene counts as part of the interface";
}

TEST_F(PointerTest, TheBackKeyPressesTheFrontmostBackButton) {
    std::string pressed;
    // `name` is captured by value, because the callback is called after this function has
    // returned. `pressed` belongs to the test and outlives the calls.
    const auto add = [&](Object& parent, std::string name) {
        Button& button = Add(name, parent, {200, 0}, {100, 100}).Add<Button>();
        button.leadsBack = true;
        button.clicked.Add(Delegate<void()>(&button, [&pressed, name] { pressed += name + " "; }));
        return &button;
    };
    Transform& settings = add(*canvas, "settings")->transform;
    // The screen ends 960 units above the middle. The button's middle at 1000 lies beyond that,
    // although its lower edge at 950 is still inside.
    settings.SetAnchoredPosition({200, 1000});
    EXPECT_FALSE(Button::PressBack()) << "the button is outside the screen";
    settings.SetAnchoredPosition({200, 0});
    EXPECT_TRUE(Button::PressBack());
    // Covers -450 to 450 in both directions and thus the whole settings button, which reaches from
    // 150 to 250. It has no button itself, so the back key finds nothing to press.
    Object& question = Add("question", *canvas, {0, 0}, {900, 900});
    EXPECT_FALSE(Button::PressBack()) << "the question covers the settings button";
    Button* close = add(question, "close");
    EXPECT_TRUE(Button::PressBack());
    // An unusable button in front doesn't pass the key on to the settings button, which the
    // question still covers.
    close->SetUsable(false);
    EXPECT_FALSE(Button::PressBack());
    // Removes the question at once, so the next call already finds the settings button uncovered.
    question.DestroyNow();
    EXPECT_TRUE(Button::PressBack());
    EXPECT_EQ(pressed, "settings close settings ");
}

TEST_F(PointerTest, AQuickSecondTapDoesNotReachWhatTheFirstOpened) {
    Add("back", *canvas, {0, 0}, {400, 400}, "click");
    Object& offer = Add("offer", *canvas, {0, 0}, {400, 400}, "down click drag");
    offer.SetActive(false);
    // Lets the given seconds pass before the script. The frames of the script add no time, so a
    // press and its release happen at the same moment.
    const auto tapAfter = [&](double seconds, const std::string& script = "0 0 down up") {
        Frame::Current().Begin(seconds, seconds);
        return Play(script);
    };
    EXPECT_EQ(tapAfter(1), "back click");
    // The offer appears .1 seconds after the tap on "back" and is touched .1 seconds later. Its
    // "down" and "click" are held back, but the drag gets through.
    Frame::Current().Begin(.1, .1);
    offer.SetActive(true);
    EXPECT_EQ(tapAfter(.1, "0 0 down 40 0 up"), "offer drag") << "quick drags are not ignored";
    EXPECT_EQ(tapAfter(.2), "offer down, offer click") << "the offer was already visible at the previous tap";

    offer.SetActive(false);
    // Counts as the first tap of a new pair. It reaches "back", as the offer is hidden, and its
    // events are dropped.
    tapAfter(1);
    Frame::Current().Begin(.1, .1);
    offer.SetActive(true);
    EXPECT_EQ(tapAfter(.1), "");
    offer.SetActive(false);
    // The last tap is now 1.02 seconds old when the next one comes, so it doesn't matter that the
    // offer has been visible for just .02 seconds.
    Frame::Current().Begin(1, 1);
    offer.SetActive(true);
    EXPECT_EQ(tapAfter(.02), "offer down, offer click")
        << "without another tap shortly before, a tap counts immediately";
}

// "back" covers x from -200 to 200 and the settings button below it reaches to 300 on both sides.
// Hiding "back" after its click uncovers the settings button under a resting finger.
TEST_F(PointerTest, ADoubleClickReachesOnlyOneWidgetEvenIfItDisappears) {
    Add("settings", *canvas, {0, 0}, {600, 400}, "click");
    Object& back = Add("back", *canvas, {0, 0}, {400, 400}, "click");
    const auto tap = [&](double after, const char* script) {
        Frame::Current().Begin(after, after);
        return Play(script);
    };
    // Brings about the same start for each check: one counted tap on "back", a second after the
    // previous tap, which then makes "back" disappear.
    const auto goBack = [&] {
        back.SetActive(true);
        EXPECT_EQ(tap(1, "0 0 down up"), "back click");
        back.SetActive(false);
    };
    EXPECT_EQ(tap(1, "190 0 down up"), "back click");
    EXPECT_EQ(tap(.1, "210 0 down up"), "settings click") << "both buttons are still visible";
    goBack();
    // Ten units are 5 pixels, which is near enough to count as the same place.
    EXPECT_EQ(tap(.2, "10 0 down up"), "");
    EXPECT_TRUE(PointerEvents::Instance().IsLeftOver());
    EXPECT_EQ(tap(.2, "0 0 down up"), "settings click") << "a further tap is intended";
    goBack();
    // These taps come .15 and .3 seconds after the one that closed "back" and are both ignored.
    // The next comes after .45 seconds and counts. The two calls are alike, so it makes no
    // difference which operand is evaluated first.
    EXPECT_EQ(tap(.15, "0 0 down up") + tap(.15, "0 0 down up"), "")
        << "the third tap of a quick series is ignored like the second";
    EXPECT_EQ(tap(.15, "0 0 down up"), "settings click");
    goBack();
    // 80 units are 40 pixels, so the place differs enough even though just .2 seconds have passed.
    EXPECT_EQ(tap(.2, "80 0 down up"), "settings click") << "a tap at another place is intended";
    goBack();
    EXPECT_EQ(tap(.5, "0 0 down up"), "settings click");
    EXPECT_FALSE(PointerEvents::Instance().IsLeftOver());
}

TEST_F(PointerTest, NothingIsReachedDuringAnInputBlock) {
    Add("cup", *canvas, {0, 0}, {200, 200}, "down up click drag");
    // The copy blocks on its own: input stays blocked until both are gone, whichever ends first.
    std::optional<InputBlock> first(std::in_place), second = first;
    first.reset();
    EXPECT_EQ(Play("0 0 down"), "") << "the second block is still active";
    second.reset();
    EXPECT_EQ(Play("0 0 up"), "") << "the touch began during the block";
    EXPECT_EQ(Play("0 0 down"), "cup down");
    // A block that starts during a press still lets the cup get its "up", so it doesn't stay
    // pressed, but the click is withheld.
    second.emplace();
    EXPECT_EQ(Play("0 0 up"), "cup up");
    second.reset();
    EXPECT_EQ(Play("0 0 down up"), "cup down, cup up, cup click");
}

// Goes through what decides who is on top, one property at a time. Most steps put their change
// back, so the next result depends on one property alone.
TEST_F(PointerTest, HitsWhatIsDrawnOnTop) {
    Object& below = Add("below", *canvas, {0, 0}, {400, 400}, "click");
    Object& above = Add("above", *canvas, {0, 0}, {400, 400}, "click");
    const auto tap = [&] {
        PointerEvents::Instance().Look();
        return Play("0 0 down up");
    };
    EXPECT_EQ(tap(), "above click");

    // Its own canvas with a higher order lifts "below" over "above", which was added later and
    // would otherwise win.
    Canvas& sheet = below.Add<Canvas>();
    sheet.order = 5;
    EXPECT_EQ(tap(), "below click");
    sheet.taps = false;
    EXPECT_EQ(tap(), "above click");
    sheet.taps = true;
    // At a scale of 0 the widget has no extent on the screen and must not be hit.
    below.transform.SetScale(0);
    EXPECT_EQ(tap(), "above click");
    below.transform.SetScale(1);
    AlphaGroup& group = below.Add<AlphaGroup>();
    group.taps = false;
    EXPECT_EQ(tap(), "above click");
    group.taps = true;
    EXPECT_EQ(tap(), "below click");

    // The canvas of a later camera lies above, whatever its order is.
    Canvas& stage = Object::Create("stage").Add<Canvas>();
    // The canvas refers to its camera by name, so the object made next has to bear exactly this
    // name.
    stage.camera = "StageCamera";
    Camera& eye = Object::Create(stage.camera).Add<Camera>();
    eye.orthographic = false;
    eye.depth = 1;
    eye.transform.SetPosition({0, 0, -5});
    Add("near", stage.object, {0, 0}, {1, 1}, "click");
    EXPECT_EQ(tap(), "near click");
    // The three are "near", "below" and "above": HitAll() also returns what is covered.
    EXPECT_EQ(PointerEvents::Instance().HitAll({270, 480}).size(), 3);
    eye.transform.SetAngles({0, 180, 0});
    EXPECT_EQ(tap(), "below click") << "the nearer object is behind the camera";
    eye.transform.SetAngles({0, 0, 0});
    eye.depth = -1;
    EXPECT_EQ(tap(), "below click");
    stage.object.Destroy();

    below.Destroy();
    above.Get<HitArea>()->takesTaps = false;
    // The numbers are pairs of x and y: a triangle with its base at y = -200 and its tip at (0,
    // -50). The middle of the widget lies above the tip and misses. At y = -100 the triangle is
    // about 133 units wide, so (0, -100) hits.
    above.Add<PolygonArea>().corners = {-200, -200, 200, -200, 0, -50};
    EXPECT_EQ(tap(), "");
    EXPECT_EQ(Play("0 -100 down up"), "above click");
    above.Destroy();

    // An image can let taps through where it is transparent.
    Image& ring = Add("ring", *canvas, {0, 0}, {400, 400}, "click").Add<Image>();
    // The rectangular area would take the tap wherever the image is transparent, so it is switched
    // off and the image decides.
    ring.object.Get<HitArea>()->takesTaps = false;
    ring.takesTaps = true;
    // Three pixels in a row, the middle one with an alpha of 50 / 255, about .2. It is hit at
    // first, but not once .3 is required. Over 400 units each pixel is about 133 wide, so x = 150
    // falls on the opaque right one.
    const auto texture = std::make_shared<Texture>(Pixels{3, 1, 4, {255, 0, 0, 255, 0, 0, 0, 50, 255, 0, 0, 255}});
    ring.SetSprite(std::make_shared<Sprite>(Sprite{"ring", texture, {{0, 0}, {3, 1}}, {3, 1}}));
    EXPECT_EQ(tap(), "ring click");
    ring.leastHitAlpha = .3f;
    EXPECT_EQ(tap(), "");
    EXPECT_EQ(Play("150 0 down up"), "ring click");
}

TEST_F(PointerTest, AButtonSinksButItsAreaStays) {
    Object& object = Add("button", *canvas, {0, 0}, {200, 100});
    Button& button = object.Add<Button>();
    int clicks = 0;
    button.clicked.Add({&button, [&] { ++clicks; }});
    // One unit below the upper edge at 50. If the area sank with the image by more than that, the
    // button would lose the pointer.
    Play("0 49 down");
    // Lets the animation run for .2 seconds before it looks. Column 3 of a matrix holds the
    // translation, so this compares where the button is drawn with where it is laid out.
    const auto isSunk = [&] {
        Motion::Instance().Step(.2f, .2f);
        return object.transform.Drawn()[3].y < object.transform.ToWorld()[3].y;
    };
    EXPECT_TRUE(isSunk());
    Play("0 300");
    EXPECT_FALSE(isSunk()) << "releasing the finger there would not press the button";
    Play("0 49");
    EXPECT_TRUE(isSunk());
    Play("up");
    EXPECT_EQ(clicks, 1);
    EXPECT_FALSE(isSunk());

    button.SetUsable(false);
    Play("down up");
    EXPECT_EQ(clicks, 1);
    // The button shows that it is unusable through a material on its area, which must be gone
    // again once it is usable.
    EXPECT_TRUE(object.Get<HitArea>()->GetMaterial());
    button.SetUsable(true);
    EXPECT_FALSE(object.Get<HitArea>()->GetMaterial());
    // A group further up disables the button too, without a call to SetUsable().
    canvas->Add<AlphaGroup>().usable = false;
    Play("down up");
    EXPECT_EQ(clicks, 1);
}

TEST_F(PointerTest, ASliderFollowsThePointer) {
    Slider& slider = Add("slider", *canvas, {0, 0}, {400, 50}).Add<Slider>();
    slider.SetRange(0, 10, true);
    // The slider reaches from -200 to 200, so 104 is at 304 / 400 = .76 of its width. That makes
    // 7.6 of 10, rounded to 8. A pointer beyond the left end gives the lowest value.
    Play("104 0 down");
    EXPECT_EQ(slider.Value(), 8);
    Play("-500 0 up");
    EXPECT_EQ(slider.Value(), 0);
}

TEST_F(PointerTest, AListFollowsTheFingerGlidesAndReturns) {
    Object& view = Add("view", *canvas, {0, 0}, {400, 400});
    Object& content = Object::Create("content", &view);
    // Anchor and pivot at the upper edge make y = 0 the start of the list, with 1000 - 400 = 600
    // units left to scroll.
    content.transform.SetAnchor({.5f, 1});
    content.transform.SetPivot({.5f, 1});
    content.transform.SetSize({400, 1000});
    Scroll& scroll = view.Add<Scroll>();
    int changes = 0;
    scroll.changed.Add({&scroll, [&](Vec2) { ++changes; }});
    // The clock is set by hand from here on, so that speeds don't depend on how fast the test
    // runs. Release() at the end gives it back.
    Clock::Set(0);
    const auto run = [&](int frames) {
        for (int i = 0; i < frames; ++i) {
            Clock::Advance(1 / 60.);
            World::Instance().Start();
            World::Instance().Step(1 / 60.f);
            World::Instance().LateStep(1 / 60.f);
        }
    };
    run(1);
    EXPECT_EQ(scroll.Position().y, 1);

    Play("0 0 down 50 100");
    EXPECT_EQ(content.transform.AnchoredPosition().x, 0);
    EXPECT_NEAR(content.transform.AnchoredPosition().y, 100, .01f) << "the content must follow the finger exactly";
    run(1);
    Play("up");
    run(30);
    EXPECT_GT(content.transform.AnchoredPosition().y, 110);
    EXPECT_GT(changes, 5);

    scroll.SetPosition({0, 1});
    // The finger moves down by 200 units at the start of the list, where nothing is left to
    // scroll, so the content follows less than the whole way.
    Play("0 100 down 0 -100");
    EXPECT_LT(content.transform.AnchoredPosition().y, -20) << "the list can be pulled a little beyond its end";
    EXPECT_GT(content.transform.AnchoredPosition().y, -150);
    run(1);
    Play("up");
    run(3);
    const float caught = content.transform.AnchoredPosition().y;
    EXPECT_LT(caught, -20);
    Play("down 0 -120");
    EXPECT_LT(content.transform.AnchoredPosition().y, caught)
        << "a list that is caught while it returns follows the finger from there";
    Play("up");
    run(90);
    EXPECT_NEAR(content.transform.AnchoredPosition().y, 0, .2f);

    changes = 0;
    // Turning the wheel only records the input. The frame played next passes it to the list, which
    // then moves smoothly by about 160 units.
    Input::Instance().TurnWheel({0, -1});
    Play("0 0");
    run(60);
    EXPECT_NEAR(content.transform.AnchoredPosition().y, 160, 2);
    EXPECT_GT(changes, 0);
    Clock::Release();
}

TEST_F(PointerTest, AFingerOnlyStopsAListThatGlidesFast) {
    Object& view = Add("view", *canvas, {0, 0}, {400, 400});
    Object& row = Add("row", view, {0, 0}, {400, 9000}, "down up click");
    Scroll& scroll = view.Add<Scroll>();
    Clock::Set(0);
    const auto run = [](double seconds) {
        for (int i = 0; i < int(seconds * 60); ++i) {
            Clock::Advance(1 / 60.);
            World::Instance().Start();
            World::Instance().Step(1 / 60.f);
        }
    };
    // After half a second the list still glides fast and the tap merely stops it. After two
    // seconds it is slow enough for the tap to reach the row as well. The list has to stand still
    // after either tap.
    for (const auto& [seconds, events] : {std::pair(.5, ""), std::pair(2., "row down, row up, row click")}) {
        run(1);
        Play("0 0 down 0 200");
        // Three frames, as int(.05 * 60) is 3, pass between the drag and the release.
        run(.05);
        Play("up");
        run(seconds);
        EXPECT_GT(scroll.velocity.y, 20) << "the list must still move";
        EXPECT_EQ(Play("down up"), events) << seconds;
        const float caught = row.transform.AnchoredPosition().y;
        run(.5);
        EXPECT_EQ(row.transform.AnchoredPosition().y, caught);
        EXPECT_EQ(Play("down up"), "row down, row up, row click") << "the list has stopped, so the row takes the tap";
    }
    Clock::Release();
}

}  // namespace
}  // namespace engine
