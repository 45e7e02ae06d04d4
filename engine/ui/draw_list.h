#pragma once
#include "engine/core/session.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/canvas.h"
#include "engine/ui/graphic.h"
#include "engine/ui/mask.h"

#include <span>
#include <string>
#include <unordered_map>
#include <vector>

namespace engine {

/// All visible widgets in drawing order, the topmost one last. The list is kept between frames and needs no window.
class DrawList : public Single<DrawList> {
public:
    /// A mask or alpha group, combined with those around it.
    struct ClipScope {
        int outer = -1;
        const Mask* mask = nullptr;
        const AlphaGroup* group = nullptr;

        float alpha = 1;
        Vec4 clip{-1e6f, -1e6f, 1e6f, 1e6f};  ///< left, bottom, right and top inside all upright masks, in the world
        int cutter = -1;                      ///< the innermost clip scope whose mask is not an upright rectangle
        int cutters = 0;                      ///< how many masks up to this one are not upright rectangles
    };
    /// Widgets that are sorted together: those of a canvas, or of another component that is sorted separately.
    struct SortedGroup {
        const Canvas* root = nullptr;  ///< the outermost canvas; nullptr: the widgets are on no canvas
        std::string camera;            ///< name of its camera; empty: all that see `objectLayer`
        int objectLayer = 0;
        SortingLayer layer = SortingLayer::Inherited;  ///< its own, or else that of the group around it
        int order = 0;

        bool IsSeenBy(const Camera& camera) const;
        /// Whether both groups are seen by the same cameras.
        bool HasViewersOf(const SortedGroup& other) const {
            return camera == other.camera && objectLayer == other.objectLayer;
        }
    };
    struct Entry {
        Graphic* graphic = nullptr;
        int sortedGroup = 0;
        int clipScope = 0;
    };

    /// Updates the list. This is cheap if nothing has changed.
    void Refresh();

    std::span<const Entry> Entries() const { return entries; }
    /// Returns all clip scopes. The first one applies outside of all masks and alpha groups.
    std::span<const ClipScope> ClipScopes() const { return clipScopes; }
    std::span<const SortedGroup> SortedGroups() const { return sortedGroups; }
    const SortedGroup& SortedGroupOf(const Entry& entry) const { return sortedGroups[entry.sortedGroup]; }
    /// Whether the same cameras draw two groups.
    bool AreSeenTogether(int sortedGroup, int other) const;

    /// Grows when entries, their order, or the kind of a mask have changed.
    uint32_t Changes() const { return changes; }

    /// Whether the masks around an entry hide it at a point of the world.
    bool IsCutOff(const Entry& entry, Vec3 world) const;

private:
    /// What a component class means for the list, determined once for each class.
    struct Role {
        bool isCanvas, isGroup, isMask, isGraphic, isSorted;
    };
    /// The fields of a sorted component in the last frame. They are public, so changes are found by comparing them.
    struct Known {
        const Sorted* sorted;
        const Canvas* canvas;
        SortingLayer layer;
        int order;
        bool sorts;
        std::string camera;

        bool IsSame() const;
    };
    struct Around {
        int sortedGroup = -1, clipScope = 0;
    };

    void List();
    void Walk(const Object& object, Around around);
    void Add(Graphic& graphic, Role role, Around around);
    int AddSortedGroup(const Sorted& sorted, const Canvas* root, Around around);
    int SceneGroup(int objectLayer);
    int AddClipScope(ClipScope clipScope);
    void Sort();
    void Evaluate(ClipScope& clipScope);
    Role RoleOf(const Component& component);

    std::vector<Entry> entries, walked;
    std::vector<ClipScope> clipScopes;
    std::vector<SortedGroup> sortedGroups;
    std::vector<Known> known;
    std::vector<int> groupOrder, starts;
    std::unordered_map<const ComponentKind*, Role> roles;
    uint64_t listed = ~uint64_t(0);
    uint32_t changes = 0;
};

}  // namespace engine
