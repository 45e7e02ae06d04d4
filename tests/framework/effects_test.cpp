/*
 * Shows effects through EffectModule on the screen's canvas, in a window or in the scene, and runs
 * frames until they have loaded, ended or arrived. Their templates come from strings in the
 * fixture. Show gives back an id at once while the object appears only in later frames, so the
 * tests keep the id and look the object up when they need it.
 */
#include "engine/kinds.h"
#include "engine/scene/template.h"
#include "engine/ui/canvas.h"
#include "framework/effects/effect_module.h"
#include "framework/effects/swarm.h"
#include "framework/kinds.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/ui_module.h"
#include "tests/framework/game_test.h"

namespace framework {
namespace {

enum Id { Leaf = 1, Glow, Coins, Arrow, Thread, Lost, Spark };

class Effects : public GameTest {
protected:
    Effects() {
        RegisterEngineKinds();
        RegisterFrameworkKinds();
        Templates::Instance().read = [](std::string_view name) -> std::optional<std::string> {
            if (name == "effects/fly/bees") return R"(<Rect><Add type="Swarm"/><Rect/><Rect/><Rect/></Rect>)";
            if (name == "effects/ui/glow")
                return R"(<Rect><Rect name="in"><Add type="Canvas" order="3"/></Rect></Rect>)";
            if (name == "ui/styles" || name.ends_with("lost")) return std::nullopt;
            return "<Rect/>";
        };
        // The second number of an entry picks the folder of its template: 0 leads to effects/ui, 1
        // to effects/fly. The fourth value is a lifetime in seconds, given for Leaf alone.
        EffectModule::SetEffectData({{Leaf, {Leaf, 0, "leaf", 1.5}},
                                     {Glow, {Glow, 0, "glow"}},
                                     {Coins, {Coins, 1, "bees"}},
                                     {Arrow, {Arrow, 1, "arrow"}},
                                     {Thread, {Thread, 2, "thread"}},
                                     {Lost, {Lost, 0, "lost"}},
                                     {Spark, {Spark, 3, "spark"}}});
    }
    static Object* Shown(int uid) {
        const BaseEffect* effect = EffectModule::Get(uid);
        return effect ? effect->SceneObject() : nullptr;
    }
    static Object& Screen() {
        auto& screens = GameFrameEntry::GetModule<UIModule>();
        if (!screens.IsInit) screens.Init();
        return *screens.canvas.Get();
    }
    // Set after GameTest has started the application but before the body of Effects() runs, so the
    // screens are initialized before the kinds and the template reader above are in place.
    Object& screen = Screen();
};

TEST_F(Effects, LiveAsLongAsTheyShould) {
    const int leaf = EffectModule::Show(Leaf, screen), glow = EffectModule::Show(Glow, screen);
    const int closed = EffectModule::Show(Glow, screen), lost = EffectModule::Show(Lost, screen);
    EXPECT_EQ(EffectModule::Show(99, screen), 0);
    EXPECT_EQ(log.Count("未找到ID[99]"), 1);
    EffectModule::Close(closed);
    // Closing an id twice must do no harm. No frame has run yet, so this effect is closed before
    // its object exists, and only leaf and glow add to the children.
    EffectModule::Close(closed);
    const int children = screen.ChildCount();
    RunFrames(30);
    EXPECT_TRUE(Shown(leaf) && Shown(glow));
    EXPECT_EQ(screen.ChildCount(), children + 2) << "effects that were closed while loading must not appear";
    EXPECT_FALSE(EffectModule::Get(lost)) << "its template is missing";

    // With the 30 frames before, two seconds have passed: more than the 1.5 of Leaf.
    RunFrames(90);
    EXPECT_FALSE(EffectModule::Get(leaf));
    EXPECT_TRUE(Shown(glow));
    Shown(glow)->Destroy();
    RunFrames(2);
    EXPECT_FALSE(EffectModule::Get(glow)) << "an effect ends when its object is destroyed by other code";
}

TEST_F(Effects, StandInFrontOfWhatTheyBelongTo) {
    Object& window = Object::Create("window", &screen);
    auto& canvas = window.Add<Canvas>();
    canvas.layer = SortingLayer::UIWindow;
    canvas.order = 10;
    const int glow = EffectModule::Show(Glow, window);
    RunFrames(10);
    const Canvas &outer = *Shown(glow)->Get<Canvas>(), &inner = *Shown(glow)->FindBelow("in")->Get<Canvas>();
    EXPECT_EQ(outer.layer, SortingLayer::UIWindow);
    // The effect goes one above the window's 10, and the template's inner canvas adds its own 3:
    // 11 + 3 = 14. After SetOrder with 20 it is 23.
    EXPECT_EQ(outer.order, 11);
    EXPECT_EQ(inner.order, 14);
    EffectModule::Get(glow)->SetOrder(SortingLayer::Top, 20);
    EXPECT_EQ(outer.layer, SortingLayer::Top);
    EXPECT_EQ(inner.order, 23) << "the new order must be relative to the one in the template";
}

TEST_F(Effects, OfTheSceneAreDrawnByItsCameras) {
    const int spark = EffectModule::Show(Spark, EffectPlace());
    RunFrames(10);
    ASSERT_TRUE(Shown(spark));
    EXPECT_FALSE(Canvas::Of(*Shown(spark))) << "an effect in the scene must not be on a canvas";
    EffectModule::Get(spark)->SetOrder(SortingLayer::Top, 5);
    EXPECT_EQ(Shown(spark)->Get<Canvas>()->camera, "");
}

TEST_F(Effects, FlyToTheirTarget) {
    struct : Tracked {
        int count = 0;
        void Arrived() { ++count; }
    } counter;
    const auto arrived = Delegate<void()>(&counter, [&] { counter.Arrived(); });
    const EffectPlace place{.target = {3, 2, 0}, .time = .5f, .parent = &screen, .arrived = arrived};
    const int arrow = EffectModule::Show(Arrow, place), coins = EffectModule::Show(Coins, place);
    // The flight takes half a second, so frame 20 lies before the arrival and frame 80 after it.
    // The bees template holds three Rects under its Swarm, and each reports its own arrival.
    RunFrames(20);
    EXPECT_TRUE(Shown(arrow) && Shown(coins));
    EXPECT_EQ(counter.count, 0);
    RunFrames(60);
    EXPECT_EQ(counter.count, 4) << "one arrow and three coins have arrived";
    EXPECT_FALSE(EffectModule::Get(arrow) || EffectModule::Get(coins));
}

TEST_F(Effects, MayBeClosedWhenTheyArrive) {
    Tracked flower;
    int effect = 0;
    // Closes the arrow from within its own arrival and puts a new id in the same variable, so
    // whatever the module does after this call must not touch the newcomer.
    const Delegate<void()> bloom(&flower, [&] {
        EffectModule::Close(effect);
        effect = EffectModule::Show(Glow, screen);
    });
    effect = EffectModule::Show(Arrow, {.target = {3, 2, 0}, .time = .5f, .parent = &screen, .arrived = bloom});
    RunFrames(60);
    EXPECT_TRUE(Shown(effect)) << "the new effect must not be closed in place of the previous one";
}

TEST_F(Effects, LinesReachFromPlaceToPlace) {
    Object& from = Object::Create("from", &screen);
    from.transform.SetPosition({100, 0, 0});
    const Vec3 target = screen.transform.ToWorld({100, -512, 0});
    const int thread = EffectModule::Show(Thread, {.target = target, .parent = &from});
    RunFrames(10);
    ASSERT_TRUE(Shown(thread));
    // The line covers 512 units straight down. A scale of 2 means that its unscaled length is 256,
    // and an angle of 180 that it points up when it isn't turned.
    EXPECT_NEAR(Shown(thread)->transform.Scale().y, 2, .001);
    EXPECT_NEAR(Shown(thread)->transform.Angle(), 180, .001);
}

}  // namespace
}  // namespace framework
