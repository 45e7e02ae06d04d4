#include "framework/screens/ui_module.h"
#include "tests/watersort/game.h"
#include "tools/bench/waiting.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/home/menu/home_menu_ui.h"

#include <benchmark/benchmark.h>

using namespace watersort;

namespace {

/// A good player without pauses: level, settlement, home and on. Nobody introduces the quick finish to him.
struct Player : Game {
    Player() : Game(20) { ProcessControl::Instance().curProcessData.openQuickPassLv = false; }

    /// False when he is stuck.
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

/// Whole levels with all frames but for their pixels.
void Play(benchmark::State& state) {
    Player player;
    const double start = Frame::Current().time;
    for (auto _ : state)
        if (!player.WinAndGoOn()) return state.SkipWithError("a level could not be played to its end");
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

/// What lies in memory after two hundred levels is what lay there after twenty.
void ManyLevels(benchmark::State& state) {
    Player player;
    double early = 0, late = 0;
    for (auto _ : state) {
        for (int level = 1; level <= 200; ++level) {
            LevelControl::Instance().curLevelConfig.cupWaterNum = 4;
            player.Deal({"1/1/1/1", "2/2/2/2", "3/3/3", "3"});  // one pour is left to be made
            if (!player.WinAndGoOn()) return state.SkipWithError("a level did not end");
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
