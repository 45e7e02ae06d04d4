/*
 * Sums up the times of the frames and writes the averages once at least half a second has passed,
 * then starts again from zero.
 */
#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "engine/application/application.h"
#include "engine/application/renderer.h"
#include "engine/platform/process.h"

#include <fmt/format.h>

namespace app {

using namespace engine;

namespace {

/// Shows averages over half a second, so that they can be read.
class Figures : public Page {
private:
    void Step(float seconds) override {
        const Application::Figures& last = Application::Instance().LastFrame();
        time += seconds;
        steps += last.steps;
        drawing += last.drawing;
        // The frame is counted before the comparison, so the divisions below never divide by zero.
        if (++frames; time < .5) return;
        const Renderer::Figures& drawn = Renderer::Instance().LastFrame();
        Show("textFrames", fmt::format("{:.0f} a second", frames / time));
        Show("textSteps", fmt::format("{:.2f} ms", steps / frames * 1000));
        Show("textDrawing", fmt::format("{:.2f} ms", drawing / frames * 1000));
        // Draw calls and memory are momentary values, not averages like the lines above.
        Show("textCalls", fmt::format("{}", drawn.drawCalls));
        Show("textMemory", fmt::format("{:.0f} MB", double(ResidentMemory()) / 1e6));
        time = steps = drawing = frames = 0;
    }

    // The frame count is a double as well, so that one chained assignment can reset all four.
    double time = 0, steps = 0, drawing = 0, frames = 0;
};

}  // namespace

void BeginFiguresPage(Object& page) { page.Add<Figures>(); }

}  // namespace app
