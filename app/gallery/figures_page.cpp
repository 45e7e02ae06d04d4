#include "app/gallery/pages.h"
#include "engine/platform/application.h"
#include "engine/platform/process.h"
#include "engine/render/renderer.h"
#include "engine/ui/text.h"

#include <fmt/format.h>

namespace app {

using namespace engine;

namespace {

/// The means of half a second, so that they can be read.
class Figures : public Component {
private:
    void Step(float seconds) override {
        const Application::Figures& last = Application::Instance().LastFrame();
        time += seconds;
        steps += last.steps;
        drawing += last.drawing;
        if (++frames; time < .5) return;
        const Renderer::Figures& drawn = Renderer::Instance().LastFrame();
        Show("textFrames", "{:.0f} a second", frames / time);
        Show("textSteps", "{:.2f} ms", steps / frames * 1000);
        Show("textDrawing", "{:.2f} ms", drawing / frames * 1000);
        Show("textCalls", "{}", drawn.drawCalls);
        Show("textMemory", "{:.0f} MB", double(ResidentMemory()) / 1e6);
        time = steps = drawing = frames = 0;
    }

    template <class Value>
    void Show(std::string_view name, fmt::format_string<Value> format, Value value) {
        object.FindBelow(name)->Get<Text>()->SetWords(fmt::format(format, value));
    }

    double time = 0, steps = 0, drawing = 0, frames = 0;
};

}  // namespace

void BeginFiguresPage(Object& page) { page.Add<Figures>(); }

}  // namespace app
