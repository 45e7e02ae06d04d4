/*
 * Times frames of model scenes and, for comparison, a bare loop that draws the same triangles. The
 * cases register themselves while the program's static objects are initialised, and each one later
 * enters through Run. Run opens a session, a window and a scene, draws warm-up frames, and then
 * times either full frames or bare draws. The bare loop takes its geometry from PlacedSolids and
 * its view from the first camera, so it works only after the scene has been opened and has run.
 */
#include "app/gallery/model_scene.h"
#include "engine/application/renderer.h"
#include "engine/models/solid_drawing.h"
#include "engine/platform/window.h"
#include "engine/render/shader.h"
#include "engine/scene/world.h"
#include "tools/bench/allocations.h"
#include "tools/bench/thread_time.h"

#include <GLES3/gl3.h>
#include <benchmark/benchmark.h>

#include <algorithm>
#include <filesystem>
#include <vector>

using namespace engine;

namespace {
// What changes from frame to frame. Run turns this into two flags of the scene, and Both sets the
// two together.
enum class Moving { Nothing, Things, Camera, Both };

// Goes through one whole frame by hand, in a fixed order: start, step, late step, draw, bury. The
// step is a constant 1/60 s, so the scene moves equally far per frame on a slow and on a fast
// machine.
void RunFrame() {
    constexpr float seconds = 1.f / 60;
    World& world = World::Instance();
    world.Start();
    world.Step(seconds);
    world.LateStep(seconds);
    Renderer::Instance().DrawFrame();
    world.Bury();
}

// The text begins right after the bracket because GLSL ES accepts the version directive only at
// the very start.
constexpr char bareVertex[] = R"(#version 300 es
layout(location = 0) in vec3 place;
uniform mat4 view;
void main() { gl_Position = view * vec4(place, 1); }
)";
constexpr char bareFragment[] =
    "#version 300 es\nprecision mediump float; out vec4 color; void main() { color = vec4(.5); }";

/// Draws the same triangles through the same camera, but in one call and one colour.
class BareLoop {
public:
    void Draw();

private:
    // Compiled in the constructor, so a BareLoop may be created only once the window has provided
    // a GL context.
    const Shader shader{"bare", bareVertex, bareFragment};
    // Zero until the first Draw. OpenGL never hands out 0 as a name, so this also tells whether
    // the three kinds of buffers exist.
    uint32_t frame = 0, buffers[2], indexBuffer;
};

void BareLoop::Draw() {
    const PlacedSolids& solids = PlacedSolids::Instance();
    const auto& indices = solids.Indices();
    solids.Use(false);
    const int width = Window::Instance().Width(), height = Window::Instance().Height();
    // The first call creates the target and uploads the indices. Both keep the window size and the
    // index count of that moment, so neither may change during a run.
    if (!frame) {
        glGenFramebuffers(1, &frame);
        glGenRenderbuffers(2, buffers);
        glBindFramebuffer(GL_FRAMEBUFFER, frame);
        for (const int i : {0, 1}) {
            glBindRenderbuffer(GL_RENDERBUFFER, buffers[i]);
            // Buffer 0 holds the colour and buffer 1 the depth.
            glRenderbufferStorage(GL_RENDERBUFFER, i ? GL_DEPTH_COMPONENT24 : GL_RGBA8, width, height);
            glFramebufferRenderbuffer(GL_FRAMEBUFFER, i ? GL_DEPTH_ATTACHMENT : GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER,
                                      buffers[i]);
        }
        glGenBuffers(1, &indexBuffer);
        // OpenGL ES keeps this binding in the current vertex array object. It is made only once,
        // after solids.Use, and later calls depend on it.
        glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
        glBufferData(GL_ELEMENT_ARRAY_BUFFER, indices.size() * sizeof(uint32_t), indices.data(), GL_STATIC_DRAW);
    }
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    glViewport(0, 0, width, height);
    glDisable(GL_BLEND);
    glEnable(GL_DEPTH_TEST);
    glEnable(GL_CULL_FACE);
    // Clockwise triangles count as front faces, and culling drops the others.
    glFrontFace(GL_CW);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
    shader.Use();
    const Mat4 view = Camera::ByDepth().front()->ViewProjection();
    glUniformMatrix4fv(shader.PlaceOf("view"), 1, false, &view[0].x);
    // The null pointer means offset 0 in the bound index buffer, not an array in memory.
    glDrawElements(GL_TRIANGLES, int(indices.size()), GL_UNSIGNED_INT, nullptr);
}

