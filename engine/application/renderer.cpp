/*
 * Redraws only the outdated areas of an offscreen picture, and later copies them to the window.
 * DrawFrame() collects the changes of models, cameras and canvases as areas, and Draw() repaints
 * each of them in drawing order, starting from a cached background where it can. The redrawn areas
 * pile up in `unshown` until Show() copies them and clears the list. `isForgotten` overrides all
 * of this: it makes the next frame draw everything, and makes Show() copy the whole picture.
 */
#include "engine/application/renderer.h"

#include "engine/models/solid_drawing.h"
#include "engine/platform/window.h"
#include "engine/render/graphics_card.h"
#include "engine/scene/post_effect.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <climits>
#include <utility>

namespace engine {

// The fraction is cut off, so 1281 pixels at a scale of 0.5 give 640. At least one pixel remains,
// even if the window reports a size of 0.
int Renderer::WidthOfPicture() const { return std::max(int(float(Window::Instance().Width()) * scale), 1); }
int Renderer::HeightOfPicture() const { return std::max(int(float(Window::Instance().Height()) * scale), 1); }

// Compares a snapshot of all cameras with that of the last frame, and returns true if anything
// differs, including their number or order. Effects report their own changes through the value of
// Prepare().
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
    Shader::UnloadIdleCompiler();
    const Area whole{0, 0, WidthOfPicture(), HeightOfPicture()};
    outdated = SolidDrawing::Instance().Prepare(whole.right, whole.top);
    // The size must be compared before picture.Fit() below, which adapts the picture to the new
    // size.
    const bool hasMoved = TakeShots(), isResized = picture.Whole() != whole;
    CanvasDrawing& drawing = CanvasDrawing::Instance();
    // Prepare() returns the first batch that changed. If that is 5, a background made of batches 0
    // to 4 has height 5 and stays valid, while one of height 6 is deleted.
    backgroundCache.ForgetAbove(drawing.Prepare(figures, hasMoved || isResized));
    drawing.AddChanges(whole, outdated);
    const bool isNew = picture.Fit(whole.right, whole.top, drawing.HasCutMasks());
    const bool isAllNew = hasMoved || isNew || isForgotten;
    const bool hasEffect = std::ranges::any_of(Camera::ByDepth(), &Camera::effect);
    // An effect is applied to the picture as a whole, so even a small change below it makes
    // everything outdated.
    if (isAllNew || (hasEffect && !outdated.empty())) outdated = {whole};
    if (isAllNew) backgroundCache.ForgetAll();
    figures.drawn = 0;
    // The picture stays as it is. A forgotten picture never gets here, because its whole area was
    // made outdated above.
    if (outdated.empty()) return;
    isForgotten = false;
    Draw(!isAllNew);
    // Summed up only after drawing, because Draw() may enlarge the areas. An area of 192 x 108 in
    // a picture of 1920 x 1080 adds 0.01.
    for (const Area& area : outdated) figures.drawn += float(area.Size()) / float(whole.Size());
}

void Renderer::ForgetAllPictures() {
    ForgetPicture();
    SolidDrawing::Instance().ForgetPictures();
}

bool Renderer::PrepareProgram() {
    // True means "call again", so a loading loop that starts before the first frame doesn't end
    // too early.
    if (!picture.Frame() || figures.vertices == 0) return true;  // there is no picture yet
    glBindFramebuffer(GL_FRAMEBUFFER, picture.Frame());
    if (!shaderWarmUp) shaderWarmUp.emplace();
    return shaderWarmUp->RunNext();
}

// `from` is included and `to` is not. From camera 0, batch 7 to camera 1, batch 3, this draws
// camera 0 from batch 7 to its end, and then batches 0 to 2 of camera 1. The scissor test stays
// enabled for the caller.
void Renderer::DrawPart(const Area& area, Height from, Height to) {
    const Area whole = picture.Whole();
    glEnable(GL_SCISSOR_TEST);
    glScissor(area.left, area.bottom, area.right - area.left, area.top - area.bottom);
    const auto& cameras = Camera::ByDepth();
    // If the first camera doesn't clear, the last frame would shine through, so the area starts
    // out black.
    if (from == Height() && (cameras.empty() || !cameras.front()->Clears())) {
        glClearColor(0, 0, 0, 1);
        glClear(GL_COLOR_BUFFER_BIT);
    }
    for (int i = from.camera; i < int(cameras.size()) && Height{i} < to; ++i) {
        const Camera& camera = *cameras[i];
        const int first = i == from.camera ? from.batch : 0;
        if (first == 0) {
            const Color& fresh = camera.background;
            // Colors are multiplied by their alpha: red with an alpha of 0.5 is cleared to (0.5,
            // 0, 0, 0.5).
            glClearColor(fresh.r * fresh.a, fresh.g * fresh.a, fresh.b * fresh.a, fresh.a);
            const bool isCovered = SolidDrawing::Instance().Show(camera, area, smooth.Frame() != 0);
            glClear(GL_STENCIL_BUFFER_BIT | (camera.Clears() && !isCovered ? GL_COLOR_BUFFER_BIT : 0));
        }
        CanvasDrawing::Instance().Draw(camera, area, whole, figures, first, i == to.camera ? to.batch : INT_MAX);
        if (camera.effect) camera.effect->DrawAnew(whole.right, whole.top);
    }
}

