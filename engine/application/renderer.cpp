#include "engine/application/renderer.h"

#include "engine/core/clock.h"
#include "engine/models/solid_drawing.h"
#include "engine/platform/rehearsal.h"
#include "engine/platform/window.h"
#include "engine/render/graphics_card.h"
#include "engine/scene/post_effect.h"

#include <GLES3/gl3.h>
#include <SDL_video.h>

#include <algorithm>
#include <climits>

namespace engine {

namespace {
constexpr int samples = 4;
}

Renderer::~Renderer() {
    if (!SDL_GL_GetCurrentContext()) return;
    Release(smooth);
    Release(picture);
}

void Renderer::Release(Target& target) {
    if (!target.frame) return;
    glDeleteFramebuffers(1, &target.frame);
    const uint32_t buffers[] = {target.colors, target.depths};
    glDeleteRenderbuffers(2, buffers);
    target = {};
}

int Renderer::WidthOfPicture() const { return std::max(int(float(Window::Instance().Width()) * scale), 1); }
int Renderer::HeightOfPicture() const { return std::max(int(float(Window::Instance().Height()) * scale), 1); }

void Renderer::Fit(Target& target, int samples) const {
    if (!target.frame) glGenFramebuffers(1, &target.frame);
    glBindFramebuffer(GL_FRAMEBUFFER, target.frame);
    if (target.width == WidthOfPicture() && target.height == HeightOfPicture()) return;
    target.width = WidthOfPicture();
    target.height = HeightOfPicture();
    const auto attach = [&](uint32_t& buffer, GLenum format, GLenum place) {
        if (!buffer) glGenRenderbuffers(1, &buffer);
        glBindRenderbuffer(GL_RENDERBUFFER, buffer);
        glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, format, target.width, target.height);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, place, GL_RENDERBUFFER, buffer);
    };
    attach(target.colors, GL_RGBA8, GL_COLOR_ATTACHMENT0);
    attach(target.depths, GL_DEPTH24_STENCIL8, GL_DEPTH_STENCIL_ATTACHMENT);
}

void Renderer::Gather(const Area& area) const {
    glBindFramebuffer(GL_READ_FRAMEBUFFER, smooth.frame);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, picture.frame);
    glBlitFramebuffer(area.left, area.bottom, area.right, area.top, area.left, area.bottom, area.right, area.top,
                      GL_COLOR_BUFFER_BIT, GL_NEAREST);
    glBindFramebuffer(GL_FRAMEBUFFER, picture.frame);
}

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
    CanvasDrawing& drawing = CanvasDrawing::Instance();
    ground.ForgetAbove(drawing.Prepare(figures));
    drawing.AddChanges(whole, spoilt);
    const bool hasMoved = TakeShots(), isResized = picture.width != whole.right || picture.height != whole.top;
    if (hasMoved || isResized) drawing.FetchPictures();
    Fit(picture, 0);
    const bool isAllNew = hasMoved || isResized || isForgotten;
    const bool hasEffect = std::ranges::any_of(Camera::ByDepth(), &Camera::effect);
    if (isAllNew || (hasEffect && !spoilt.empty())) spoilt = {whole};
    if (isAllNew) ground.ForgetAll();
    figures.drawn = 0;
    for (const Area& area : spoilt) figures.drawn += float(area.Size()) / float(whole.Size());
    if (spoilt.empty()) return;
    isForgotten = false;
    Draw(drawing, !isAllNew);
}

std::vector<Renderer::Trial> Renderer::AllTrials() const {
    std::vector<Trial> all;
    for (const SolidDrawing::Way& way : SolidDrawing::AllWays())
        all.push_back({[=] { SolidDrawing::Instance().Try(way); }, [=] { SolidDrawing().Try(way); }});
    for (const CanvasDrawing::Way& way : CanvasDrawing::CommonWays())
        all.push_back({[=] { CanvasDrawing::Instance().Try(way); },
                       [=, this] {
                           Target target;
                           Fit(target, 0);
                           CanvasDrawing::Rehearse(way);
                           Release(target);
                       }});
    return all;
}

