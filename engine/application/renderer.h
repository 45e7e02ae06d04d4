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

/// Draws each frame into an image, and copies the areas that have changed to the window.
class Renderer : public Single<Renderer> {
public:
    /// Draws everything that the cameras see, back to front: scenes, and canvases by sorting layer and order. Where
    /// nothing has changed, the picture is kept. Debug windows can draw on top afterwards.
    void DrawFrame();
    /// Compiles the next shader program in advance (see `ShaderWarmUp`). Call this once per frame while a game loads,
    /// until it returns false.
    bool PrepareProgram();
    /// While true, nothing is drawn, so that frames take much less time.
    bool isIdle = false;
    /// Makes the next frame draw everything again, because the window has lost its content or was drawn over.
    void ForgetPicture() { isForgotten = true; }
    /// Makes the next frame draw everything again, including the cached images of 3D models.
    void ForgetAllPictures();
    /// Copies the areas that were redrawn since the last call into the window.
    void Show();

    /// Pixels of the picture per pixel of the window, along each side. Smaller values are faster, and look softer.
    float scale = 1;

    /// Returns the last drawn frame as an image.
    Pixels Screenshot() const;
    bool SaveScreenshot(const std::string& path) const;

    struct Figures : CanvasDrawing::Figures {
        float drawn = 0;  ///< fraction of the picture that was drawn again
    };
    const Figures& LastFrame() const { return figures; }

private:
    /// Everything about a camera that affects its image. If any of it changes, the whole frame is drawn again.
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
    /// Redraws the outdated areas. `isTrue` says whether the rest of the image still shows the last frame correctly.
    void Draw(bool isTrue);
    using Height = CanvasDrawing::Height;
    /// Draws everything that lies below the changes in an area, from the cache if possible. Otherwise it adds a margin
    /// to the area, draws it, and caches the result. Returns the height up to which the area is drawn.
    Height DrawBackground(Area& area, bool isTrue);
    /// Draws what lies between two positions in the drawing order, in one area of the image.
    void DrawPart(const Area& area, Height from, Height to);

    Figures figures;
    Target picture;
    SampledTarget smooth;  ///< drawn into first while masks with slanted or round edges are shown
    BackgroundCache backgroundCache;
    std::vector<Shot> shots, lastShots;
    std::vector<Area> outdated;  ///< areas of the image that this frame redraws
    std::vector<Area> unshown;   ///< redrawn areas that were not copied into the window yet
    std::optional<PartialCopy> partialCopy;
    std::optional<ShaderWarmUp> shaderWarmUp;  ///< created once the first frame was drawn
    bool isForgotten = true;
    Area shownSize;  ///< size of the window when it last showed a frame
};

}  // namespace engine
