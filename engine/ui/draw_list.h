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

/// Everything that is shown, in the order in which it is drawn: the last one lies on top. It is kept from frame to
/// frame and needs no window.
class DrawList : public Single<DrawList> {
public:
    /// A mask or an alpha group, and what it makes together with those around it.
    struct Enclosure {
        int outer = -1;
        const Mask* mask = nullptr;
        const AlphaGroup* group = nullptr;

        float alpha = 1;
        Vec4 clip{-1e6f, -1e6f, 1e6f, 1e6f};  ///< left, bottom, right and top of the upright masks, in the world
        int cutter = -1;                      ///< the innermost one that is no upright rectangle
        int cutters = 0;                      ///< how many of these there are
    };
    /// A canvas, or something else that is sorted by itself.
    struct Sheet {
        const Canvas* root = nullptr;  ///< none: it stands in the scene
        std::string camera;            ///< that of the root
        int objectLayer = 0;
        SortingLayer layer = SortingLayer::Inherited;  ///< what comes of all around it
        int order = 0;

        bool IsSeenBy(const Camera& camera) const;
        /// Whether the same cameras see them.
        bool HasViewersOf(const Sheet& other) const {
            return camera == other.camera && objectLayer == other.objectLayer;
        }
    };
    struct Entry {
        Graphic* graphic = nullptr;
        int sheet = 0;
        int enclosure = 0;
    };

    /// Takes in what has changed. Cheap when nothing has.
    void Refresh();

    std::span<const Entry> Entries() const { return entries; }
    /// The first one is the world itself: no mask, full alpha.
    std::span<const Enclosure> Enclosures() const { return enclosures; }
    std::span<const Sheet> Sheets() const { return sheets; }
    const Sheet& SheetOf(const Entry& entry) const { return sheets[entry.sheet]; }
    /// Whether the same cameras draw two sheets.
    bool AreSeenTogether(int sheet, int other) const;

    /// Grows when entries, their order, or the kind of a mask have changed.
    uint32_t Changes() const { return changes; }

    /// Whether the masks around an entry hide it at a point of the world.
    bool IsCutOff(const Entry& entry, Vec3 world) const;

private:
    /// What a kind of component means here, found out once for each kind.
    struct Role {
        bool isCanvas, isGroup, isMask, isGraphic, isSorted;
    };
    /// The fields of a canvas are plain, so they are compared with those of the last frame.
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
        int sheet = -1, enclosure = 0;
    };

    void List();
    void Walk(const Object& object, Around around);
    void Add(Graphic& graphic, Role role, Around around);
    int AddSheet(const Sorted& sorted, const Canvas* root, Around around);
    int SceneSheet(int objectLayer);
    int Enclose(Enclosure enclosure);
    void Sort();
    void Evaluate(Enclosure& enclosure);
    Role RoleOf(const Component& component);

    std::vector<Entry> entries, walked;
    std::vector<Enclosure> enclosures;
    std::vector<Sheet> sheets;
    std::vector<Known> known;
    std::vector<int> sheetOrder, starts;
    std::unordered_map<const ComponentKind*, Role> roles;
    uint64_t listed = ~uint64_t(0);
    uint32_t changes = 0;
};

}  // namespace engine
