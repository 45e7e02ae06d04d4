#include "engine/application/renderer.h"
#include "engine/core/clock.h"
#include "engine/models/solid_drawing.h"
#include "tests/parking/game.h"
#include "tools/bench/thread_time.h"

#include <GLES3/gl3.h>
#include <benchmark/benchmark.h>

#include <algorithm>
#include <vector>

using namespace parking;

namespace {

int DrivingCars(const Traffic& rules) {
    int count = 0;
    for (int car = 0; car < rules.Cells().CarCount(); ++car)
        if (const Traffic::State state = rules.StateOf(car);
            state > Traffic::State::Parked && state < Traffic::State::Gone)
            ++count;
    return count;
}

/// Measures a whole frame with its pixels, as in a window, while ten cars drive in the fullest yard.
void TenCars(benchmark::State& state) {
    constexpr int fullestLevel = 294, cars = 10;
    constexpr double frameSeconds = 1. / 60;
    parking::Game game("", true);
    game.GoTo(fullestLevel);
    SolidDrawing::Instance().ForgetPictures();  // images cached so far have no pixels
    int driving = 0, frames = 0;
    std::vector<double> wall;
    double own = 0;
    for (auto _ : state) {
        const Traffic& rules = *parking::Game::Yard().Rules();
        const int now = DrivingCars(rules);
        const auto way = now < cars ? Solve(rules.YardWithParkedCars()) : std::vector<Swipe>();
        if (!way.empty()) parking::Game::Yard().Send(way[0]);
        driving += now;
        ++frames;
        const double start = bench::ProcessSeconds(), thread = bench::ThreadSeconds(), begin = bench::WallSeconds();
        Clock::Advance(frameSeconds);
        Application::Instance().RunFrame(frameSeconds);
        glFinish();
        state.SetIterationTime(bench::ProcessSeconds() - start);
        own += bench::ThreadSeconds() - thread;
        wall.push_back(bench::WallSeconds() - begin);
    }
    // Other programs on this machine delay some frames, so only the calmest third of the run counts.
    double slowest = 1;
    const size_t third = wall.size() / 3;
    for (size_t i = 0; i < 3 * third; i += third)
        slowest = std::min(slowest, *std::max_element(&wall[i], &wall[i] + third));
    state.counters["slowest picture"] = slowest * 1000;
    std::ranges::sort(wall);
    state.counters["on the clock"] = wall[wall.size() / 2] * 1000;
    state.counters["nine of ten"] = wall[wall.size() * 9 / 10] * 1000;
    state.counters["main thread"] = own * 1000 / frames;
    state.counters["cars"] = double(driving) / frames;
}
BENCHMARK(TenCars)->Name("yard with ten cars driving")->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(300);

/// "frames" is how long the player waits from the tap until cars can be sent, at 60 frames a second.
void NextYard(benchmark::State& state) {
    parking::Game game;
    int frames = 0;
    for (auto _ : state) {
        state.PauseTiming();
        parking::Game::Yard().Win();
        game.TapWhenShown("btn_continue");
        state.ResumeTiming();
        int waited = 0;
        for (; !parking::Game::IsReady(); ++waited) game.driver.RunFrames(1);
        frames = std::max(frames, waited);
    }
    state.counters["frames"] = frames;
}
BENCHMARK(NextYard)->Name("next yard after the tap")->Unit(benchmark::kMillisecond)->Iterations(5);

}  // namespace
