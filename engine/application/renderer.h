#pragma once
#include "engine/application/ground.h"
#include "engine/application/trials.h"
#include "engine/core/math.h"
#include "engine/core/session.h"
#include "engine/platform/place_copy.h"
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
    /// Everything that the cameras see, back to front: scenes, canvases by sorting layer and order. Where nothing has
    /// changed, the picture stays as it is. Debug windows may then draw on top.
    void DrawFrame();
    /// For the first frames, while a game loads: the next one of the driver's programs (`Trials`). False when all are
    /// ready.
    bool PrepareProgram();
    /// Nobody looks: frames cost only their steps.
    bool isIdle = false;
    /// Somebody has drawn on top, or the window has lost it: the next frame is drawn anew.
    void ForgetPicture() { isForgotten = true; }
    /// The same, and the kept pictures of models are gone as well.
    void ForgetAllPictures();
    /// Puts the picture into the window, unless it is there.
    void Show();

    /// Pixels of the picture for one of the window, along each side. Less is faster, and softer.
    float scale = 1;

    /// The last frame drawn.
    Pixels Screenshot() const;
    bool SaveScreenshot(const std::string& path) const;

    struct Figures : CanvasDrawing::Figures {
        float drawn = 0;  ///< share of the picture that was drawn anew
    };
    const Figures& LastFrame() const { return figures; }

private:
    /// What a camera has drawn with.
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
    /// `isTrue`: beside its spoilt places the picture is that of the last frame.
    void Draw(bool isTrue);
    using Height = CanvasDrawing::Height;
    /// What lies below the changes of an area, copied if it was kept and else drawn and kept, with some more around.
    /// Gives its height.
    Height DrawGround(Area& area, bool isTrue);
    /// What lies between two heights.
    void DrawPart(const Area& area, Height from, Height to);

    Figures figures;
    Target picture;
    SampledTarget smooth;  ///< drawn first while masks with slanted or round edges are shown
    Ground ground;
    std::vector<Shot> shots, lastShots;
    std::vector<Area> spoilt;   ///< places of the picture that are no longer true
    std::vector<Area> unshown;  ///< places that are not in the window yet
    std::optional<PlaceCopy> placeCopy;
    std::optional<Trials> trials;  ///< from the first picture on
    bool isForgotten = true;
    Area shownSize;  ///< of the window
};

}  // namespace engine
