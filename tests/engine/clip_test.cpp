/*
 * Reads an animation clip from text, and plays clips by name on objects while comparing where the
 * objects are shown with the positions that code has set. Time passes through Motion alone, in
 * steps of a hundredth of a second, so the results don't depend on a running application. A
 * playing clip adds its offsets to the object's own place, and most checks follow from this sum.
 */
#include "engine/content/content.h"
#include "engine/core/console.h"
#include "engine/motion/motion.h"
#include "engine/scene/world.h"
#include "engine/ui/animation.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

TEST(Clip, IsReadWithItsFaultsNamed) {
    Session session;
    ConsoleRecord record;
    const Clip clip = Clip::FromText(R"(<Clip seconds="2" repeats="yes">
  <Element name="lamp">
    <Key at="1" x="10" scale="2 3" ease="Linear"/>
    <Key at="0" x="0" colour="red"/>
    <Key at="1.5" alpha="none" ease="Sideways"/>
  </Element>
</Clip>)",
                                     "clips/lamp.xml");
    const Clip::Element& lamp = clip.elements.at(0);
    EXPECT_EQ(clip.seconds, 2);
    // Between 0 at the start and 10 after one second, a quarter of the way gives 2.5. The key at
    // 1.5 has no x, so 10 stays to the end.
    EXPECT_EQ(lamp.At(Clip::X, .25f), 2.5f) << "the keys in the file may be in any order";
    EXPECT_EQ(lamp.At(Clip::X, 1.7f), 10);
    EXPECT_EQ(lamp.At(Clip::ScaleY, 0), 3) << "before the first key, its value is used";
    // A property without any key is 0.
    EXPECT_EQ(lamp.At(Clip::Angle, 1), 0);
    EXPECT_EQ(record.Count("clips/lamp.xml:4"), 1);
    // Two faults in one line, the alpha and the ease, are two messages.
    EXPECT_EQ(record.Count("clips/lamp.xml:5"), 2);
    EXPECT_TRUE(Clip::FromText("<Clip", "clips/half.xml").elements.empty());
    EXPECT_EQ(record.Count("clips/half.xml", Severity::Error), 1);
}

class Animated : public testing::Test {
protected:
    static void Wait(float seconds) {
        // Rounded, because a sum such as .24f + .06f may come out just below .3, and cutting it
        // off would lose a step.
        for (int i = 0, count = int(std::round(seconds * 100)); i < count; ++i) Motion::Instance().Step(.01f, .01f);
    }
    // The place on the screen with the animation included, unlike Position, which is what code has
    // set.
    static Vec3 Shown(const Object& object) { return object.transform.WorldPosition(); }
    // The members are made in this order: objects need the session, and the animation needs its
    // tube.
    Session session;
    Object& tube = Object::Create("tube");
    Animation& animation = tube.Add<Animation>();
};

TEST_F(Animated, AddsToAPlaceThatCodeStillChanges) {
    animation.Play("tube-shake");
    Wait(.02f);
    tube.transform.SetPosition({100, 0, 0});
    // The clip adds 16 here and takes 16 away .04 seconds later, which gives 116 and 84 around the
    // new place.
    EXPECT_NEAR(Shown(tube).x, 116, .01);
    EXPECT_EQ(tube.transform.Position().x, 100) << "the animation doesn't change the position that code reads";
    Wait(.04f);
    EXPECT_NEAR(Shown(tube).x, 84, .01);
    Wait(.2f);
    EXPECT_FALSE(animation.IsPlaying());
    EXPECT_EQ(Shown(tube).x, 100);
}

TEST_F(Animated, QueuesRepeatsAndRestsWhenStopped) {
    animation.clip = "tube-shake";
    EXPECT_NEAR(animation.Length(), .24f, 1e-5);
    // Without a name, the clip set above is taken. The second one starts when its .24 seconds are
    // over, so the wait ends .06 seconds into it.
    animation.Queue();
    animation.Queue("box-ready");
    Wait(.24f + .06f);
    // The first column of the matrix is the turned x axis, and the arcsine of its y is the angle.
    EXPECT_NEAR(glm::degrees(std::asin(tube.transform.ToWorld()[0].y)), 5, .1) << "the second clip is playing";
    Wait(20);
    EXPECT_TRUE(animation.IsPlaying());
    animation.Stop();
    EXPECT_FALSE(animation.IsPlaying());
    EXPECT_EQ(tube.transform.ToWorld(), Mat4(1));

    // Shows one moment of the clip without playing it.
    animation.Sample(1.f / 12);
    EXPECT_NEAR(Shown(tube).x, 16, .01);
    tube.SetActive(false);
    EXPECT_EQ(Shown(tube).x, 0) << "an object that is hidden returns to its normal position";
}

TEST_F(Animated, MovesElementsBelowAndMayLeaveThemThere) {
    Object& cork = Object::Create("cork", &tube);
    cork.transform.SetAnchoredPosition({0, 208});
    animation.Play("cork-in");
    Wait(.1f);
    EXPECT_EQ(cork.transform.AnchoredPosition().y, 208);
    Wait(.3f);
    // The clip moves the cork by -60 and leaves it there: 208 - 60 = 148. Sampling its end adds
    // -60 once more, which makes 88.
    EXPECT_FLOAT_EQ(cork.transform.AnchoredPosition().y, 148);
    animation.Sample(1, "cork-in");
    EXPECT_FLOAT_EQ(Shown(cork).y, 88) << "the clip is added to the current position again";
    animation.Stop();

    Object &top = Object::Create("objTop", &tube), &bottom = Object::Create("objBottom", &tube);
    animation.Play("level-start");
    EXPECT_EQ(Shown(top).y, 160) << "the animation already shows in the first frame";
    EXPECT_EQ(Shown(bottom).y, -160);
    Wait(.4f);
    EXPECT_EQ(Shown(top).y, 0);
    EXPECT_EQ(Shown(bottom).y, 0);

    ConsoleRecord record;
    animation.Play("no-such-clip");
    animation.Play("no-such-clip");
    EXPECT_EQ(record.Count("no-such-clip"), 1);
}

}  // namespace
