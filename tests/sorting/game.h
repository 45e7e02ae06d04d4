#pragma once
#include "engine/debug/driver.h"
#include "engine/platform/window.h"
#include "engine/ui/input_block.h"
#include "sorting/level/flow/level_control.h"
#include "sorting/start/main_scene.h"
#include "sorting/start/registration.h"
#include "tests/common/playing.h"

#include <gtest/gtest.h>

#include <string>
#include <vector>

namespace sorting {

/// Opens the game for a driver. At level 0 it starts as it does for players.
inline void OpenGame(int level) {
    OpenApplication();
    RegisterGame();
    OpenAt(level, gameName);
}

/// The game, opened at a level, with functions that play it by touches.
class Shed {
public:
    explicit Shed(int level, std::string dataFolder = "", bool draws = false)
        : driver({.start = [level] { OpenGame(level); }, .draws = draws, .dataFolder = std::move(dataFolder)}) {
        EXPECT_TRUE(driver.RunUntil(
            [&] { return driver.IsShown("btnSetting") && !driver.IsShown("LoadingUI") && Moves().Board(); }, 20));
        driver.Run(.7);
    }

    static MoveControl& Moves() { return MoveControl::Instance(); }
    static LevelControl& Levels() { return LevelControl::Instance(); }
    static ClosetBoard& Board() { return *Moves().Board(); }
    static GridEntity& Grid(const std::string& uid) {
        return *Board().closet.Find(std::to_string(Progress().CurrentLevel) + "_" + uid);
    }
    static ItemGroupEntity& Basket(int group) {
        const auto isOfGroup = [&](const Ref<ItemGroupEntity>& basket) { return basket->groupid == group; };
        return *std::ranges::find_if(Board().row.Baskets(), isOfGroup)->Get();
    }

    void OpenDoors() {
        driver.RunUntil([] { return !InputBlock::IsOn(); });  // some levels start with an announcement
        driver.TapAt(.5, .55);
        driver.Run(.9);
        EXPECT_TRUE(Moves().isOpenFridge);
    }

    /// Opens a compartment, after closing another one that is open.
    void Open(GridEntity& grid) {
        if (Moves().curGridEntity == &grid) return;
        if (Moves().curGridEntity) {
            EXPECT_TRUE(driver.Tap("btnCloseGrid"));
            driver.Run(.7);
        }
        TapAt(grid.OnScreen({.5f, .5f, 0}));
        driver.Run(.6);
        EXPECT_EQ(Moves().curGridEntity, &grid);
    }

    void Choose(ItemGroupEntity& basket) {
        if (Moves().selectedBasket == &basket) return;
        const auto place = [&] { return PlaceOf(basket); };
        for (int i = 0; i < 12 && (place().x < .04f || place().x > .96f); ++i) {
            const float way = place().x < .5f ? .6f : -.6f;
            const Vec2 swipe[] = {{.5f - way / 2, .03f}, {.5f + way / 2, .03f}};
            driver.DragAt(swipe, .2);
            driver.Run(.4);
        }
        driver.TapAt(place().x, place().y);
        EXPECT_EQ(Moves().selectedBasket, &basket);
    }

    static Vec2 PlaceOf(const ItemGroupEntity& basket) {
        return Share(SceneObjFinder::Instance().camera->ToScreen(basket.transform.ToWorld(Vec3(0, 1, -1.8f))));
    }
    /// Returns where to touch the top of a column in the open compartment, in shares of the window.
    static Vec2 ColumnPlace(int x, int z) {
        const GridEntity& grid = *Moves().curGridEntity.Get();
        const Compartment& content = grid.content;
        int height = 0;
        for (int y = 0; y < content.cells.y; ++y)
            if (content.At({x, y, z})) height = y + 1;
        Vec3 point(float(x) + .5f, float(height), float(z) + .5f);
        if (content.type == GridType::Tops) point.y = float(content.hang) / 2;
        if (content.type == GridType::Bottoms) point.y = float(content.hang) - .5f;
        return Share(SceneObjFinder::Instance().putZoneCamera->ToScreen(grid.transform.ToWorld(point)));
    }
    void TapColumn(int x, int z) {
        const Vec2 place = ColumnPlace(x, z);
        driver.TapAt(place.x, place.y);
    }

    /// Closes the result of a finished level and waits for the next one.
    bool GoOn() {
        if (!driver.RunUntil([&] { return driver.IsShown("BtnNoGoldNext") || driver.IsShown("btnCommonGold"); }, 12))
            return false;
        driver.Run(1);
        driver.Tap(driver.IsShown("btnCommonGold") ? "btnCommonGold" : "BtnNoGoldNext");
        return driver.RunUntil([&] { return !driver.IsShown("SettleUI") && Moves().Board(); });
    }

    static Vec2 Share(Vec2 pixel) { return pixel / Window::Instance().Size(); }

    Driver driver;

private:
    void TapAt(Vec2 pixel) { driver.TapAt(Share(pixel).x, Share(pixel).y); }
};

/// One tap of a solution.
struct SolutionTap {
    std::string grid;
    int group, x, z;
};
/// Reads one way to solve a level from content/sorting/levels/solutions.txt.
std::vector<SolutionTap> ReadSolution(int level);

}  // namespace sorting
