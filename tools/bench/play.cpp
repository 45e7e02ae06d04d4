#include "framework/screens/ui_module.h"
#include "tests/watersort/game.h"
#include "tools/bench/waiting.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/home/menu/home_menu_ui.h"

#include <benchmark/benchmark.h>

using namespace watersort;

namespace {

/// Plays well and without pauses: level, settlement, home and the next level. The game does not introduce the quick
/// finish.
struct Player : Game {
    Player() : Game(20) { ProcessControl::Instance().curProcessData.openQuickPassLv = false; }

    /// Returns false if the player is stuck.
    bool WinAndGoOn() {
        const auto isPraised = [&] { return driver.IsShown("GameSettleUI/btnNext"); };
        if (!Win() || !TapUntil("HostInterstitial/btnClose", isPraised)) return false;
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
};

double Megabytes() { return double(bench::HeldBytes()) / 1e6; }

/// Measures whole levels with all their frames, except for the pixels.
void Play(benchmark::State& state) {
    Player player;
    const double start = Frame::Current().time;
    for (auto _ : state)
        if (!player.WinAndGoOn()) return state.SkipWithError("a level could not be won");
    const double minutes = (Frame::Current().time - start) / 60;
    state.counters["minutes of play a second"] = benchmark::Counter(minutes, benchmark::Counter::kIsRate);
}
BENCHMARK(Play)->Name("level")->Unit(benchmark::kMillisecond)->Iterations(10);

void WaitInLevel(benchmark::State& state) {
    Player player;
    player.driver.Run(3);
    bench::Wait(player.driver, state);
}
BENCHMARK(WaitInLevel)->Name("level that waits")->Unit(benchmark::kMillisecond)->Iterations(600);

/// Checks that memory use after 200 levels is about the same as after 20.
void ManyLevels(benchmark::State& state) {
    Player player;
    double early = 0, late = 0;
    for (auto _ : state) {
        for (int level = 1; level <= 200; ++level) {
            LevelControl::Instance().curLevelConfig.cupWaterNum = 4;
            player.Deal({"1/1/1/1", "2/2/2/2", "3/3/3", "3"});  // only one pour is left
            if (!player.WinAndGoOn()) return state.SkipWithError("a level could not be won");
            if (level == 20) early = Megabytes();
        }
        late = Megabytes();
    }
    state.counters["MB after 20"] = early;
    state.counters["MB after 200"] = late;
    if (late > early * 1.1) state.SkipWithError("the memory in use grows with each level");
}
BENCHMARK(ManyLevels)->Name("200 levels")->Unit(benchmark::kSecond)->Iterations(1);

}  // namespace
