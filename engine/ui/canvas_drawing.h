#pragma once
#include "engine/core/session.h"
#include "engine/render/renderer.h"
#include "engine/ui/draw_list.h"
#include "engine/ui/widget_shaders.h"

#include <vector>

namespace engine {

/// Draws what the draw list holds. The corners of all widgets stay in one buffer in the order of drawing; only those of
/// widgets that have changed are placed again, and neighbours that can go out together do so.
class CanvasDrawing : public Single<CanvasDrawing> {
public:
    CanvasDrawing() = default;
    ~CanvasDrawing();

    /// Once a frame, before the cameras draw. False when they would draw the same as in the last one.
    bool Prepare(Renderer::Figures& figures);
    void Draw(const Camera& camera, Renderer::Figures& figures);
    /// After the window or a camera has changed: everything may be seen, and larger.
    void FetchAllPictures() const;
    /// Whether there are masks with other edges than upright ones.
    bool HasCutMasks() const;

private:
    /// As the graphics card reads it.
    struct Corner {
        Vec3 position;
        Vec2 uv;
        uint32_t color, edge;
        Vec2 widths;  ///< of glyphs; for pictures with a material their place in the widget
        uint16_t enclosure, marks;
    };
    /// Something with corners in the buffer: a widget, or the outline of a mask.
    struct Item {
        const Transform* transform = nullptr;
        Graphic* graphic = nullptr;  ///< none: the plain rectangle
        Visual* visual = nullptr;    ///< draws itself and has no corners
        bool isCutter = false, isMaskable = true, isOutside = false;
        uint32_t placed = 0, shapeNumber = 0;  ///< what the corners were made from
        size_t look = 0;                       ///< textures and material, as they decide about batches
        int first = 0, room = 4;
    };
    struct Batch {
        const WidgetShaders::Program* program = nullptr;
        const Material* material = nullptr;
        Visual* visual = nullptr;
        int sheet = 0, page = 0;  ///< of the enclosures
        int cutter = -1;
        bool isOutside = false;
        const Texture* textures[WidgetShaders::mostTextures] = {};
        int textureCount = 0;
        bool isLarge = false;
        int first = 0, count = 0;
    };

    void TakeList();
    void Update(Item& item);
    static void FetchPictures(const Graphic& graphic);
    void Write(const Item& item, const Shape& shape);
    void Move(const Item& item, const Shape& shape);
    void MakeRoom();

    void MakeBatches();
    void AddToBatch(const Item& item, const DrawList::Entry& entry, const Shape::Run& run, int first, int end);
    static int SlotIn(Batch& batch, const Texture* texture);

    bool IsLarge(const Item& item) const;
    /// Whether shaders or others make something of their own that may change.
    bool HasOwnLife() const;
    void Upload();
    void Begin(const View& view);
    void Submit(const Batch& batch, const View& view, Renderer::Figures& figures);
    void CutTo(int cutter, const View& view, Renderer::Figures& figures);
    void DrawCutter(int cutter, bool enters, const View& view, Renderer::Figures& figures);

    WidgetShaders shaders;
    std::vector<Item> items;       ///< those of the entries, then those of the masks
    std::vector<int> cutterItems;  ///< by enclosure
    std::vector<Corner> corners;
    std::vector<Batch> batches;
    std::vector<Vec4> enclosureData;
    uint32_t listChanges = 0;
    bool needsRoom = false, needsBatches = false, needsUpload = false;
    int cut = -1;  ///< whose outline is in the stencil

    uint32_t arrays = 0, cornerBuffer = 0, indexBuffer = 0, enclosureBuffer = 0;
    int indexedQuads = 0;
    bool isEnclosureDataNew = false;
};

}  // namespace engine
