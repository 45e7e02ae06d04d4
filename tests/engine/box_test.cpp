/*
 * Shoots rays at boxes and moves boxes through a volume, with places chosen close to the edges,
 * where a small error changes the answer. Boxes take part in the queries as soon as they are
 * added, and no frame is needed after a move. Rays report the nearest hits first, while a volume
 * compares its content in a fixed step and reports a box when it comes in.
 */
#include "engine/physics/volume.h"
#include "engine/scene/object.h"
#include "engine/scene/world.h"

#include <gtest/gtest.h>

#include <array>

using namespace engine;

namespace {

class BoxRays : public testing::Test {
protected:
    Box& Put(std::string name, Vec3 position, Object* parent = nullptr) {
        Object& object = Object::Create(std::move(name), parent);
        object.transform.SetPosition(position);
        return object.Add<Box>();
    }
    /// Returns the names of the boxes that a ray along z hits at this place, from near to far.
    static std::string At(float x, float y, uint32_t layers = ~0u) {
        // The array holds four hits, so further ones are cut off. The direction has a length of 2,
        // which must not matter for what is hit.
        std::array<BoxHit, 4> hits;
        std::string names;
        for (size_t i = 0, count = Boxes::Instance().AllHits({{x, y, -10}, {0, 0, 2}}, hits, 1000, layers); i < count;
             ++i)
            names += hits[i].box->object.name;
        return names;
    }
    Session session;
};

TEST_F(BoxRays, HitTurnedAndStretchedBoxesWhereTheyAreNow) {
    Box& door = Put("d", {0, 0, 0});
    // The door reaches 2 to each side and .5 up and down. A place 1.8 to the side is therefore
    // inside, and 1.8 up is outside until the door is turned by 90 degrees.
    door.size = {4, 1, 1};
    EXPECT_EQ(At(1.8f, 0), "d");
    EXPECT_EQ(At(0, 1.8f), "");
    door.transform.SetAngles({0, 0, 90});
    EXPECT_EQ(At(1.8f, 0), "");
    EXPECT_EQ(At(0, 1.8f), "d") << "a rotation takes effect in the same frame";
    EXPECT_NEAR(door.WorldBounds().max.y, 2, 1e-5);

    // A drawer in a cupboard that is stretched and stands askew.
    Object& cupboard = Object::Create("cupboard");
    cupboard.transform.SetAngles({0, 60, 0});
    cupboard.transform.SetScale({1, 3, 1});
    Put("w", {0, 2, 5}, &cupboard);
    // The ray follows the forward axis of the turned cupboard. The drawer's middle is at a height
    // of 2 * 3 = 6 and its height is 3, so it ends at 7.5: 7.4 hits and 7.6 misses. Its front is
    // at 5 - .5 = 4.5 along the ray.
    const auto hit = Boxes::Instance().FirstHit({{0, 7.4f, 0}, {std::sin(glm::radians(60.f)), 0, .5f}});
    ASSERT_TRUE(hit);
    EXPECT_EQ(hit->box->object.name, "w");
    EXPECT_NEAR(hit->distance, 4.5f, 1e-4);
    EXPECT_NEAR(hit->point.y, 7.4f, 1e-4);
    EXPECT_FALSE(Boxes::Instance().FirstHit({{0, 7.6f, 0}, {std::sin(glm::radians(60.f)), 0, .5f}}));
}

TEST_F(BoxRays, GiveTheNearestFirstAndKeepToLayersAndLength) {
    // The boxes are made out of order, so that the order of the hits can't come from that of their
    // creation.
    for (const int z : {3, 1, 5, 2, 4}) Put(std::to_string(z), {0, 0, float(2 * z)}).object.layer = z;
    EXPECT_EQ(At(0, 0), "1234") << "the output holds only four hits";
    EXPECT_EQ(At(0, 0, 1 << 5 | 1 << 3), "35");
    // The nearest box has its middle at 2 and its front at 1.5, which is 11.5 from the start.
    EXPECT_FALSE(Boxes::Instance().FirstHit({{0, 0, -10}, {0, 0, 1}}, 11.4f));
    EXPECT_TRUE(Boxes::Instance().FirstHit({{0, 0, -10}, {0, 0, 1}}, 11.6f));
    EXPECT_EQ(Boxes::Instance().FirstHit({{0, 0, 2}, {0, 0, 1}})->box->object.name, "2")
        << "a box that contains the start of the ray is not hit";
}

TEST_F(BoxRays, MissWhatIsHiddenOrScaledToNothing) {
    Box& box = Put("b", {0, 0, 0});
    // A matrix with a scale of 0 has no inverse, and the ray must simply miss such a box.
    box.transform.SetScale(0);
    EXPECT_EQ(At(0, 0), "");
    box.transform.SetScale(1);
    EXPECT_EQ(At(0, 0), "b");
    box.object.SetActive(false);
    EXPECT_EQ(At(0, 0), "");
    // Each state is undone before the next one is tried, so that one reason at a time explains the
    // miss.
    box.object.SetActive(true);
    box.SetEnabled(false);
    EXPECT_EQ(At(0, 0), "");
    box.SetEnabled(true);
    box.object.Destroy();
    EXPECT_EQ(At(0, 0), "");
}

TEST_F(BoxRays, PassThroughOpenBoxesIfTheyAreToldTo) {
    Put("open", {0, 0, 2}).isOpen = true;
    Put("solid", {0, 0, 5});
    const Boxes& boxes = Boxes::Instance();
    const Ray ahead{{0, 0, 0}, {0, 0, 1}};
    EXPECT_EQ(boxes.FirstHit(ahead)->box->object.name, "open");
    EXPECT_EQ(boxes.FirstHit(ahead, 1000, ~0u, OpenBoxes::Passed)->box->object.name, "solid");
    // Three times a third is not exactly one, but a box at the very end of the ray must be hit nevertheless.
    EXPECT_TRUE(boxes.FirstHit({{0, 0, .5f}, {0, 0, 1}}, .333333f + .333333f + .333333f));
    // The open box ends at x = .5, exactly .5 from this point, so the limit itself still counts as
    // near.
    EXPECT_TRUE(boxes.IsNear({1, 0, 2}, .5f));
    EXPECT_FALSE(boxes.IsNear({1, 0, 2}, .4f));
}

TEST_F(BoxRays, VolumesReportEachEntryOnce) {
    Volume& gate = Object::Create("gate").Add<Volume>();
    gate.size = {4, 1, 1};
    gate.transform.SetAngles({0, 45, 0});
    gate.watched = 1u << 2;
    std::string come;
    gate.entered.Add({&gate, [&](Box& box) { come += box.object.name + (box.isOpen ? " open " : " "); }});
    Box& car = Put("car", {5, 0, 0});
    car.object.layer = 2;
    Put("walker", {0, 0, 0}).object.layer = 3;
    // Returns what was reported during one fixed step and empties the record for the next drive.
    const auto drive = [&](Vec3 to) {
        car.transform.SetPosition(to);
        World::Instance().Start();
        World::Instance().FixedStep(.02f);
        return std::exchange(come, {});
    };
    EXPECT_EQ(drive({5, 0, 0}), "");
    // The gate's long axis runs towards x, -z, and this place lies across it. The distance is
    // 2.12, while half the gate and half the car reach .5 + .71 = 1.21. Along the long axis, the
    // next place is well inside.
    EXPECT_EQ(drive({1.5f, 0, 1.5f}), "") << "only their upright bounding boxes overlap";
    EXPECT_EQ(drive({1.3f, 0, -1.3f}), "car ");
    car.isOpen = true;
    // The car was already inside, so this is no new entry, although isOpen has changed. It has to
    // leave first to be reported again.
    EXPECT_EQ(drive({0, 0, 0}), "");
    EXPECT_EQ(drive({5, 0, 0}), "");
    EXPECT_EQ(drive({0, 0, 0}), "car open ");
}

}  // namespace