bool Renderer::PrepareProgram() {
    if (!picture.frame || figures.vertices == 0) return true;  // there is no picture yet
    const bool isFirst = !trials;
    if (isFirst) trials = AllTrials();
    if (trials->empty()) return false;
    glBindFramebuffer(GL_FRAMEBUFFER, picture.frame);
    const double begin = Clock::SteadyTime();
    trials->back().here();
    trials->pop_back();
    // The driver has to write it first, and so all others.
    constexpr double longest = .02;
    if (!isFirst || HasGraphicsCard() || Clock::SteadyTime() - begin < longest) return true;
    std::vector<std::function<void()>> pieces;
    for (const Trial& trial : *trials) pieces.push_back(trial.elsewhere);
    Rehearse(pieces);
    return true;
}

void Renderer::DrawPart(const Area& area, Height from, Height to) {
    const Area whole{0, 0, picture.width, picture.height};
    glEnable(GL_SCISSOR_TEST);
    glScissor(area.left, area.bottom, area.right - area.left, area.top - area.bottom);
    if (from == Height()) {
        glClearColor(0, 0, 0, 1);
        glClear(GL_COLOR_BUFFER_BIT);
    }
    const auto& cameras = Camera::ByDepth();
    for (int i = from.camera; i < int(cameras.size()) && Height{i} < to; ++i) {
        const Camera& camera = *cameras[i];
        const int first = i == from.camera ? from.batch : 0;
        if (first == 0) {
            const Color& fresh = camera.background;
            glClearColor(fresh.r * fresh.a, fresh.g * fresh.a, fresh.b * fresh.a, fresh.a);
            glClear(GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT | (camera.Clears() ? GL_COLOR_BUFFER_BIT : 0));
            SolidDrawing::Instance().Show(camera, area, smooth.frame != 0);
        }
        CanvasDrawing::Instance().Draw(camera, area, whole, figures, first, i == to.camera ? to.batch : INT_MAX);
        if (camera.effect) camera.effect->DrawAnew(picture.width, picture.height);
    }
}

void Renderer::Draw(CanvasDrawing& drawing, bool isTrue) {
    const Area whole{0, 0, picture.width, picture.height};
    const bool isSmooth = drawing.HasCutMasks();
    if (isSmooth != bool(smooth.frame)) {
        spoilt = {whole};
        isTrue = false;
    }
    if (isSmooth)
        Fit(smooth, samples);
    else
        Release(smooth);  // it is four times as large as the picture
    glViewport(0, 0, picture.width, picture.height);
    const bool hasGround = !isSmooth && !HasGraphicsCard() && std::ranges::none_of(Camera::ByDepth(), &Camera::effect);
    if (hasGround)
        ground.Fit(whole, picture.frame);
    else
        ground.Release();
    for (const Area& area : spoilt) {
        figures.drawCalls = 0;
        const Height height = hasGround ? drawing.HeightOfGround(area) : Height();
        Height laid = hasGround ? ground.Lay(area, height) : Height();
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
        for (const Area& area : spoilt) Gather(area);
    for (const Area& area : spoilt) AddArea(unshown, area);
}

void Renderer::Show() {
    Window& window = Window::Instance();
    if (window.IsHidden()) {
        unshown.clear();
        return glFinish();  // as a window does; or else drivers keep the work of many frames
    }
    if (!picture.frame || (unshown.empty() && !isForgotten)) return;
    const Area whole{0, 0, picture.width, picture.height}, all{0, 0, window.Width(), window.Height()};
    if (!placeCopy) placeCopy.emplace();
    const bool hasPlaces = placeCopy->IsPossible() && !isForgotten && unshown.front() != whole;
    if (!hasPlaces) unshown = {whole};
    glBindFramebuffer(GL_READ_FRAMEBUFFER, picture.frame);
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
}

Pixels Renderer::Screenshot() const {
    const int width = picture.width, height = picture.height;
    Pixels pixels{width, height, 4, std::vector<uint8_t>(size_t(width) * height * 4)};
    if (!picture.frame) return pixels;
    glBindFramebuffer(GL_READ_FRAMEBUFFER, picture.frame);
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
