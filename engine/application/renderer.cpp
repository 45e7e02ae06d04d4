#include "engine/application/renderer.h"

#include "engine/models/solid_drawing.h"
#include "engine/platform/window.h"
#include "engine/render/graphics_card.h"
#include "engine/scene/post_effect.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <chrono>
#include <climits>
#include <utility>

namespace engine {

int Renderer::WidthOfPicture() const { return std::max(int(float(Window::Instance().Width()) * scale), 1); }
int Renderer::HeightOfPicture() const { return std::max(int(float(Window::Instance().Height()) * scale), 1); }

bool Renderer::TakeShots() {
    shots.clear();
    for (const Camera* camera : Camera::ByDepth())
        shots.push_back({camera, camera->ViewProjection(), camera->background, camera->Clears(), camera->visibleLayers,
                         camera->effect, camera->effect ? camera->effect->Prepare() : 0});
    if (shots == lastShots) return false;
    lastShots = shots;
    return true;
}

void Renderer::DrawFrame() {
    const Window& window = Window::Instance();
    if (!window.IsOpen() || isIdle) return;
    Shader::RestCompiler();
    const Area whole{0, 0, WidthOfPicture(), HeightOfPicture()};
    spoilt = SolidDrawing::Instance().Prepare(whole.right, whole.top);
    const bool hasMoved = TakeShots(), isResized = picture.Whole() != whole;
    CanvasDrawing& drawing = CanvasDrawing::Instance();
    ground.ForgetAbove(drawing.Prepare(figures, hasMoved || isResized));
    drawing.AddChanges(whole, spoilt);
    const bool isNew = picture.Fit(whole.right, whole.top, drawing.HasCutMasks());
    const bool isAllNew = hasMoved || isNew || isForgotten;
    const bool hasEffect = std::ranges::any_of(Camera::ByDepth(), &Camera::effect);
    if (isAllNew || (hasEffect && !spoilt.empty())) spoilt = {whole};
    if (isAllNew) ground.ForgetAll();
    figures.drawn = 0;
    for (const Area& area : spoilt) figures.drawn += float(area.Size()) / float(whole.Size());
    if (spoilt.empty()) return;
    isForgotten = false;
    Draw(drawing, !isAllNew);
}

std::vector<Renderer::Trial> Renderer::AllTrials() {
    const auto clear = [] {
        Target target;
        target.Fit(2, 2);
        glEnable(GL_SCISSOR_TEST);
        glScissor(0, 0, 1, 1);
        glClear(GL_COLOR_BUFFER_BIT);
    };
    std::vector<Trial> all;
    for (const CanvasDrawing::Way& way : CanvasDrawing::CommonWays()) {
        const auto rehearse = [=] {
            Target target;
            target.Fit(1, 1);
            CanvasDrawing::Rehearse(way);
        };
        all.push_back({[=] { CanvasDrawing::Instance().Try(way); }, rehearse, true});
    }
    all.push_back({clear, clear});
    for (const SolidDrawing::Way& way : SolidDrawing::AllWays())
        all.push_back({[=] { SolidDrawing::Instance().Try(way); }, [=] { SolidDrawing().Try(way); }});
    return all;
}

bool Renderer::PrepareProgram() {
    if (!picture.Frame() || figures.vertices == 0) return true;  // there is no picture yet
    const bool isFirst = trials.empty();
    if (isFirst) trials = AllTrials();
    if (nextTrial == trials.size()) {
        rehearsal.reset();
        return false;
    }
    if (rehearsal && !rehearsal->IsOver(nextTrial)) return true;
    glBindFramebuffer(GL_FRAMEBUFFER, picture.Frame());
    using std::chrono::steady_clock;  // also where the game's time is kept by hand
    const auto begin = steady_clock::now();
    trials[nextTrial++].here();
    // A program that the driver has to write takes longer, one that it finds does not.
    constexpr std::chrono::milliseconds longest(20);
    if (isFirst && !HasGraphicsCard() && steady_clock::now() - begin > longest) RehearseTrials();
    return true;
}

void Renderer::RehearseTrials() {
    std::vector<Rehearsal::Piece> pieces;
    for (const Trial& trial : trials) pieces.push_back(trial.elsewhere);
    rehearsal.emplace(std::move(pieces));
    // Nothing is seen yet, and what widgets need reads what the main thread may change.
    for (size_t i = 0; i < trials.size(); ++i)
        if (trials[i].isNeededAtOnce) rehearsal->WaitFor(i);
}

void Renderer::DrawPart(const Area& area, Height from, Height to) {
    const Area whole = picture.Whole();
    glEnable(GL_SCISSOR_TEST);
    glScissor(area.left, area.bottom, area.right - area.left, area.top - area.bottom);
    const auto& cameras = Camera::ByDepth();
    if (from == Height() && (cameras.empty() || !cameras.front()->Clears())) {
        glClearColor(0, 0, 0, 1);
        glClear(GL_COLOR_BUFFER_BIT);
    }
    for (int i = from.camera; i < int(cameras.size()) && Height{i} < to; ++i) {
        const Camera& camera = *cameras[i];
        const int first = i == from.camera ? from.batch : 0;
        if (first == 0) {
            const Color& fresh = camera.background;
            glClearColor(fresh.r * fresh.a, fresh.g * fresh.a, fresh.b * fresh.a, fresh.a);
            const bool isCovered = SolidDrawing::Instance().Show(camera, area, smooth.Frame() != 0);
            glClear(GL_STENCIL_BUFFER_BIT | (camera.Clears() && !isCovered ? GL_COLOR_BUFFER_BIT : 0));
        }
        CanvasDrawing::Instance().Draw(camera, area, whole, figures, first, i == to.camera ? to.batch : INT_MAX);
        if (camera.effect) camera.effect->DrawAnew(whole.right, whole.top);
    }
}

/// Pixels around what changes, whose ground is kept as well: it may grow or move on.
constexpr int airOfGround = 16;

void Renderer::Draw(CanvasDrawing& drawing, bool isTrue) {
    const Area whole = picture.Whole();
    const bool isSmooth = drawing.HasCutMasks();
    if (isSmooth)
        smooth.Fit(whole.right, whole.top);
    else
        smooth.Release();
    glBindFramebuffer(GL_FRAMEBUFFER, isSmooth ? smooth.Frame() : picture.Frame());
    glViewport(0, 0, whole.right, whole.top);
    const bool hasGround = !isSmooth && !HasGraphicsCard() && std::ranges::none_of(Camera::ByDepth(), &Camera::effect);
    if (hasGround)
        ground.Fit(picture);
    else
        ground.Release();
    for (Area& area : spoilt) {
        figures.drawCalls = 0;
        Height height = hasGround ? drawing.HeightOfGround(area) : Height();
        Height laid = hasGround ? ground.Lay(area, height) : Height();
        if (laid == Height() && height != Height()) {
            area = area.WithAir(airOfGround).CutTo(whole);
            height = drawing.HeightOfGround(area);
        }
        if (laid < height) {
            const bool isAlone = std::ranges::count_if(spoilt, [&](const Area& each) { return each.Meets(area); }) == 1;
            if (laid == Height() && height.batch > 0 && isTrue && isAlone)
                for (const Area& place : drawing.PlacesAbove(height, area, whole)) DrawPart(place, {}, height);
            else
                DrawPart(area, laid, height);
            ground.Keep(area, height);
            laid = height;
        }
        DrawPart(area, laid, {INT_MAX});
    }
    glDisable(GL_SCISSOR_TEST);
    if (isSmooth)
        for (const Area& area : spoilt) CopyArea(area, smooth.Frame(), picture.Frame());
    for (const Area& area : spoilt) AddArea(unshown, area);
}

void Renderer::Show() {
    Window& window = Window::Instance();
    if (window.IsHidden()) {
        unshown.clear();
        return glFinish();  // as a window does; or else drivers keep the work of many frames
    }
    if (!picture.Frame() || (unshown.empty() && !isForgotten)) return;
    const Area whole = picture.Whole(), all{0, 0, window.Width(), window.Height()};
    if (!placeCopy) placeCopy.emplace();
    const bool hasPlaces = placeCopy->IsPossible() && !isForgotten && unshown.front() != whole;
    if (!hasPlaces) unshown = {whole};
    glBindFramebuffer(GL_READ_FRAMEBUFFER, picture.Frame());
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    const auto copy = [](const Area& from, const Area& to, GLenum filter) {
        glBlitFramebuffer(from.left, from.bottom, from.right, from.top, to.left, to.bottom, to.right, to.top,
                          GL_COLOR_BUFFER_BIT, filter);
    };
    for (Area& area : unshown) {
        if (whole == all) {
            copy(area, area, GL_NEAREST);
            continue;
        }
        // Each place is cut out of the whole stretched picture, so that its edges fit what is there.
        area = area.Stretched(whole, all);
        glEnable(GL_SCISSOR_TEST);
        glScissor(area.left, area.bottom, area.right - area.left, area.top - area.bottom);
        copy(whole, all, GL_LINEAR);
        glDisable(GL_SCISSOR_TEST);
    }
    if (hasPlaces)
        placeCopy->Show(unshown);
    else
        window.Swap();
    unshown.clear();
    // The first picture after a window has got another size still fits the one before with some drivers.
    if (std::exchange(shownSize, all) != all) ForgetPicture();
}

Pixels Renderer::Screenshot() const {
    const int width = picture.Whole().right, height = picture.Whole().top;
    Pixels pixels{width, height, 4, std::vector<uint8_t>(size_t(width) * height * 4)};
    if (!picture.Frame()) return pixels;
    glBindFramebuffer(GL_READ_FRAMEBUFFER, picture.Frame());
    std::vector<uint8_t> rows(pixels.data.size());
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, rows.data());
    const size_t length = size_t(width) * 4;
    for (int row = 0; row < height; ++row)
        std::copy_n(&rows[(height - 1 - row) * length], length, &pixels.data[row * length]);
    return pixels;
}

bool Renderer::SaveScreenshot(const std::string& path) const { return SavePng(Screenshot(), path); }

}  // namespace engine
