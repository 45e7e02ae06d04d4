/*
 * Checks the life of objects and components, copying, and the arithmetic of transforms. Reporters
 * append each of their calls to one shared string. RunFrame() takes the world through the phases
 * of a frame in order, and Take() returns the string and empties it, so each expectation covers
 * what happened since the last Take().
 */
#include "engine/scene/world.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

std::string calls;

struct Reporter : Component {
    // Used for a component whose word is set too late or not at all. On a visible object, Add()
    // already calls Created(), so "-+ -on " is reported before a test can assign a word.
    std::string word = "-";
    Ref<Object> friendly;
    std::vector<Ref<Reporter>> others;

    void Created() override { calls += word + "+ "; }
    void Enabled() override { calls += word + "on "; }
    void Started() override { calls += word + "start "; }
    void Step(float) override { calls += word + "step "; }
    void Disabled() override { calls += word + "off "; }
    void Destroyed() override { calls += word + "- "; }
};
// Lists the fields that a copy takes over. The test of copies relies on both kinds of references
// being here.
DESCRIBE(Reporter, word, friendly, others)

/// Calls `deed` while it is being created.
struct Meddler : Component {
    std::function<void(Meddler&)> deed;
    void Created() override { deed(*this); }
    // Hands the function over to a copy by hand. Without it, `deed` would be empty in the copy,
    // and calling it in Created() would throw.
    void CopyFrom(const Component& source, const CopyMap&) override { deed = static_cast<const Meddler&>(source).deed; }
};

/// Calls `deed` when it stops running.
struct Mourner : Component {
    std::function<void()> deed;
    void Disabled() override { deed(); }
};

struct Waiter : Component {
    Task<> Wait() {
        co_await NextFrame();
        calls += "waited ";
    }
};

struct Silent : Component {};
struct Thrower : Component {
    void Step(float) override { throw std::runtime_error("out of order"); }
};

class Scene : public testing::Test {
protected:
    void SetUp() override { calls.clear(); }
    // Bury() comes last, so objects destroyed during a frame are cleared away at its end.
    static void RunFrame() {
        World& world = World::Instance();
        world.Start();
        world.Step(.02f);
        world.LateStep(.02f);
        world.TellSizes();
        world.Bury();
    }
    static std::string Take() { return std::exchange(calls, {}); }
    Session session;
};

TEST_F(Scene, ComponentsLiveInOrder) {
    Object& parent = Object::Create("parent");
    parent.SetActive(false);
    Object& child = Object::Create("child", &parent);
    // As the parent is hidden, Created() waits, and the word is in place when it is finally
    // called.
    child.Add<Reporter>().word = "a";
    EXPECT_EQ(Take(), "") << "Created() is not called while the object is hidden from the start";
    parent.SetActive(true);
    EXPECT_EQ(Take(), "a+ aon ");
    RunFrame();
    EXPECT_EQ(Take(), "astart astep ");
    // Hiding and showing again repeats the calls for both, but Started() isn't called a second
    // time.
    parent.SetActive(false);
    parent.SetActive(true);
    RunFrame();
    EXPECT_EQ(Take(), "aoff aon astep ");

    const Ref<Reporter> kept = child.Get<Reporter>();
    parent.Destroy();
    // A reference turns empty as soon as the object is destroyed, before a frame has run. The
    // second Destroy() has no effect, so "aoff a- " appears once.
    EXPECT_FALSE(kept);
    parent.Destroy();
    RunFrame();
    EXPECT_EQ(Take(), "aoff a- ");
}

TEST_F(Scene, ChangesDuringCreationCount) {
    const struct {
        const char* name;
        std::function<void(Meddler&)> deed;
        const char* expected;
    } cases[] = {
        {"hides itself", [](Meddler& self) { self.object.SetActive(false); }, "c+ con cstart cstep "},
        {"hides all", [](Meddler& self) { self.object.Parent()->SetActive(false); }, ""},
        {"goes", [](Meddler& self) { self.object.Destroy(); }, "c+ con cstart cstep "},
        {"takes all along", [](Meddler& self) { self.object.Parent()->Destroy(); }, ""},
        {"leaves its object", [](Meddler& self) { self.object.Remove(self); },
         "b+ bon c+ con bstart cstart bstep cstep "},
        {"moves to the front", [](Meddler& self) { self.object.MoveToFront(); },
         "b+ bon c+ con bstart cstart bstep cstep "},
    };
    // The parent is hidden while it is built, so no `deed` runs before it is set. The copy is what
    // comes to life and reports. "b" shares its object with the meddler and "c" is on the next
    // object, so the expected calls tell how far a change reaches: hiding the object silences "b"
    // alone, hiding the parent silences both.
    for (const auto& each : cases) {
        Object& parent = Object::Create("parent");
        parent.SetActive(false);
        Object& busy = Object::Create("busy", &parent);
        busy.Add<Meddler>().deed = each.deed;
        busy.Add<Reporter>().word = "b";
        Object::Create("calm", &parent).Add<Reporter>().word = "c";
        parent.Copy(nullptr);
        RunFrame();
        EXPECT_EQ(Take(), each.expected) << each.name;
        // Clears the objects of this case and discards what they report on the way out, so the
        // next case starts with an empty string.
        World::Instance().Clear();
        RunFrame();
        Take();
    }
}

