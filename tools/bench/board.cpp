/*
 * Times single frames of a dealt board with the clock of the calling thread. Resets and taps
 * happen outside the timed part.
 */
#include "engine/application/renderer.h"
#include "tests/watersort/game.h"
#include "tools/bench/thread_time.h"

#include <benchmark/benchmark.h>

#include <algorithm>

using namespace watersort;

namespace {
/// Measures a whole frame, except for its pixels, while three of fifteen tubes pour.
void ThreePours(benchmark::State& state) {
    Game game(150);
    game.Deal({"1/2/3/4", "2/3/4/5", "3/4/5/6", "#", "#", "1/2/3/4", "2/3/4/5", "3/4/5/6", "4/5/6/7", "5/6/7/8",
               "6/7/8/1", "7/8/1/2", "8/1/2/3", "#", "1/3/5/7"},
              {5, 5, 5});
    int calls = 0, frame = 0;
    for (auto _ : state) {
        // Frames 0, 30, 60 and so on start the same pours again, so that the later frames have
        // pours to measure too.
        if (frame++ % 30 == 0) {
            game.Board().ResetAllCups();
            // The targets 3, 4 and 13 are tubes dealt as "#".
            for (const auto [from, to] : {Move{0, 3}, {1, 4}, {2, 13}}) {
                game.Board().Tap(from);
                game.Board().Tap(to);
            }
        }
        const double start = bench::ThreadSeconds();
        game.driver.RunFrames(1);
        state.SetIterationTime(bench::ThreadSeconds() - start);
        // Keeps the highest number, because it can change from frame to frame.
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