// Runs one case at the width given as the benchmark's argument. The height follows at 16:9, so 540
// gives 540 * 16 / 9 = 960 and 1080 gives 1920. A window or scene that can't be opened skips the
// case with a message.
void Run(benchmark::State& state, const char* game, const char* name, Moving moving, bool isBare) {
    Session session;
    const int width = int(state.range(0));
    if (!Window::Instance().Open("bench", width, width * 16 / 9, true))
        return state.SkipWithError("can't open a window");
    PlacedSolids::Instance();
    SolidDrawing::Instance();
    auto& scene = Object::Create("scene").Add<app::ModelScene>();
    if (!scene.Open(game, name)) return state.SkipWithError("the models are missing: build the target content first");
    scene.thingsMove = moving == Moving::Things || moving == Moving::Both;
    scene.cameraMoves = moving == Moving::Camera || moving == Moving::Both;
    // Warm-up frames keep the cost of first use out of the figures, and give the bare loop a scene
    // that has already run.
    for (int i = 0; i < 30; ++i) RunFrame();
    BareLoop bare;
    std::vector<double> wall;
    // Reserved before the allocations are counted. The 120 iterations stay far below this, so
    // push_back adds none of its own.
    wall.reserve(10000);
    double own = 0, triangles = 0, calls = 0, fine = 0, quick = 0;
    const int64_t allocations = bench::Allocations();
    for (auto _ : state) {
        // Waits for earlier drawing, so that its cost is not charged to this frame.
        glFinish();
        const double all = bench::ProcessSeconds(), thread = bench::ThreadSeconds(), begin = bench::WallSeconds();
        if (isBare)
            bare.Draw();
        else
            RunFrame();
        // GL calls may return before the work is done. Waiting here brings the drawing itself into
        // the measured time.
        glFinish();
        state.SetIterationTime(bench::ProcessSeconds() - all);
        own += bench::ThreadSeconds() - thread;
        wall.push_back(bench::WallSeconds() - begin);
        const SolidDrawing::Figures& figures = SolidDrawing::Instance().figures;
        triangles += isBare ? double(PlacedSolids::Instance().Indices().size()) / 3 : figures.triangles;
        calls += isBare ? 1 : figures.calls;
        fine += figures.fine;
        quick += figures.quick;
    }
    // Taken before the counters are filled, because creating those allocates too.
    const int64_t allocated = bench::Allocations() - allocations;
    const auto mean = [](double sum) { return benchmark::Counter(sum, benchmark::Counter::kAvgIterations); };
    // Other programs on this machine slow down most frames but not all, so the fastest tenth counts.
    std::ranges::sort(wall);
    // With 120 frames this is index 12 of the sorted times, the 13th fastest, converted to
    // milliseconds.
    state.counters["on the clock"] = wall[wall.size() / 10] * 1000;
    // The library divides these sums by the number of iterations: 0.6 s over 120 frames is passed
    // as 600 and shown as 5 ms.
    state.counters["main thread"] = mean(own * 1000);
    state.counters["triangles"] = mean(triangles);
    state.counters["calls"] = mean(calls);
    state.counters["allocations"] = mean(double(allocated));
    state.counters["fine"] = mean(fine);
    state.counters["quick"] = mean(quick);
}

// Measures the processor time of all threads. Without a graphics card a frame takes a quarter of it on four free cores,
// but never less than the time of the main thread.
void Register() {
    struct Case {
        const char* name;
        Moving moving;
        bool isBare;
    };
    for (const auto& [game, scene] : {std::pair("sorting", "shed"), {"parking", "courtyard"}, {"parking", "village"}}) {
        // The path is relative to the working directory. A game whose models have not been built
        // is left out instead of failing.
        if (!std::filesystem::exists(std::string("content/") + game + "/models")) continue;
        // Five cases at two widths make ten benchmarks per scene. The lambda copies what it
        // captures, because it runs long after these loops have ended.
        for (const Case& each : {Case{"bare", Moving::Nothing, true}, Case{"still", Moving::Nothing, false},
                                 Case{"things", Moving::Things, false}, Case{"camera", Moving::Camera, false},
                                 Case{"both", Moving::Both, false}})
            for (const int width : {540, 1080})
                benchmark::RegisterBenchmark(
                    (std::string("Models/") + scene + "/" + each.name).c_str(),
                    [=](benchmark::State& state) { Run(state, game, scene, each.moving, each.isBare); })
                    ->Arg(width)
                    ->UseManualTime()
                    ->Iterations(120)
                    ->Unit(benchmark::kMillisecond);
    }
}
// Initialising this constant is what calls Register; the comma discards its empty result and
// yields true.
const bool isRegistered = (Register(), true);
}  // namespace
