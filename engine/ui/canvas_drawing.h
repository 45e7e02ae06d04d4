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

/// Draws what the draw list holds, neighbours that can go out together in one call.
class CanvasDrawing : public Single<CanvasDrawing> {
public:
    struct Figures {
        int drawCalls = 0;  ///< for the picture that is shown, whenever it was drawn
        int vertices = 0, rebuiltWidgets = 0;
        int programs = 0;  ///< that were built so far
    };

    /// Once a frame, before the cameras draw. Has to be told whether they show another part of it all, or larger.
    /// Returns how many batches, from the first on, are those of the last one.
    int Prepare(Figures& figures, bool isSeenAnew);
    /// Adds the places of the whole picture where they draw something else than in the last one.
    void AddChanges(const Area& whole, std::vector<Area>& changed);
    /// A place in the order of drawing: below that batch of the camera of that number.
    struct Height {
        int camera = 0, batch = 0;
        auto operator<=>(const Height&) const = default;
    };
    /// Below it nothing has changed in one area of the picture.
    Height HeightOfGround(const Area& area) const;
    /// Places of an area where the picture of the last frame shows something that lies higher.
    std::vector<Area> PlacesAbove(Height height, const Area& area, const Area& whole) const;
    /// What a camera sees in one area of the picture, of some of the batches or of all.
    void Draw(const Camera& camera, const Area& area, const Area& whole, Figures& figures, int first = 0,
              int end = INT_MAX);
    /// A way to draw for which drivers write a program of its own when it is first used.
    struct Way {
        enum class Reads { Nothing, Picture, SmallPicture, Background, Letters } reads = Reads::Nothing;
        std::string shader;    ///< of a material
        bool isPlain = false;  ///< see PlainPictures
        int textures = 1;      ///< a graphics card reads several in one call
    };
    /// What games may need at any moment.
    static std::vector<Way> CommonWays();
    /// Draws nothing in that way.
    void Try(const Way& way);
    /// The same in another window, from any thread.
    static void Rehearse(const Way& way);
    /// Whether there are masks with other edges than upright ones.
    bool HasCutMasks() const { return widgets.HaveOutlines(); }

private:
    struct Batch {
        const WidgetShaders::Program* program = nullptr;
        const Material* material = nullptr;
        int sheet = -1;          ///< none: it is only tried
        int page = 0;            ///< of the enclosures
        int cutter = -1;         ///< the enclosure whose outline cuts it
        bool isOutside = false;  ///< drawn where the masks are not
        bool isCut = false;      ///< some of it lies outside of upright masks
        bool isShrunk = false;   ///< pictures need the smaller copies in the texture
        const Texture* textures[WidgetShaders::mostTextures] = {};
        int textureCount = 0;
        bool hasGlyphs = false;
        int first = 0, count = 0;  ///< corners
        size_t firstEntry = 0, lastEntry = 0;
        Bounds box;  ///< around everything it draws

        std::map<std::string, Vec4, std::less<>> values;  ///< those of the material, as it was drawn
        /// Whether it looks different though no widget has changed.
        bool HasOwnLife() const { return material && (program->moves || values != material->values); }
    };

    /// What a camera draws at the moment.
    struct View {
        bool isFlat;
        Mat4 viewProjection;
        float seconds;  ///< of a steady clock, for shaders that move by themselves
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
    std::optional<PlainPictures> plain;  ///< where it is worth it
    DrawBuffers buffers;
    PlacedWidgets widgets{buffers};
    std::vector<Batch> batches;
    int sameBatches = 0;  ///< from the first on: they hold what they held in the last frame
    struct Change {
        Area place;
        Height height;
        bool isNew = false;  ///< nothing was there before
    };
    std::vector<Change> changes;
    Area place;    ///< what is drawn of the picture
    int cut = -1;  ///< the enclosure whose outline is in the stencil
};

}  // namespace engine
