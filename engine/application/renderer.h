#pragma once
#include "engine/application/ground.h"
#include "engine/core/math.h"
#include "engine/core/session.h"
#include "engine/platform/place_copy.h"
#include "engine/platform/rehearsal.h"
#include "engine/render/area.h"
#include "engine/render/png.h"
#include "engine/render/target.h"
#include "engine/ui/canvas_drawing.h"

#include <cstdint>
#include <functional>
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
    /// For the first frames, while a game loads. Drivers build a program when it first draws something: this draws
    /// nothing with the next one that may be needed. False when all are ready.
    bool PrepareProgram();
    /// Nobody looks: frames cost only their steps.
    bool isIdle = false;
    /// Somebody has drawn on top, or the window has lost it: the next frame is drawn anew.
    void ForgetPicture() { isForgotten = true; }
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
    /// Draws nothing, so that the driver writes what it needs to draw the like.
    struct Trial {
        std::function<void()> here;
        Rehearsal::Piece elsewhere;
        bool isNeededAtOnce = false;
    };
    static std::vector<Trial> AllTrials();
    void RehearseTrials();
    int WidthOfPicture() const;
    int HeightOfPicture() const;
    bool TakeShots();
    /// `isTrue`: beside its spoilt places the picture is that of the last frame.
    void Draw(CanvasDrawing& drawing, bool isTrue);
    using Height = CanvasDrawing::Height;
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
    std::vector<Trial> trials;
    size_t nextTrial = 0;
    std::optional<Rehearsal> rehearsal;
    bool isForgotten = true;
    Area shownSize;  ///< of the window
};

}  // namespace engine
