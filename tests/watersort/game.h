#pragma once
#include "engine/debug/driver.h"
#include "framework/screens/ui_module.h"
#include "tests/common/playing.h"
#include "tests/watersort/printed_tubes.h"
#include "watersort/base/board/solver.h"
#include "watersort/base/board/tube_text.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/level/tubes/cup_item_ctrl.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/notices/home_pop_ups.h"
#include "watersort/start/enter_game.h"
#include "watersort/start/main_scene.h"
#include "watersort/start/registration.h"

#include <fmt/format.h>
#include <gtest/gtest.h>

#include <climits>
#include <functional>
#include <string>
#include <utility>
#include <vector>

namespace watersort {

/// Starts the application for a driver, with the game at that level. At level 0 it starts as it does for players.
inline void OpenGame(int level, const std::function<void()>& build = BuildMainScene) {
    OpenApplication();
    RegisterGame();
    Scenes::Register("MineGameMain", build);
    OpenAt(level, gameName);
}

/// Closes a screen that lies over home or the level. Returns false if there is none.
inline bool CloseInFront() {
    for (BaseUI* screen : UIModule::UIList())
        if (screen->UINode > EUINode::UIWindow) {
            UIModule::Close(*screen);
            return true;
        }
    return false;
}

/// Closes everything that greets the player at home.
inline void DismissGreeting(Driver& driver) {
    for (driver.Run(1.5); CloseInFront();) driver.Run(.5);
}

/// Replaces the board of the level. `rows` holds the number of tubes in each row; if it is empty, all stand in one row.
/// The level keeps its kind: in the levels 24, 34, 44... the new board has hidden colours too.
inline void Deal(std::vector<std::string> waters, std::vector<int> rows = {}) {
    LevelConfig& level = LevelControl::Instance().curLevelConfig;
    level.cups = rows.empty() ? std::vector{int(waters.size())} : std::move(rows);
    level.waters = std::move(waters);
    ASSERT_TRUE(CupCtrl::Instance().LoadLevelCups(*CupCtrl::Instance().Area()));
}

/// The game, opened at a level; at 0 it starts as it does for players.
class Game {
public:
    explicit Game(int level, std::string dataFolder = "", bool draws = true, int64_t time = Driver::Options().time,
                  std::function<void()> build = BuildMainScene)
        : driver({.start = [level, build = std::move(build)] { OpenGame(level, build); },
                  .time = time,
                  .draws = draws,
                  .dataFolder = std::move(dataFolder)}) {
        driver.RunUntil([&] { return IsReady() || driver.IsShown("HomeMenuUI/btnStart"); }, 100);
        driver.Run(1);  // until the cover of the start is gone
    }

    void Deal(std::vector<std::string> waters, std::vector<int> rows = {}) {
        watersort::Deal(std::move(waters), std::move(rows));
        driver.RunFrames(2);
    }

    /// Returns whether the level has opened and the player can tap.
    bool IsReady() const { return driver.IsShown("cup0") && !driver.IsShown("imgFullMask"); }

    void Tap(int cup) { driver.Tap(fmt::format("cup{}", cup)); }
    void Pour(Move move) {
        Tap(move.from);
        Tap(move.to);
    }
    bool Rest() {
        return driver.RunUntil([&] { return Board().IsAtRest(); });
    }

    /// Taps a button until the goal is reached, and closes whatever opens meanwhile.
    bool TapUntil(std::string_view button, const std::function<bool()>& goal) {
        return driver.RunUntil(
            [&] {
                if (goal()) return true;
                for (const std::string_view each :
                     {"FirstPassLevelUI/imgMask", "QuickPassPopUI/btnExit", "EvaluateUI/NewBtnNext",
                      "GiftGetUI/btnOpen", "GiftGetUI/texNoAgin"})
                    if (driver.IsShown(each)) driver.Tap(each);
                if (driver.IsShown(button) && !driver.Tap(button)) {
                    if (HomePopUps::Instance().IsShowing()) CloseInFront();
                    // A guide hands the tap on to its target.
                    if (driver.IsShown("ForceGuideUI/Finger")) driver.Tap("ForceGuideUI/Finger");
                }
                driver.Run(.2);
                return false;
            },
            20);
    }

    /// Makes a winning series of pours, each as soon as both tubes are free. Returns whether the level is won.
    bool Win() {
        Solver solver;
        solver.Start(Board().Tubes(), Board().IsTapReady());
        if (!solver.Continue(INT_MAX) || !solver.Answer().isFound) return false;
        for (const Move move : solver.Answer().moves) {
            const auto stands = [](int cup) { return StateOf(cup) == CupState::CupIdel; };
            if (!driver.RunUntil([&] { return stands(move.from) && stands(move.to) && IsReady(); })) return false;
            Pour(move);
        }
        return Board().IsLevelCom();
    }

    static CupCtrl& Board() { return CupCtrl::Instance(); }
    static CupState StateOf(int cup) { return Board().Cups()[cup]->State(); }
    static const Liquid& WaterAt(int cup) { return static_cast<CupItemCtrl&>(*Board().Cups()[cup]).view.Water(); }
    static std::string TubeAt(int cup) { return WriteTube(Board().Tubes()[cup]); }

    Driver driver;
};

/// Describes the first tube that doesn't show what the record holds. Returns an empty string if there is none.
inline std::string Difference(const CupCtrl& board) {
    for (const auto& cup : board.Cups()) {
        const Tube& tube = board.TubeOf(*cup);
        if (!Game::WaterAt(cup->Index()).water.Matches(tube))
            return fmt::format("tube {} shows other water", cup->Index());
        if (!Game::WaterAt(cup->Index()).streams.empty())
            return fmt::format("water still falls into tube {}", cup->Index());
        if (cup->IsCom() != tube.IsFilled()) return fmt::format("the cork of tube {}", cup->Index());
    }
    return "";
}

}  // namespace watersort
