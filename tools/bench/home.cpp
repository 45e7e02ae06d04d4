#include "framework/screens/ui_module.h"
#include "tests/watersort/game.h"
#include "tools/bench/waiting.h"
#include "watersort/home/menu/home_menu_ui.h"

#include <benchmark/benchmark.h>

using namespace watersort;

namespace {

/// A game whose player has reached level 5,000 and returns home.
class HomeWithManyLevels {
public:
    HomeWithManyLevels() : driver({.start = [] { OpenGame(0); }}) {
        driver.RunUntil([&] { return driver.IsShown("MainFunUI") && !driver.IsShown("LoadingUI"); }, 100);
        LevelData& progress = LevelControl::Instance().Data();
        progress.curleveIndex = progress.curMaxLevelIndex = 5000;
    }
    void Open() {
        LevelControl::Instance().PlayLevel(5000);
        driver.Run(.5);
        LevelControl::Instance().ExitModel(LevelExit::Home);
    }
    static bool IsReady() {
        const HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>();
        return home && home->IsReady();
    }

    Driver driver;
};

/// Measures the time from the end of a level until everything at home can be pressed. "frames" is how long the player
/// waits, at 60 frames a second.
void OpenHome(benchmark::State& state) {
    HomeWithManyLevels game;
    int frames = 0;
    for (auto _ : state) {
        state.PauseTiming();
        game.Open();
        state.ResumeTiming();
        for (frames = 0; !game.IsReady(); ++frames) game.driver.RunFrames(1);
    }
    state.counters["frames"] = frames;
}
BENCHMARK(OpenHome)->Name("home opens after a level")->Unit(benchmark::kMillisecond)->Iterations(20);

void WaitAtHome(benchmark::State& state) {
    HomeWithManyLevels game;
    game.Open();
    game.driver.RunUntil(game.IsReady);
    game.driver.Run(3);
    bench::Wait(game.driver, state);
}
BENCHMARK(WaitAtHome)->Name("home that waits")->Unit(benchmark::kMillisecond)->Iterations(600);

/// Measures a whole frame while the path scrolls past thousands of levels.
void ScrollPath(benchmark::State& state) {
    HomeWithManyLevels game;
    game.Open();
    game.driver.RunUntil(game.IsReady);
    game.driver.TapAt(.5, .5);
    for (auto _ : state) {
        game.driver.Wheel(-1);
        game.driver.RunFrames(1);
    }
}
BENCHMARK(ScrollPath)->Name("home of 5000 levels scrolls")->Unit(benchmark::kMillisecond)->Iterations(2000);

}  // namespace
