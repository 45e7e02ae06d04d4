#include "engine/application/renderer.h"
#include "engine/core/random.h"
#include "tests/watersort/game.h"

namespace watersort {
namespace {

/// Only places where something has changed are drawn anew.
TEST(Pictures, LookTheSameInPartsAndAsAWhole) {
    Game game(12);
    game.driver.DrawPixels();
    game.driver.Run(1);
    Renderer& renderer = Renderer::Instance();
    Random chance{5};
    int parts = 0;
    for (int tap = 0; tap < 60; ++tap) {
        game.driver.TapAt(chance.Float(0, 1), chance.Float(0, 1));
        game.driver.RunFrames(chance.Int(1, 20));
        parts += renderer.LastFrame().drawn < 1;
        const Pixels picture = renderer.Screenshot();
        renderer.ForgetPicture();
        renderer.DrawFrame();
        ASSERT_TRUE(picture.data == renderer.Screenshot().data) << "after tap " << tap;
    }
    EXPECT_GT(parts, 30);
}

}  // namespace
}  // namespace watersort
