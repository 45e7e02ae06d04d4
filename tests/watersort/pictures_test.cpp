/*
 * Checks what is drawn rather than what is recorded: pixels of screenshots, the order and size of
 * parts of a tube, and the loading of separate images. The tests change table rows or view data
 * directly in a running game, let it show the change, and then look at the result.
 */
#include "tests/pictures.h"
#include "common/tables/table.h"
#include "engine/application/renderer.h"
#include "engine/core/random.h"
#include "tests/watersort/game.h"
#include "watersort/base/board/water_colors.h"
#include "watersort/player/skins/cup_size_config.h"
#include "watersort/player/spare/load_sprite_ctrl.h"

namespace watersort {
namespace {

/// Only areas that have changed are drawn again, on top of the last picture.
TEST(Pictures, PartialRedrawsLookLikeFullOnes) {
    Game game(12);
    Driver& driver = game.driver;
    // Escape opens the window with the button that leads home, where the random taps begin.
    driver.Press('\033');
    driver.Run(1);
    ASSERT_TRUE(driver.Tap("btnExitGame"));
    ASSERT_TRUE(driver.RunUntil([&] { return driver.IsShown("HomeMenuUI"); }));
    driver.DrawPixels();
    Renderer& renderer = Renderer::Instance();
    // The fixed seed repeats the same taps in each run, so the number of a failing picture is
    // enough to find it again.
    Random chance{5};
    for (int picture = 0; picture < 100; ++picture) {
        for (int tap = chance.Int(1, 4); tap > 0; --tap) {
            driver.TapAt(chance.Float(0, 1), chance.Float(0, 1));
            driver.RunFrames(chance.Int(1, 60));
        }
        renderer.DrawFrame();  // removes what ended with the last frame
        const Pixels inParts = renderer.Screenshot();
        // Without the old picture the next frame is drawn in full. No game time passes between the
        // two screenshots, so they may differ by rounding alone.
        renderer.ForgetPicture();
        renderer.DrawFrame();
        ASSERT_LE(FurthestApart(inParts, renderer.Screenshot()), roundingErrors) << "picture " << picture;
    }
}

TEST(Pictures, WaterGlittersInTheColourFromItsTable) {
    Game game(12);
    auto& tube = dynamic_cast<CupItemCtrl&>(*game.Board().Cups()[0]);
    game.driver.DrawPixels();
    // Counts pixels with strong red and blue but little green. Pure magenta, 255, 0, 255, is
    // counted, and white is not because of its green.
    const auto magentas = [&] {
        game.driver.RunFrames(2);
        const Pixels picture = Renderer::Instance().Screenshot();
        int count = 0;
        for (size_t at = 0; at + 3 < picture.data.size(); at += 4)
            count += picture.data[at] > 180 && picture.data[at + 1] < 100 && picture.data[at + 2] > 180;
        return count;
    };
    EXPECT_EQ(magentas(), 0);
    for (const Unit& unit : game.Board().TubeOf(tube).units) {
        TableOf<WaterColorConfig>().Find(unit.colour)->shimingParCol = "#FF00FF";
        tube.view.Water().glittering.push_back(unit.colour);
    }
    EXPECT_TRUE(game.driver.RunUntil([&] { return magentas() > 5; }, 3));

    Liquid& water = tube.view.Water();
    // The standing water is taken away first, so that magenta found afterwards can only come from
    // the stream.
    water.water.Sync({});
    EXPECT_EQ(magentas(), 0);
    water.streams = {{.colour = water.glittering[0], .lip = {60, 580}, .head = 600, .breadth = 20}};
    EXPECT_TRUE(game.driver.RunUntil([&] { return magentas() > 5; }, 3)) << "falling water must glitter too";
}

TEST(Pictures, ACorkIsPlacedAsItsTableSays) {
    Game game(12);
    auto& tube = dynamic_cast<CupItemCtrl&>(*game.Board().Cups()[0]);
    for (const int level : {0, 1}) {
        // All skins are changed, so it doesn't matter which one the tube wears; ShowSkin then
        // applies the new values.
        for (CupSizeVConfig& skin : TableOf<CupSizeVConfig>()) skin.capLayoutLevel = level;
        tube.view.ShowSkin();
        const int cork = tube.view.Get("objCap")->SiblingIndex(), glass = tube.view.Get("imgFrame")->SiblingIndex();
        // Level 1 puts the cork before the glass among its siblings and level 0 after it, with
        // nothing between them in either case.
        EXPECT_EQ(cork < glass, level == 1);
        EXPECT_EQ(std::abs(cork - glass), 1);
    }
    for (CupSizeVConfig& skin : TableOf<CupSizeVConfig>()) {
        skin.capW = 90;
        skin.capH = 100;
        skin.capTopDisGap = 0;
        skin.capTopEmpGap = 60;
    }
    tube.view.ShowSkin();
    const Transform& cork = tube.view.Get("objCap")->transform;
    EXPECT_EQ(cork.Size(), Vec2(90, 100));
    // Of 100 units of height 60 stick out, so the middle of the cork, 50 below its top, lies at 60
    // - 50 = 10.
    EXPECT_FLOAT_EQ(cork.Rect().Center().y, 10) << "60 units of the cork must stick out of the tube";
}

TEST(Pictures, SeparateFilesAreLoadedOnce) {
    Game game(12, "", false);
    LoadSpriteCtrl& loose = LoadSpriteCtrl::Instance();
    const std::string picture = "SkinImgs/iconBg_01.png";
    std::vector<std::string> came;
    const auto ask = [&](const std::string& path) {
        loose.SetSprite(path, {&loose, [&came, path](const SpritePtr&) { came.push_back(path); }});
    };
    ask(picture);
    ask("SkinImgs/nothing.png");
    game.driver.Run(.5);
    // The missing image must not call back at all.
    EXPECT_EQ(came, std::vector{picture});
    ask(picture);
    // No frame has run since the second request, so its answer must have come within the call.
    EXPECT_EQ(came.size(), 2u) << "an image that is already loaded must be returned immediately";

    std::string progress;
    for (const char* material : {"grey", "grey", "nothing"}) loose.AddPreLoadQueue(material);
    loose.StartPreLoad({&loose, [&] { progress += "all"; }},
                       {&loose, [&](int done, int total) { progress += fmt::format("{}/{} ", done, total); }});
    game.driver.Run(.5);
    // The material queued twice counts once, which makes the total 2, and the end is reported
    // after the last step.
    EXPECT_EQ(progress, "1/2 2/2 all");
}

}  // namespace
}  // namespace watersort
