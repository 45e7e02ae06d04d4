#pragma once
#include "common/start/games.h"
#include "engine/debug/driver.h"
#include "engine/platform/input.h"
#include "engine/platform/temporary_folder.h"
#include "engine/ui/input_block.h"
#include "framework/screens/ui_module.h"
#include "parking/base/yard/solver.h"
#include "parking/level/play/game_manager.h"
#include "parking/level/play/level_control.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/user_data.h"
#include "parking/start/registration.h"
#include "tests/common/playing.h"

#include <gtest/gtest.h>

#include <string>
#include <string_view>
#include <utility>

namespace parking {

/// Starts the game as players do, so that its home button leads to the garden and back. For a Driver.
inline void OpenGame() {
    OpenApplication();
    Games& all = Games::Instance();
    all.Add({"parking", gameName, RegisterGame});
    all.Begin(*all.Find(gameName));
}

/// Swipes a finger along a car.
inline void Drag(Driver& driver, Swipe swipe) {
    const GameManager& yard = *GameManager::Instance();
    const CarView& car = *yard.Cars()[size_t(swipe.car)];
    const Ref<Camera> camera = Camera::Find("Main Camera");
    const Vec2 place = car.Pose().place;
    const Vec2 direction = yard.Rules()->DirectionOf(swipe.car, swipe.way);
    const auto at = [&](Vec2 point) { return camera->ToScreen(OnGround(point, .9f)); };
    Input& input = Input::Instance();
    input.MovePointer(at(place));
    input.PressPointer(true);
    driver.RunFrames(2);
    for (const float share : {.3f, .7f, 1.f}) {
        if (camera) input.MovePointer(at(place + direction * share));  // the player may be leaving the yard
        driver.RunFrames(1);
    }
    input.PressPointer(false);
    driver.RunFrames(1);
}

/// The running game, played by touch.
class Game {
public:
    explicit Game(std::string dataFolder = "", bool draws = false)
        : driver({.start = OpenGame, .draws = draws, .dataFolder = std::move(dataFolder)}) {
        EXPECT_TRUE(driver.RunUntil([] { return IsReady() || UIModule::GetUI("SignInUI"); }, 30));
        driver.Run(1);  // until the cover of the start is gone
    }

    static GameManager& Yard() { return *GameManager::Instance(); }
    static bool IsReady() {
        const GameManager* manager = GameManager::Instance();
        return manager && manager->CanPlay() && UIModule::GetUI("pym_GamePlayUI") && !UIModule::GetUI("Pym_LoadingUI");
    }

    /// Starts one of the numbered levels. Takes the daily gift if it appears.
    void GoTo(int level) {
        Levels().Jump(level);
        LevelControl::Instance().StartCurrentLevel();
        driver.Run(2);
        if (UIModule::GetUI("SignInUI")) EXPECT_TRUE(TapWhenShown("SignInUI/objToday"));
        EXPECT_TRUE(driver.RunUntil([] { return IsReady(); }));
    }

    void WatchVideo() { common::WatchVideo(driver); }

    void Drag(parking::Swipe swipe) { parking::Drag(driver, swipe); }

    /// Plays the shortest solution. Each swipe waits until no car is moving in the yard.
    bool Win() {
        for (const parking::Swipe swipe : Solve(Yard().Rules()->Cells())) {
            const auto stands = [&] {
                const Traffic& rules = *Yard().Rules();
                for (int car = 0; car < rules.Cells().CarCount(); ++car)
                    if (rules.StateOf(car) > Traffic::State::Parked && rules.StateOf(car) < Traffic::State::OnRoad)
                        return false;
                return true;
            };
            if (!driver.RunUntil(stands)) return false;
            Drag(swipe);
        }
        return driver.RunUntil([] { return Yard().HasEnded(); }, 30);
    }

    void CopyPlayerFiles(const TemporaryFolder& copy) { common::CopyPlayerFiles(driver, copy.path); }

    bool TapWhenShown(std::string_view widget, double seconds = 10) {
        return driver.RunUntil([&] { return driver.IsShown(widget) && !InputBlock::IsOn() && driver.Tap(widget); },
                               seconds);
    }

    Driver driver;
};

}  // namespace parking
