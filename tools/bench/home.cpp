#include "engine/debug/driver.h"
#include "framework/pause/game_frame_mono.h"
#include "framework/scenes/scenes.h"
#include "framework/screens/ui_module.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "sdk/start.h"
#include "tools/bench/allocations.h"
#include "watersort/home/home_menu_ui.h"
#include "watersort/levels/level_control.h"
#include "watersort/start/main_scene.h"
#include "watersort/start/registration.h"

#include <benchmark/benchmark.h>

using namespace watersort;

namespace {

/// The game of a player who has reached level 5,000, on his way home.
class HomeWithManyLevels {
public:
    HomeWithManyLevels() : driver({.start = Start}) {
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

private:
    static void Start() {
        StartSdk();
        GameFrameMono::Init();
        RegisterGame();
        AppSetting::Instance().IsGameColletion = true;
        GlobalData::Instance().MineAppName = gameName;
        Scenes::Load("MineGameMain");
    }
};

/// From the end of a level until everything at home can be pressed. "frames" is what the player waits at 60 a second.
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
    const int64_t before = bench::Allocations();
    for (auto _ : state) game.driver.RunFrames(1);
    const double allocations = double(bench::Allocations() - before);
    state.counters["allocations"] = benchmark::Counter(allocations, benchmark::Counter::kAvgIterations);
}
BENCHMARK(WaitAtHome)->Name("home that waits")->Unit(benchmark::kMillisecond)->Iterations(600);

/// A whole frame while the path glides past thousands of levels.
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
