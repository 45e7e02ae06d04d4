#pragma once
#include "engine/core/bounds.h"
#include "engine/core/session.h"
#include "engine/models/solid.h"

#include <map>
#include <span>
#include <vector>

namespace engine {

/// Keeps the triangles of all solids in one buffer, in world coordinates and with their colours, so that a few calls
/// draw any number of solids. Only solids that have moved are written again.
class PlacedSolids : public Single<PlacedSolids> {
public:
    struct Corner {
        Vec3 place;
        int8_t normal[3], open;  ///< normal and ambient light, as in ModelCorner
        uint8_t color[4];        ///< for pictures: two texture coordinates of 16 bits
    };
    struct Run {
        ModelSurface surface;
        int first, count;  ///< range in Indices()
        Bounds box;
        TexturePtr picture;
        Vec2 repeats;
    };
    struct Item {
        Solid* solid = nullptr;  ///< nullptr: this item is free
        Bounds box;
        std::vector<Run> runs;
        int layer = 0;
        bool throwsShadow = true;

        int firstCorner = 0, corners = 0, firstIndex = 0, indices = 0;
        uint32_t placed = 0;     ///< Changes() of its transform when it was written; 0: not yet
        uint32_t lastPlace = 0;  ///< Changes() of its transform in the last frame, whether it was written or not
        Mat4 world{1};
    };
    /// An area of the world that looks different, because a solid there was added, changed, moved or removed.
    struct Change {
        Bounds box;
        int layer;
        bool throwsShadow;
        const Object* top;  ///< the topmost parent of the solid; only for comparisons
    };
    /// The layer for models that no camera shows, because each is drawn into an image of its own.
    static constexpr int apart = 31;

    ~PlacedSolids();
    void Add(Solid& solid);
    void Remove(Solid& solid);

    /// The smallest visible movement, in world units. A solid that has moved less since it was drawn is not updated
    /// until its movements add up or end.
    float leastMove = 0;
    /// Updates the buffers for all solids that have moved or changed since the last call.
    void Refresh();
    const std::vector<Change>& Changes() const { return changes; }
    /// The number of corners that the last Refresh() added for new solids.
    int NewCorners() const { return added; }
    void ForgetChanges() { changes.clear(); }

    const std::vector<Item>& Items() const { return items; }
    /// Returns the items of a model and everything below it that are on the layer `apart`.
    std::vector<const Item*> ItemsApart(const Object& model) const;
    std::span<const Corner> CornersOf(const Item& item) const {
        return std::span(corners).subspan(size_t(item.firstCorner), size_t(item.corners));
    }
    bool IsEmpty() const { return running == 0; }
    const std::vector<uint32_t>& Indices() const { return indices; }
    /// Binds the buffers. `withPictures` passes the third input as texture coordinates instead of a colour.
    void Use(bool withPictures) const;
    /// Collects triangles for a single draw call, because many short calls cost more than the triangles in them.
    void Gather(const Run& run) {
        gathered.insert(gathered.end(), &indices[run.first], &indices[run.first] + run.count);
    }
    void DrawGathered();
    /// Draws an invisible triangle, so that the driver compiles the current shader program.
    void DrawNothing(bool withPictures);
    /// Counts what was drawn since this was last reset.
    struct Drawn {
        int triangles = 0, calls = 0;
    } drawn;
    bool HasGathered() const { return !gathered.empty(); }

    /// Converts a corner of a model to world coordinates and to its colour.
    static Corner Place(const ModelCorner& corner, const Mat4& world, const glm::mat3& turn, const Pixels& palette);

private:
    /// Allocates ranges of a buffer. A range that was given back is reused for the next request of about its size.
    struct Rooms {
        std::multimap<int, int> free;
        int end = 0;
        int Take(int size);
        void Give(int first, int size) { free.emplace(size, first); }
    };
    bool HasMoved(const Item& item) const;
    void Write(Item& item);
    void Create();
    void Send();
    void MarkChange(const Item& item);

    std::vector<Item> items;
    std::vector<int> freeItems;
    std::vector<Change> changes;
    Rooms cornerRooms, indexRooms;
    std::vector<Corner> corners;
    std::vector<uint32_t> indices, gathered;
    std::vector<std::pair<int, int>> newCorners;  ///< first and count of the corners written since the last Send()
    size_t sentCorners = 0;
    int running = 0, added = 0;
    uint32_t arrays[2]{}, cornerBuffer = 0, indexBuffer = 0;
};

}  // namespace engine
