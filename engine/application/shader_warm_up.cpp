#include "engine/application/shader_warm_up.h"

#include "engine/models/solid_drawing.h"
#include "engine/render/graphics_card.h"
#include "engine/render/target.h"
#include "engine/ui/canvas_drawing.h"

#include <GLES3/gl3.h>

#include <chrono>

namespace engine {

namespace {
void ClearCorner() {
    Target target;
    target.Fit(2, 2);
    glEnable(GL_SCISSOR_TEST);
    glScissor(0, 0, 1, 1);
    glClear(GL_COLOR_BUFFER_BIT);
    glDisable(GL_SCISSOR_TEST);
}
}  // namespace

ShaderWarmUp::ShaderWarmUp() {
    for (const CanvasDrawing::Way& way : CanvasDrawing::CommonWays())
        trials.push_back({[=] { CanvasDrawing::Instance().Try(way); }, [=] { CanvasDrawing::Precompile(way); }, true});
    trials.push_back({ClearCorner, ClearCorner});
    for (const SolidDrawing::Way& way : SolidDrawing::AllWays())
        trials.push_back({[=] { SolidDrawing::Instance().Try(way); }, [=] { SolidDrawing().Try(way); }});
}

bool ShaderWarmUp::RunNext() {
    if (next == trials.size()) {
        precompiler.reset();
        return false;
    }
    if (precompiler && !precompiler->IsOver(next)) return true;
    using std::chrono::steady_clock;  // real time, even if the game's clock is set by hand
    const auto begin = steady_clock::now();
    trials[next++].here();
    // Compiling a program takes longer than this, loading it from disk doesn't.
    constexpr std::chrono::milliseconds longest(20);
    const bool isMissing = !HasGraphicsCard() && steady_clock::now() - begin > longest;
    if (next == 1 && isMissing) Precompile();
    return true;
}

void ShaderWarmUp::Precompile() {
    std::vector<ShaderPrecompiler::Piece> pieces;
    for (const Trial& trial : trials) pieces.push_back(trial.elsewhere);
    precompiler.emplace(std::move(pieces));
    // Waiting here is necessary, because the trials of widgets read data that the main thread may change. It isn't
    // noticed, because nothing is visible yet.
    for (size_t i = 0; i < trials.size(); ++i)
        if (trials[i].isNeededAtOnce) precompiler->WaitFor(i);
}

}  // namespace engine
