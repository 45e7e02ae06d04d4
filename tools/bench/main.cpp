#include "engine/platform/process.h"
#include "engine/platform/window.h"

#include <GLES3/gl3.h>
#include <benchmark/benchmark.h>

namespace {
/// What the graphics driver alone holds when nothing is drawn yet. It stays loaded, so this is to be asked first.
double MegabytesOfEmptyWindow() {
    const size_t before = engine::ResidentMemory();
    engine::Window window;
    if (!window.Open("bench", 540, 960, true)) return 0;
    glClear(GL_COLOR_BUFFER_BIT);
    glFinish();
    return double(engine::ResidentMemory() - before) / 1e6;
}
}  // namespace

int main(int count, char** words) {
    const double megabytes = MegabytesOfEmptyWindow();
    const auto report = [megabytes](benchmark::State& state) {
        for (auto _ : state) {
        }
        state.counters["MB"] = megabytes;
    };
    benchmark::RegisterBenchmark("empty window", report)->Iterations(1);
    benchmark::Initialize(&count, words);
    benchmark::RunSpecifiedBenchmarks();
    benchmark::Shutdown();
}
