#include "engine/application/renderer.h"
#include "engine/core/clock.h"
#include "engine/platform/input.h"
#include "tests/sorting/game.h"
#include "tools/bench/thread_time.h"

#include <GLES3/gl3.h>
#include <benchmark/benchmark.h>

#include <cstdlib>

using namespace sorting;

namespace {

constexpr int fullCloset = 82;

/// Runs a frame as in a window, with all its pixels.
void DrawnFrame() {
    constexpr double seconds = 1. / 60;
    Clock::Advance(seconds);
    Application::Instance().RunFrame(seconds);
    glFinish();
}

/// Measures frames in a closet that is full except for one basket, while a finger swipes its things in and out.
void SwipeInFullCloset(benchmark::State& state) {
    setenv("LP_NUM_THREADS", "4", 0);
    Shed shed(fullCloset);
    shed.OpenDoors();
    const std::vector<SolutionTap> taps = ReadSolution(fullCloset);
    for (const SolutionTap& tap : taps) {
        if (&tap == &taps.back()) break;
        shed.Open(shed.Grid(tap.grid));
        shed.Choose(shed.Basket(tap.group));
        shed.TapColumn(tap.x, tap.z);
    }
    Renderer::Instance().isIdle = false;
    for (int i = 0; i < 30; ++i) DrawnFrame();

    MoveControl& moves = MoveControl::Instance();
    Input& input = Input::Instance();
    const int width = moves.curGridEntity->content.cells.x;
    const Vec2 size = Window::Instance().Size();
    int step = 0;
    std::vector<double> wall;
    input.MovePointer(Shed::ColumnPlace(0, 0) * size);
    input.PressPointer(true);
    for (auto _ : state) {
        if (++step % 20 == 0) moves.SetRecall(!moves.IsRecallState);
        input.MovePointer(Shed::ColumnPlace(step % width, 0) * size);
        const double begin = bench::WallSeconds();
        DrawnFrame();
        wall.push_back(bench::WallSeconds() - begin);
    }
    input.PressPointer(false);
    // Other programs on this machine slow down most frames but not all, so the fastest tenth counts.
    std::ranges::sort(wall);
    state.counters["on the clock"] = wall[wall.size() / 10] * 1000;
}
BENCHMARK(SwipeInFullCloset)->Name("Shed/swipe in a full closet")->Unit(benchmark::kMillisecond)->Iterations(300);

/// Measures the time from the tap on "Collect" to the next closet, without the flying coins.
void BuildCloset(benchmark::State& state) {
    Shed shed(fullCloset);
    Renderer::Instance().isIdle = false;
    for (auto _ : state) {
        Shed::Levels().SkipLevel(fullCloset);
        DrawnFrame();
    }
}
BENCHMARK(BuildCloset)->Name("Shed/a level is built")->Unit(benchmark::kMillisecond)->Iterations(10);

}  // namespace
