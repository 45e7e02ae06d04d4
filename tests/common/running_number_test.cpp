/*
 * Tests that a displayed number runs smoothly to its target, and that a new target given on the
 * way starts from the value then shown, without a jump.
 */
#include "common/widgets/running_number.h"

#include "engine/scene/object.h"
#include "tests/framework/game_test.h"

namespace common {
namespace {

using Numbers = GameTest;

TEST_F(Numbers, RunFromTheShownValueToTheNewest) {
    const Ref<Text> text = &Object::Create("coins").Add<Text>();
    const auto seen = [&] { return std::stoi(text->Words()); };
    RunningNumber coins;
    coins.Show(text, 100);
    EXPECT_EQ(seen(), 100);
    coins.RunTo(200);
    RunFrames(10);
    const int onItsWay = seen();
    EXPECT_GT(onItsWay, 100);
    EXPECT_LT(onItsWay, 200);
    coins.RunTo(0);
    RunFrames(2);
    // The + 1 allows the number to be unchanged after only two frames.
    EXPECT_LT(seen(), onItsWay + 1);
    EXPECT_GT(seen(), 0);
    RunFrames(60);
    EXPECT_EQ(seen(), 0);
}

}  // namespace
}  // namespace common
