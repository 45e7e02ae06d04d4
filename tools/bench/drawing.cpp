/*
 * Compares the cost of drawing the busy screen with that of drawing equally many bare triangles.
 * RunScreen and BareLoop each prepare a window and their content, then pass one frame as a
 * function to Measure, which times it and counts its allocations. The variants differ in whether
 * pictures swing and whether the triangles are drawn.
 */
#include "engine/application/renderer.h"
#include "engine/platform/window.h"
#include "engine/render/shader.h"
#include "engine/scene/camera.h"
#include "tools/bench/allocations.h"
#include "tools/bench/busy_screen.h"
#include "tools/bench/thread_time.h"

#include <GLES3/gl3.h>
#include <benchmark/benchmark.h>

using namespace engine;

namespace {
template <class Frame>
void Measure(benchmark::State& state, const Frame& frame) {
    // Work that is done only in the first frames, such as filling caches, stays out of the
    // measurement.
    for (int i = 0; i < 5; ++i) frame();
    int64_t allocations = 0;
    for (auto _ : state) {
        // Waits for the drawing of the previous frame, so that it isn't counted in this one.
        glFinish();
        const int64_t before = bench::Allocations();
        const double start = bench::ThreadSeconds();
        frame();
        state.SetIterationTime(bench::ThreadSeconds() - start);
        allocations += bench::Allocations() - before;
    }
    // The library divides this by the number of iterations, so 600 allocations in 300 frames are
    // shown as 2.
    state.counters["allocations"] = benchmark::Counter(double(allocations), benchmark::Counter::kAvgIterations);
}

enum class Work { All, AllButTriangles };

void RunScreen(benchmark::State& state, bool swings, Work work) {
    Session session;
    if (!Window::Instance().Open("bench", 540, 960, true)) return state.SkipWithError("can't open a window");
    bench::BusyScreen screen;
    if (swings) screen.Swing();
    // LastFrame has numbers for this screen only after it has been drawn once.
    screen.RunFrame();
    state.counters["calls"] = Renderer::Instance().LastFrame().drawCalls;
    // A rectangle has four vertices and two triangles, so half the vertices is the number of
    // triangles.
    state.counters["triangles"] = Renderer::Instance().LastFrame().vertices / 2;
    // Must follow the counters above, which would otherwise not describe the full screen.
    if (work == Work::AllButTriangles) Camera::ByDepth().front()->SetEnabled(false);
    Measure(state, [&] {
        if (work == Work::All) Renderer::Instance().ForgetPicture();  // otherwise a still screen would not be redrawn
        screen.RunFrame();
    });
}

// Takes places that are already in the range from -1 to 1, so no matrix is needed.
constexpr char plainVertex[] = "#version 300 es\nin vec2 place; void main() { gl_Position = vec4(place, 0, 1); }";
constexpr char plainFragment[] =
    "#version 300 es\nprecision mediump float; out vec4 color; void main() { color = vec4(.5); }";

/// Measures the least that the same number of triangles costs on this machine: one call, one buffer, one colour.
void BareLoop(benchmark::State& state) {
    Session session;
    if (!Window::Instance().Open("bench", 540, 960, true)) return state.SkipWithError("can't open a window");
    int triangles = 0;
    {
        // This screen is drawn once, only to learn how many triangles the loop has to match.
        bench::BusyScreen screen;
        screen.RunFrame();
        triangles = Renderer::Instance().LastFrame().vertices / 2;
    }
    const Shader shader("bare", plainVertex, plainFragment);
    std::vector<Vec2> corners;
    for (int i = 0; i < triangles; ++i) {
        // Puts 100 triangles in a row, .02 apart, with 1/80 between rows. Triangle 250 is in
        // column 50 and row 2, at (0, -.975).
        const Vec2 place(i % 100 / 50.f - 1, i / 100 / 80.f - 1);
        for (const Vec2 corner : {Vec2(0), Vec2(.03f, 0), Vec2(.03f, .02f)}) corners.push_back(place + corner);
    }
    uint32_t buffer, arrays;
    glGenVertexArrays(1, &arrays);
    glBindVertexArray(arrays);
    glGenBuffers(1, &buffer);
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    // The corners are uploaded once, before the measurement, so the timed frame only clears and
    // draws.
    glBufferData(GL_ARRAY_BUFFER, corners.size() * sizeof(Vec2), corners.data(), GL_STATIC_DRAW);
    glEnableVertexAttribArray(0);
    glVertexAttribPointer(0, 2, GL_FLOAT, false, sizeof(Vec2), nullptr);
    shader.Use();
    Measure(state, [&] {
        glClear(GL_COLOR_BUFFER_BIT);
        glDrawArrays(GL_TRIANGLES, 0, int(corners.size()));
    });
    state.counters["calls"] = 1;
    state.counters["triangles"] = triangles;
    glDeleteBuffers(1, &buffer);
    glDeleteVertexArrays(1, &arrays);
}

// Without a graphics card the processor draws the triangles, also on this thread. BareLoop shows how much of a frame
// that takes, and the last two benchmarks leave it out.
BENCHMARK(BareLoop)->UseManualTime()->Iterations(300)->Unit(benchmark::kMillisecond);
// Nothing moves here, so the difference from Swinging is the price of 200 moving pictures.
BENCHMARK_CAPTURE(RunScreen, Still, false, Work::All)->UseManualTime()->Iterations(300)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(RunScreen, Swinging, true, Work::All)
    ->UseManualTime()
    ->Iterations(300)
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(RunScreen, StillOwnWork, false, Work::AllButTriangles)
    ->UseManualTime()
    ->Iterations(300)
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(RunScreen, SwingingOwnWork, true, Work::AllButTriangles)
    ->UseManualTime()
    ->Iterations(300)
    ->Unit(benchmark::kMillisecond);
}  // namespace