TEST_F(Scene, NothingIsCreatedInADestroyedObject) {
    Object& parent = Object::Create("parent");
    Object& child = Object::Create("child", &parent);
    // Runs in the middle of the destruction, when the child is switched off because of its parent.
    child.Add<Mourner>().deed = [&] { Object::Create("ash", &child).Add<Reporter>(); };
    parent.Destroy();
    EXPECT_EQ(Take(), "") << "nothing may be created there, because it would never be destroyed";
}

TEST_F(Scene, AChildTakenOutOfADestroyedObjectLivesOn) {
    Object& parent = Object::Create("parent");
    Object& borrowed = Object::Create("borrowed", &parent);
    borrowed.Add<Reporter>().word = "b";
    parent.Add<Mourner>().deed = [&] { borrowed.SetParent(nullptr); };
    // Drops the calls made by adding the reporter. What follows shows that "b" is neither switched
    // off nor destroyed.
    Take();
    parent.Destroy();
    RunFrame();
    EXPECT_EQ(Take(), "bstart bstep ");
}

TEST_F(Scene, TasksEndWithTheirComponent) {
    Object& object = Object::Create("object");
    Waiter &stays = object.Add<Waiter>(), &goes = object.Add<Waiter>();
    for (Waiter* each : {&stays, &goes}) each->tasks.Run(&Waiter::Wait, each);
    // Both tasks wait for the next frame, which begins here. One component is removed before the
    // tasks are stepped, so a single "waited " must remain.
    Frame::Current().Begin(.02, .02);
    object.Remove(goes);
    Frame::Current().StepTasks();
    EXPECT_EQ(Take(), "waited ");
}

TEST_F(Scene, OnlyOverriddenCallsAreMade) {
    EXPECT_TRUE(KindOf<Reporter>().steps);
    EXPECT_FALSE(KindOf<Reporter>().lateSteps);
    EXPECT_FALSE(KindOf<Silent>().steps);
}

TEST_F(Scene, AFailingStepDoesNotStopTheOthers) {
    ConsoleRecord record;
    // Made before the reporter, so its exception comes first in the frame and could keep the
    // reporter from stepping. It fails again in the second frame, hence the two messages.
    Object::Create("broken lamp").Add<Thrower>();
    Object::Create("other").Add<Reporter>();
    Take();
    RunFrame();
    RunFrame();
    EXPECT_EQ(Take(), "-start -step -step ");
    EXPECT_EQ(record.Count("'broken lamp' failed: out of order"), 2);
}

TEST_F(Scene, CopiesPointIntoThemselves) {
    Object& original = Object::Create("tube");
    Object& water = Object::Create("water", &original);
    Object& outside = Object::Create("outside");
    Reporter& first = original.Add<Reporter>();
    Reporter& second = water.Add<Reporter>();
    first.friendly = &water;
    first.others = {&second};
    second.friendly = &outside;

    // References to objects or components within the copied tree are turned to their counterparts
    // in the copy. The reference to "outside" stays as it is.
    Object& copy = original.Copy(nullptr);
    const Reporter* copied = copy.Get<Reporter>();
    EXPECT_EQ(copied->friendly.Get(), copy.Find("water"));
    EXPECT_EQ(copied->others[0].Get(), copy.Find("water")->Get<Reporter>());
    EXPECT_EQ(copy.Find("water")->Get<Reporter>()->friendly.Get(), &outside);
}

