#pragma once
#include "engine/core/bounds.h"
#include "engine/ui/draw_buffers.h"

#include <vector>

namespace engine {

/// Keeps the corners of all widgets of the draw list in the buffers, in drawing order. Each widget has some room to
/// grow there, and only widgets that have changed are written again.
class PlacedWidgets {
public:
    explicit PlacedWidgets(DrawBuffers& buffers) : buffers(buffers) {}

    struct Item {
        const Transform* transform = nullptr;
        Graphic* graphic = nullptr;  ///< nullptr: the plain rectangle
        int first = 0, room = 4;     ///< range of its corners in the buffers
        int outlineOf = -1;          ///< the clip scope whose mask it is, even if its image is invisible; -1: a widget

        // state when the corners were written

        bool isMaskable = true, isOutsideMasks = false;
        bool isShrunk = false;  ///< one of its images needs the mipmaps of its texture
        uint32_t placed = 0, shapeNumber = 0;
        uint32_t lastPlace = 0;  ///< Changes() of the transform in the last frame, whether it was written or not
        size_t look = 0;         ///< hash of its textures and material
        Bounds box;              ///< in the world

        // state when it was last shown

        int sortedGroup = 0;
        Vec4 clip{0};
        float alpha = 0;
        int cutters = 0;
        bool isNew = true;  ///< was not on the previous draw list

        /// Whether an upright mask may hide some of it.
        bool IsCut() const;
        bool HasSameLook() const;
    };

    /// Updates the buffers and returns how many widgets were written. The parameters say whether clip scopes have
    /// changed, and whether a camera or the size of the image has changed.
    int Refresh(bool haveOtherClipScopes, bool areSeenAnew);
    /// An area that looks different, because a widget was there before its change or is there now.
    struct Change {
        Bounds box;
        DrawList::SortedGroup sortedGroup;
        int entry = -1;  ///< -1: the widget was removed
    };
    std::span<const Change> Changes() const { return changes; }
    /// Whether an entry is seen for the first time in this frame.
    bool IsNew(size_t entry) const { return isListed && items[entry].isNew; }
    /// How many entries, counted from the first, are the same as in the last frame.
    size_t SameEntries() const { return isListed ? sameEntries : items.size(); }
    /// Whether a change since the last call affects which widgets can be drawn together.
    bool HaveOtherLooks() { return std::exchange(haveOtherLooks, false); }

    /// Returns the item that belongs to an entry of the draw list.
    const Item& ItemOf(size_t entry) const { return items[entry]; }
    /// Returns the item for the outline of a mask that is not an upright rectangle.
    const Item& OutlineOf(int clipScope) const { return items[outlines[clipScope]]; }
    bool HaveOutlines() const;

private:
    bool HardlyMove();
    float StepOf(const Item& item) const;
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
    std::vector<Item> items;             ///< one for each entry, then the outlines
    std::vector<int> outlines, written;  ///< outlines by clip scope, -1: none; items written in this frame
    std::vector<bool> cutsAnew;          ///< by clip scope: whether its outline has changed
    std::vector<DrawList::SortedGroup> sortedGroups;
    std::vector<Change> changes;
    size_t sameEntries = 0;
    uint32_t listChanges = 0;
    uint32_t textureChanges = 0;
    bool isListed = false, needsRoom = false, haveOtherLooks = false;
};

}  // namespace engine
