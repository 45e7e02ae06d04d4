#pragma once
#include "engine/core/bounds.h"
#include "engine/ui/draw_buffers.h"

#include <vector>

namespace engine {

/// Keeps the corners of everything on the draw list in the buffers, in the order of drawing. Each widget has some room
/// to grow there, and only those that have changed are written again.
class PlacedWidgets {
public:
    explicit PlacedWidgets(DrawBuffers& buffers) : buffers(buffers) {}

    struct Item {
        const Transform* transform = nullptr;
        Graphic* graphic = nullptr;  ///< none: the plain rectangle
        int first = 0, room = 4;     ///< its corners
        int outlineOf = -1;          ///< the enclosure that it cuts, even if its picture cannot be seen

        // as when the corners were written

        bool isMaskable = true, isOutsideMasks = false;
        bool isShrunk = false;  ///< one of its pictures is shown smaller than it lies in its texture
        uint32_t placed = 0, shapeNumber = 0;
        size_t look = 0;  ///< textures and material
        Bounds box;       ///< in the world

        // as when it was shown

        int sheet = 0;
        Vec4 clip{0};
        float alpha = 0;
        int cutters = 0;
        bool isNew = true;  ///< wasn't there when the list was taken the time before

        /// Whether an upright mask may hide some of it.
        bool IsCut() const;
    };

    /// Returns how many are written anew. Has to be told whether enclosures have changed, and whether the cameras show
    /// another part of them all, or larger.
    int Refresh(bool haveOtherEnclosures, bool areSeenAnew);
    /// Where something was or is that has changed, and on which sheet.
    struct Change {
        Bounds box;
        DrawList::Sheet sheet;
        int entry = -1;  ///< -1: it is gone
    };
    std::span<const Change> Changes() const { return changes; }
    /// Whether an entry is seen for the first time in this frame.
    bool IsNew(size_t entry) const { return isListed && items[entry].isNew; }
    /// How many entries, from the first on, are those of the last frame, in the same order.
    size_t SameEntries() const { return isListed ? sameEntries : items.size(); }
    /// Whether something has changed since the last question that decides about what can be drawn together.
    bool HaveOtherLooks() { return std::exchange(haveOtherLooks, false); }

    /// One for each entry of the draw list.
    const Item& ItemOf(size_t entry) const { return items[entry]; }
    /// The outline of a mask that is no upright rectangle.
    const Item& OutlineOf(int enclosure) const { return items[outlines[enclosure]]; }
    bool HaveOutlines() const;

private:
    void TakeList();
    void MarkChange(const Item& item);
    void FindOtherTextures();
    void FindOtherSurroundings();
    void Update(Item& item);
    void FetchPictures(Item& item);
    void MakeRoom();
    void WritePlain(Item& item);
    void Write(Item& item, const Shape& shape);
    void Move(Item& item, const Shape& shape);

    DrawBuffers& buffers;
    std::vector<Item> items;             ///< those of the entries, then the outlines
    std::vector<int> outlines, written;  ///< outlines by enclosure, -1: none; items written in this frame
    std::vector<bool> cutsAnew;          ///< by enclosure
    std::vector<DrawList::Sheet> sheets;
    std::vector<Change> changes;
    size_t sameEntries = 0;
    uint32_t listChanges = 0;
    uint32_t textureChanges = 0;
    bool isListed = false, needsRoom = false, haveOtherLooks = false;
};

}  // namespace engine