TEST_F(Scene, RectanglesAreExactInTheSameCall) {
    Object& screen = Object::Create("screen");
    screen.transform.SetSize({1080, 1920});
    Object& panel = Object::Create("panel", &screen);
    panel.transform.SetAnchors({0, .5f}, {1, 1});
    panel.transform.SetOffsets({40, 0}, {-40, -100});
    // The anchors span the full width and the upper half, 1080 by 960. The offsets take away 40 on
    // both sides and 100 at the top, which leaves 1000 by 860.
    EXPECT_EQ(panel.transform.Size(), Vec2(1000, 860));
    Object& button = Object::Create("button", &panel);
    button.transform.SetAnchor({1, 0});
    button.transform.SetAnchoredPosition({-10, 20});
    // The panel's lower right corner is at (500, 0), and (-10, 20) leads from there to (490, 20).
    // With a width of 2080 the corner moves to x = 1000 and the button to 990, without a frame in
    // between.
    EXPECT_EQ(button.transform.WorldPosition(), Vec3(490, 20, 0));
    screen.transform.SetWidth(2080);
    EXPECT_EQ(button.transform.WorldPosition(), Vec3(990, 20, 0));

    panel.transform.SetPivot({0, 0});
    EXPECT_EQ(panel.transform.AnchoredPosition(), Vec2(0, -50)) << "changing the pivot moves only the drawn image";
    // Angles are read from 0 up to but not including 360. The last pair is the hard one: -1e-7 +
    // 360 rounds to exactly 360 as a float and has to become 0.
    for (const auto& [set, read] : {std::pair(-30.f, 330.f), {725.f, 5.f}, {-720.f, 0.f}, {-1e-7f, 0.f}}) {
        panel.transform.SetAngle(set);
        EXPECT_EQ(panel.transform.Angle(), read) << set;
    }
}

TEST_F(Scene, SettingTheSameSizeAgainIsExact) {
    Object& panel = Object::Create("panel");
    // Starts with another size, so the first pass is a real change and the later ones repeat it.
    // The comparison is exact and would show any rounding error or drift.
    panel.transform.SetSize({813.1034f, 1183.81848f});
    for (int frame = 0; frame < 4; ++frame) {
        panel.transform.SetSize({1809.05225f, 1100});
        EXPECT_EQ(panel.transform.Size(), Vec2(1809.05225f, 1100)) << "frame " << frame;
    }
}

TEST_F(Scene, AScaleOfZeroBreaksNoConversion) {
    Object& parent = Object::Create("parent");
    parent.transform.SetScale({1, 1, 0});
    parent.transform.SetPosition({5, 0, 0});
    // Relative to the parent the point is (2, 1, 3). Along z the scale is 0 and can't be divided
    // by, so that coordinate becomes 0 instead of infinite.
    EXPECT_EQ(parent.transform.ToLocal({7, 1, 3}), Vec3(2, 1, 0));
    parent.transform.SetScale(0);
    EXPECT_EQ(parent.transform.ToLocal({7, 1, 3}), Vec3(0));
}

TEST_F(Scene, MovingToAnotherParentKeepsTheRequestedPlace) {
    Object& small = Object::Create("small");
    small.transform.SetScale(.5f);
    small.transform.SetPosition({10, 0, 0});
    Object& coin = Object::Create("coin");
    coin.transform.SetPosition({4, 4, 0});
    // Keeps the coin where it is by changing its local values: (4 - 10) / .5 = -12, 4 / .5 = 8 and
    // a scale of 1 / .5 = 2. Without Keep::WorldPlace, as below, the local values stay and the
    // coin jumps to (-12, 8).
    coin.SetParent(&small, Keep::WorldPlace);
    EXPECT_EQ(coin.transform.WorldPosition(), Vec3(4, 4, 0));
    EXPECT_EQ(coin.transform.Scale(), Vec3(2));
    coin.SetParent(nullptr);
    EXPECT_EQ(coin.transform.WorldPosition(), Vec3(-12, 8, 0));
    EXPECT_EQ(coin.Parent(), nullptr);

    small.transform.SetAngles({20, 50, 30});
    coin.transform.SetAngles({0, 10, 80});
    // Two transformed points stand for the rotation, because different angles can describe the
    // same one.
    const Vec3 up = coin.transform.ToWorld({0, 1, 0}), right = coin.transform.ToWorld({1, 0, 0});
    coin.SetParent(&small, Keep::WorldPlace);
    EXPECT_NEAR(glm::distance(coin.transform.ToWorld({0, 1, 0}), up), 0, 1e-4);
    EXPECT_NEAR(glm::distance(coin.transform.ToWorld({1, 0, 0}), right), 0, 1e-4);
}

TEST_F(Scene, KeptObjectsSurviveAChangeOfScenes) {
    World::Instance().Keep(Object::Create("music"));
    Object::Create("level");
    World::Instance().Clear();
    EXPECT_TRUE(World::Instance().Find("music"));
    EXPECT_FALSE(World::Instance().Find("level"));
}

}  // namespace
