#include "engine/debug/driver.h"
#include "framework/pause/game_frame_mono.h"
#include "framework/scenes/scenes.h"
#include "framework/screens/ui_module.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "sdk/start.h"
#include "tools/bench/allocations.h"
#include "watersort/board/solver.h"
#include "watersort/home/home_menu_ui.h"
#include "watersort/levels/level_control.h"
#include "watersort/start/enter_game.h"
#include "watersort/start/main_scene.h"
#include "watersort/start/registration.h"
#include "watersort/tubes/cup_ctrl.h"

#include <benchmark/benchmark.h>

#include <climits>

using namespace watersort;

namespace {

/// A good player without pauses: level, settlement, home and on.
class Player {
public:
    Player() : driver({.start = Start}) {
        driver.RunUntil([&] { return driver.IsShown("cup0"); }, 100);
    }

    /// False when he is stuck.
    bool WinLevel() {
        CupCtrl& board = CupCtrl::Instance();
        Solver solver;
        solver.Start(board.Tubes());
        if (!solver.Continue(INT_MAX) || !solver.Answer().isFound) return false;
        for (const auto& [from, to] : solver.Answer().moves) {
            const auto stands = [&](int cup) { return board.Cups()[size_t(cup)]->State() == CupState::CupIdel; };
            if (!driver.RunUntil([&] { return stands(from) && stands(to); })) return false;
            board.Tap(from);
            board.Tap(to);
        }
        return driver.RunUntil([&] { return driver.IsShown("GameSettleUI/btnNext"); }, 20);
    }

    /// Home, and into the next level.
    bool GoOn() {
        LevelControl& levels = LevelControl::Instance();
        levels.ExitModel(LevelExit::Home, true);
        const auto isHome = [&] {
            const HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>();
            return home && home->IsReady() && !driver.IsShown("GameSettleUI");
        };
        if (!driver.RunUntil(isHome)) return false;
        UIModule::CloseAll();
        levels.PlayLevel(levels.CurLevelIndex());
        return driver.RunUntil([&] { return driver.IsShown("cup0"); });
    }

    /// Leaves one pour to be made.
    static void Shorten() {
        LevelConfig& level = LevelControl::Instance().curLevelConfig;
        level.cups = {4};
        level.cupWaterNum = 4;
        level.waters = {"1/1/1/1", "2/2/2/2", "3/3/3", "3"};
        CupCtrl::Instance().LoadLevelCups(*CupCtrl::Instance().Area());
    }

    Driver driver;

private:
    static void Start() {
        StartSdk();
        GameFrameMono::Init();
        RegisterGame();
        AppSetting::Instance().IsGameColletion = true;
        GlobalData::Instance().MineAppName = gameName;
        FirstLevel::Instance().level = 20;
        Scenes::Load("MineGameMain");
    }
};

double Megabytes() { return double(bench::HeldBytes()) / 1e6; }

/// Whole levels with all frames but for their pixels.
void Play(benchmark::State& state) {
    Player player;
    const double start = Frame::Current().time;
    for (auto _ : state)
        if (!player.WinLevel() || !player.GoOn()) return state.SkipWithError("a level could not be played to its end");
    const double minutes = (Frame::Current().time - start) / 60;
    state.counters["minutes of play a second"] = benchmark::Counter(minutes, benchmark::Counter::kIsRate);
}
BENCHMARK(Play)->Name("level")->Unit(benchmark::kMillisecond)->Iterations(10);

/// A frame in which nothing happens asks for no memory.
void WaitInLevel(benchmark::State& state) {
    Player player;
    player.driver.Run(3);
    const int64_t before = bench::Allocations();
    for (auto _ : state) player.driver.RunFrames(1);
    const double allocations = double(bench::Allocations() - before);
    state.counters["allocations"] = benchmark::Counter(allocations, benchmark::Counter::kAvgIterations);
}
BENCHMARK(WaitInLevel)->Name("level that waits")->Unit(benchmark::kMillisecond)->Iterations(600);

/// What lies in memory after two hundred levels is what lay there after twenty.
void ManyLevels(benchmark::State& state) {
    Player player;
    double early = 0, late = 0;
    for (auto _ : state) {
        for (int level = 1; level <= 200; ++level) {
            Player::Shorten();
            if (!player.WinLevel() || !player.GoOn()) return state.SkipWithError("a level did not end");
            if (level == 20) early = Megabytes();
        }
        late = Megabytes();
    }
    state.counters["MB after 20"] = early;
    state.counters["MB after 200"] = late;
    if (late > early * 1.1) state.SkipWithError("memory grows from level to level");
}
BENCHMARK(ManyLevels)->Name("200 levels")->Unit(benchmark::kSecond)->Iterations(1);

}  // namespace
