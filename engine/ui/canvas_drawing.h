#pragma once
#include "engine/core/session.h"
#include "engine/render/area.h"
#include "engine/scene/camera.h"
#include "engine/ui/placed_widgets.h"
#include "engine/ui/plain_pictures.h"
#include "engine/ui/widget_shaders.h"

#include <climits>
#include <map>
#include <vector>

namespace engine {

/// Draws the widgets of the draw list. Neighbours that can be drawn in one call form a batch.
class CanvasDrawing : public Single<CanvasDrawing> {
public:
    struct Figures {
        int drawCalls = 0;  ///< for the image that is shown, even if it was drawn in an earlier frame
        int vertices = 0, rebuiltWidgets = 0;
        int programs = 0;  ///< shader programs compiled so far
    };

    /// Called once per frame, before the cameras draw. `isSeenAnew` says whether a camera or the size of the image has
    /// changed. Returns how many batches, counted from the first, are the same as in the last frame.
    int Prepare(Figures& figures, bool isSeenAnew);
    /// Adds to `changed` all areas of the image in which widgets look different from the last frame.
    void AddChanges(const Area& whole, std::vector<Area>& changed);
    /// A position in the drawing order: just before this batch, while this camera draws. Both are counted from 0.
    struct Height {
        int camera = 0, batch = 0;
        auto operator<=>(const Height&) const = default;
    };
    /// Returns the position in the drawing order below which nothing has changed in one area of the image.
    Height HeightOfBackground(const Area& area) const;
    /// Returns the parts of an area in which the last frame shows something above this position in the drawing order.
    std::vector<Area> PlacesAbove(Height height, const Area& area, const Area& whole) const;
    /// Draws what a camera sees in one area of the image, from all batches or only those from `first` to before `end`.
    void Draw(const Camera& camera, const Area& area, const Area& whole, Figures& figures, int first = 0,
              int end = INT_MAX);
    /// Settings for drawing widgets, for which the graphics driver compiles a separate program on first use.
    struct Way {
        enum class Reads { Nothing, Picture, SmallPicture, Background, Letters } reads = Reads::Nothing;
        std::string shader;    ///< name of a material's shader; empty: the common one
        bool isPlain = false;  ///< uses the faster shader of PlainPictures
        int textures = 1;      ///< textures read in one call; only graphics cards read several
    };
    /// Returns the settings that games may need at any moment, whose programs are therefore compiled in advance.
    static std::vector<Way> CommonWays();
    /// Draws something invisible with these settings, so that the driver compiles their program in advance.
    void Try(const Way& way);
    /// Compiles the program for these settings in another window. Can be called from any thread.
    static void Precompile(const Way& way);
    /// Whether there are masks with slanted or round edges.
    bool HasCutMasks() const { return widgets.HaveOutlines(); }

private:
    struct Batch {
        const WidgetShaders::Program* program = nullptr;
        const Material* material = nullptr;
        int sortedGroup = -1;    ///< -1: only used by Try()
        int page = 0;            ///< the page of clip scopes that it uses
        int cutter = -1;         ///< the clip scope whose outline cuts it
        bool isOutside = false;  ///< drawn only outside the masks
        bool isCut = false;      ///< some of it lies outside of upright masks
        bool isShrunk = false;   ///< images are so small that they need the mipmaps of the texture
        const Texture* textures[WidgetShaders::mostTextures] = {};
        int textureCount = 0;
        bool hasGlyphs = false;
        int first = 0, count = 0;  ///< range of its corners in the buffers
        size_t firstEntry = 0, lastEntry = 0;
        Bounds box;  ///< around everything it draws

        std::map<std::string, Vec4, std::less<>> values;  ///< values of the material when it was last drawn
        /// Whether it can look different although no widget has changed.
        bool HasOwnLife() const { return material && (program->moves || values != material->values); }
    };

    /// How the current camera draws.
    struct View {
        bool isFlat;
        Mat4 viewProjection;
        float seconds;  ///< on a steady clock, for animated shaders
    };

    int MakeBatches();
    void AddToBatch(const PlacedWidgets::Item& item, const DrawList::Entry& entry, const Shape::Run& run, int first,
                    int end);
    static int SlotIn(Batch& batch, const Texture* texture);

    void Measure();
    int BatchOf(int entry) const;
    void Begin() const;
    static bool ReadsWholeTexture(const Batch& batch);
    bool IsPlain(const Batch& batch, const View& view) const;
    void Submit(const Batch& batch, const View& view, Figures& figures);
    static void TakeMaterial(const Batch& batch, const View& view);
    void CutTo(int cutter, const View& view, Figures& figures);
    void DrawCutter(int cutter, bool enters, const View& view, Figures& figures);

    WidgetShaders shaders;
    std::optional<PlainPictures> plain;  ///< used only without a graphics card
    DrawBuffers buffers;
    PlacedWidgets widgets{buffers};
    std::vector<Batch> batches;
    int sameBatches = 0;  ///< how many, counted from the first, are the same as in the last frame
    struct Change {
        Area place;
        Height height;
        bool isNew = false;  ///< there was nothing at this place before
    };
    std::vector<Change> changes;
    Area place;    ///< the area of the image that is being drawn
    int cut = -1;  ///< the clip scope whose outline is in the stencil buffer; -1: none
};

}  // namespace engine
