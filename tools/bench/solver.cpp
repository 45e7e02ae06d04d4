/*
 * Solves every level in the shipped tables once and reports one percentile of the solving times as
 * the benchmark's manual time.
 */
#include "watersort/base/board/solver.h"
#include "tools/bench/thread_time.h"
#include "watersort/base/level_tables/level_config.h"

#include <benchmark/benchmark.h>

#include <algorithm>
#include <filesystem>
#include <fstream>

using namespace watersort;

namespace {
/// Measures the processor time until the first hint of each shipped level: the 95th percentile and the maximum.
void FirstHint(benchmark::State& state) {
    std::vector<double> times;
    for (auto _ : state) {
        for (const auto& file : std::filesystem::directory_iterator("content/watersort/tables/levels")) {
            std::ifstream stream(file.path());
            LevelTable table;
            ReadLevelTable(std::string{std::istreambuf_iterator<char>(stream), {}}, file.path().string(), table);
            for (const auto& [id, row] : table) {
                const auto tubes = ReadTubes(row.Board(), {.capacity = row.cupWaterNum});
                // The clock starts after the file and the board have been read, so only creating
                // and running the solver counts.
                const double start = bench::ThreadSeconds();
                Solver solver;
                solver.Start(tubes.value());
                // The solver works in portions and returns true once it has finished.
                while (!solver.Continue(1000)) {
                }
                times.push_back(bench::ThreadSeconds() - start);
            }
        }
        std::ranges::sort(times);
        // With 200 levels, 95 gives index 200 * 95 / 100 - 1 = 189 and 100 gives 199, the slowest.
        // Without levels the index wraps around and at() throws.
        state.SetIterationTime(times.at(times.size() * size_t(state.range(0)) / 100 - 1));
    }
}
BENCHMARK(FirstHint)->ArgName("percent")->Arg(95)->Arg(100)->Iterations(1)->UseManualTime()->Unit(
    benchmark::kMillisecond);
}  // namespace
