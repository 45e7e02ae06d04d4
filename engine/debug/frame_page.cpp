/*
 * Draws a debug page with ImGui: three curves of times in milliseconds, then the renderer's
 * counters and the memory in use. Each call adds one value to each curve, so the curves only move
 * on while the page is shown.
 */
#include "engine/application/application.h"
#include "engine/application/renderer.h"
#include "engine/debug/pages.h"
#include "engine/platform/process.h"

#include <fmt/format.h>
#include <imgui.h>

#include <algorithm>
#include <array>

namespace engine {

namespace {
/// Shows the last few seconds of one value as a curve.
class Curve {
public:
    void Show(const char* name, float milliseconds) {
        values[next] = milliseconds;
        next = (next + 1) % values.size();
        const float most = std::ranges::max(values);
        // After the step above, next is the place of the oldest value, so the plot starts there
        // and the newest value ends up at the right. The scale reaches at least 2 ms, so that a
        // curve around .1 ms stays low instead of filling the height.
        ImGui::PlotLines(name, values.data(), int(values.size()), int(next),
                         fmt::format("{:.2f} ms, at most {:.2f}", milliseconds, most).c_str(), 0, std::max(most, 2.f),
                         {0, 50});
    }

private:
    std::array<float, 240> values{};
    size_t next = 0;
};
}  // namespace

void ShowFramePage() {
    static Curve frames, steps, drawing;
    const Application::Figures& figures = Application::Instance().LastFrame();
    frames.Show("frame", ImGui::GetIO().DeltaTime * 1000);
    steps.Show("steps", float(figures.steps * 1000));
    drawing.Show("drawing", float(figures.drawing * 1000));

    const Renderer::Figures& drawn = Renderer::Instance().LastFrame();
    ImGui::Text("%d draw calls, %d vertices, %d rebuilt widgets", drawn.drawCalls, drawn.vertices,
                drawn.rebuiltWidgets);
    ImGui::Text("%.0f MB of memory", double(ResidentMemory()) / 1e6);
}

}  // namespace engine
