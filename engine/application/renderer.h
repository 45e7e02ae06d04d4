#pragma once
#include "engine/application/background_cache.h"
#include "engine/application/shader_warm_up.h"
#include "engine/core/math.h"
#include "engine/core/session.h"
#include "engine/platform/partial_copy.h"
#include "engine/render/area.h"
#include "engine/render/png.h"
#include "engine/render/target.h"
#include "engine/ui/canvas_drawing.h"

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace engine {

class Camera;
class PostEffectBase;

/// Draws the scene into a picture as large as the window, with and without a display.
class Renderer : public Single<Renderer> {
public:
    /// Draws everything that the cameras see, back to front: scenes, and canvases by sorting layer and order. Where
    /// nothing has changed, the picture is kept. Debug windows can draw on top afterwards.
    void DrawFrame();
    /// Called in the first frames, while a game loads. Makes the driver prepare its next program (see `ShaderWarmUp`).
    /// Returns false when all are ready.
    bool PrepareProgram();
    /// Skips all drawing, so that frames cost only their steps.
    bool isIdle = false;
    /// Makes the next frame draw everything again, as the window has lost its picture or something was drawn on it.
    void ForgetPicture() { isForgotten = true; }
    /// Also makes the next frame draw all kept images of models again.
    void ForgetAllPictures();
    /// Copies the picture into the window, unless it is already there.
    void Show();

    /// Pixels of the picture per pixel of the window, along each side. Smaller values are faster, and look softer.
    float scale = 1;

    /// The last frame drawn.
    Pixels Screenshot() const;
    bool SaveScreenshot(const std::string& path) const;

    struct Figures : CanvasDrawing::Figures {
        float drawn = 0;  ///< fraction of the picture that was drawn again
    };
    const Figures& LastFrame() const { return figures; }

private:
    /// The settings with which a camera has drawn.
    struct Shot {
        const Camera* camera;
        Mat4 view;
        Color background;
        bool clears;
        uint32_t visibleLayers;
        const PostEffectBase* effect;
        uint64_t effectChanges;
        bool operator==(const Shot&) const = default;
    };
    int WidthOfPicture() const;
    int HeightOfPicture() const;
    bool TakeShots();
    /// `isTrue`: outside the outdated areas, the picture correctly shows the last frame.
    void Draw(bool isTrue);
    using Height = CanvasDrawing::Height;
    /// Draws everything below the changes of an area: copies it if it was kept, and otherwise draws and keeps it with a
    /// margin around the area. Returns its height.
    Height DrawBackground(Area& area, bool isTrue);
    /// Draws everything between two heights.
    void DrawPart(const Area& area, Height from, Height to);

    Figures figures;
    Target picture;
    SampledTarget smooth;  ///< drawn into first while masks with slanted or round edges are shown
    BackgroundCache backgroundCache;
    std::vector<Shot> shots, lastShots;
    std::vector<Area> outdated;  ///< areas of the picture
    std::vector<Area> unshown;   ///< areas that are not in the window yet
    std::optional<PartialCopy> partialCopy;
    std::optional<ShaderWarmUp> shaderWarmUp;  ///< exists from the first picture on
    bool isForgotten = true;
    Area shownSize;  ///< of the window
};

}  // namespace engine