Renderer::Height Renderer::DrawBackground(Area& area, bool isTrue) {
    constexpr int air = 16;  // pixels around what changes: it may grow or move on
    const CanvasDrawing& drawing = CanvasDrawing::Instance();
    const Area whole = picture.Whole();
    Height height = drawing.HeightOfBackground(area);
    // The cached background may end below the wanted height. Then only the batches between the two
    // are drawn on top of it.
    const Height laid = backgroundCache.Lay(area, height);
    if (laid == height) return laid;
    const bool isFresh = laid == Height();
    // With the margin, a widget that grows or moves a little still lies within the cached area in
    // the next frame. The larger area can contain other changes further down, so the height is
    // determined again.
    if (isFresh) {
        area = area.WithAir(air).CutTo(whole);
        height = drawing.HeightOfBackground(area);
        if (height == Height()) return height;
    }
    // `area` is itself an element of `outdated`, so a count of 1 means that no other outdated area
    // overlaps it. Only then, and if the rest of the image is still correct, can the pixels
    // outside the places drawn here be kept as background.
    const bool isAlone = std::ranges::count_if(outdated, [&](const Area& each) { return each.Meets(area); }) == 1;
    if (isFresh && height.batch > 0 && isTrue && isAlone)
        for (const Area& place : drawing.PlacesAbove(height, area, whole)) DrawPart(place, {}, height);
    else
        DrawPart(area, laid, height);
    // This must happen before Draw() paints the changing things on top, or they would become part
    // of the cached background.
    backgroundCache.Keep(area, height);
    return height;
}

void Renderer::Draw(bool isTrue) {
    const Area whole = picture.Whole();
    const bool isSmooth = CanvasDrawing::Instance().HasCutMasks();
    if (isSmooth)
        smooth.Fit(whole.right, whole.top);
    else
        smooth.Release();
    glViewport(0, 0, whole.right, whole.top);
    // The cache copies from and to `picture`, so it can't serve while drawing goes to `smooth`.
    // With an effect, the whole picture is redrawn anyway.
    const bool cachesBackground =
        !isSmooth && !HasGraphicsCard() && std::ranges::none_of(Camera::ByDepth(), &Camera::effect);
    if (cachesBackground)
        backgroundCache.Fit(picture);
    else
        backgroundCache.Release();
    // A reference is needed, because DrawBackground() may enlarge the area, and the margin must be
    // copied to the window too.
    for (Area& area : outdated) {
        figures.drawCalls = 0;
        glBindFramebuffer(GL_FRAMEBUFFER, isSmooth ? smooth.Frame() : picture.Frame());
        const Height laid = cachesBackground ? DrawBackground(area, isTrue) : Height();
        DrawPart(area, laid, {INT_MAX});
        // Copied immediately: with several samples per pixel, drivers may damage this area while drawing the next.
        if (isSmooth) CopyArea(area, smooth.Frame(), picture.Frame());
        AddArea(unshown, area);
    }
    glDisable(GL_SCISSOR_TEST);
}

void Renderer::Show() {
    Window& window = Window::Instance();
    if (window.IsHidden()) {
        unshown.clear();
        return glFinish();  // waits like a window does; otherwise drivers pile up the work of many frames
    }
    // If the picture is still forgotten here, nothing was drawn since, for example while idle. The
    // window then gets the old picture again.
    if (!picture.Frame() || (unshown.empty() && !isForgotten)) return;
    const Area whole = picture.Whole(), all{0, 0, window.Width(), window.Height()};
    if (!partialCopy) partialCopy.emplace();
    // The order of the tests matters: `unshown` can be empty here only if `isForgotten` is set,
    // and then front() isn't reached.
    const bool hasPlaces = partialCopy->IsPossible() && !isForgotten && unshown.front() != whole;
    // After a normal swap, the content of the back buffer is undefined, so a few areas wouldn't be
    // enough.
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
        // Each area is cut out of the whole stretched picture, so that its edges match what is already there.
        area = area.Stretched(whole, all);
        // From here on the area is in pixels of the window, which is also what the partial copy
        // below receives.
        glEnable(GL_SCISSOR_TEST);
        glScissor(area.left, area.bottom, area.right - area.left, area.top - area.bottom);
        copy(whole, all, GL_LINEAR);
        glDisable(GL_SCISSOR_TEST);
    }
    if (hasPlaces)
        partialCopy->Show(unshown);
    else
        window.Swap();
    unshown.clear();
    // With some drivers, the first picture after a resize still has the old size. So the next frame draws it again.
    if (std::exchange(shownSize, all) != all) ForgetPicture();
}

Pixels Renderer::Screenshot() const {
    const int width = picture.Whole().right, height = picture.Whole().top;
    Pixels pixels{width, height, 4, std::vector<uint8_t>(size_t(width) * height * 4)};
    // Without a picture, the result has all bytes zero.
    if (!picture.Frame()) return pixels;
    glBindFramebuffer(GL_READ_FRAMEBUFFER, picture.Frame());
    std::vector<uint8_t> rows(pixels.data.size());
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, rows.data());
    const size_t length = size_t(width) * 4;
    // OpenGL returns the bottom row first, but the image starts at the top. With a height of 3,
    // row 0 is taken from row 2.
    for (int row = 0; row < height; ++row)
        std::copy_n(&rows[(height - 1 - row) * length], length, &pixels.data[row * length]);
    return pixels;
}

bool Renderer::SaveScreenshot(const std::string& path) const { return SavePng(Screenshot(), path); }

}  // namespace engine
