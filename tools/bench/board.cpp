#include "engine/debug/driver.h"
#include "engine/render/renderer.h"
#include "framework/pause/game_frame_mono.h"
#include "framework/scenes/scenes.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "sdk/start.h"
#include "watersort/levels/level_control.h"
#include "watersort/start/enter_game.h"
#include "watersort/start/main_scene.h"
#include "watersort/start/registration.h"
#include "watersort/tubes/cup_ctrl.h"

#include <benchmark/benchmark.h>

#include <algorithm>
#include <ctime>

using namespace watersort;

namespace {
double ThreadSeconds() {
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

void OpenLevel() {
    StartSdk();
    GameFrameMono::Init();
    RegisterGame();
    AppSetting::Instance().IsGameColletion = true;
    GlobalData::Instance().MineAppName = gameName;
    FirstLevel::Instance().level = 150;
    Scenes::Load("MineGameMain");
}

/// A whole frame but for the pixels, while three of fifteen tubes pour.
void ThreePours(benchmark::State& state) {
    Driver driver({.start = OpenLevel});
    driver.RunUntil([&] { return driver.IsShown("cup0"); }, 100);
    CupCtrl& board = CupCtrl::Instance();
    LevelConfig& level = LevelControl::Instance().curLevelConfig;
    level.cups = {5, 5, 5};
    level.waters = {"1/2/3/4", "2/3/4/5", "3/4/5/6", "#",       "#",       "1/2/3/4", "2/3/4/5", "3/4/5/6",
                    "4/5/6/7", "5/6/7/8", "6/7/8/1", "7/8/1/2", "8/1/2/3", "#",       "1/3/5/7"};
    board.LoadLevelCups(*board.Area());
    int calls = 0, frame = 0;
    for (auto _ : state) {
        if (frame++ % 30 == 0) {
            board.ResetAllCups();
            for (const auto [from, to] : {Move{0, 3}, {1, 4}, {2, 13}}) {
                board.Tap(from);
                board.Tap(to);
            }
        }
        const double start = ThreadSeconds();
        driver.RunFrames(1);
        state.SetIterationTime(ThreadSeconds() - start);
        calls = std::max(calls, Renderer::Instance().LastFrame().drawCalls);
    }
    state.counters["calls"] = calls;
}
}  // namespace

BENCHMARK(ThreePours)
    ->Name("board of 15 tubes, three pours")
    ->UseManualTime()
    ->Unit(benchmark::kMillisecond)
    ->Iterations(600);
