#include "tests/pictures.h"
#include "engine/application/renderer.h"
#include "engine/core/random.h"
#include "tests/watersort/game.h"

namespace watersort {
namespace {

/// Only places where something has changed are drawn anew, above what is kept of the rest.
TEST(Pictures, LookTheSameInPartsAndAsAWhole) {
    Game game(12);
    Driver& driver = game.driver;
    driver.Press('\033');
    driver.Run(1);
    ASSERT_TRUE(driver.Tap("btnExitGame"));
    ASSERT_TRUE(driver.RunUntil([&] { return driver.IsShown("HomeMenuUI"); }));
    driver.DrawPixels();
    Renderer& renderer = Renderer::Instance();
    Random chance{5};
    for (int picture = 0; picture < 100; ++picture) {
        for (int tap = chance.Int(1, 4); tap > 0; --tap) {
            driver.TapAt(chance.Float(0, 1), chance.Float(0, 1));
            driver.RunFrames(chance.Int(1, 60));
        }
        renderer.DrawFrame();  // also without what has ended with the last frame
        const Pixels inParts = renderer.Screenshot();
        renderer.ForgetPicture();
        renderer.DrawFrame();
        ASSERT_LE(FurthestApart(inParts, renderer.Screenshot()), roundingErrors) << "picture " << picture;
    }
}

}  // namespace
}  // namespace watersort
