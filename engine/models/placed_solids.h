#pragma once
#include "engine/core/bounds.h"
#include "engine/core/session.h"
#include "engine/models/solid.h"

#include <map>
#include <span>
#include <vector>

namespace engine {

/// Keeps the triangles of all solids in one buffer, as they stand in the world and in their own colours: so any number
/// of them goes out in a few calls. Only those that have moved are written again.
class PlacedSolids : public Single<PlacedSolids> {
public:
    struct Corner {
        Vec3 place;
        int8_t normal[3], open;  ///< as in ModelCorner
        uint8_t color[4];        ///< for pictures two shares of 16 bits
    };
    struct Run {
        ModelSurface surface;
        int first, count;  ///< indices
        Bounds box;
        TexturePtr picture;
        Vec2 repeats;
    };
    struct Item {
        Solid* solid = nullptr;  ///< none: free
        Bounds box;
        std::vector<Run> runs;
        int layer = 0;
        bool throwsShadow = true;

        int firstCorner = 0, corners = 0, firstIndex = 0, indices = 0;
        uint32_t placed = 0;     ///< Changes() of its transform when it was written; 0: not yet
        uint32_t lastPlace = 0;  ///< the same in the last frame, written or not
        Mat4 world{1};
    };
    /// Somewhere it looks different now.
    struct Change {
        Bounds box;
        int layer;
        bool throwsShadow;
        const Object* top;  ///< what it hangs on, only to be compared
    };
    /// The layer of models that no camera sees: pictures are taken of them.
    static constexpr int apart = 31;

    ~PlacedSolids();
    void Add(Solid& solid);
    void Remove(Solid& solid);

    /// Whoever has moved less than this since it was drawn waits until that adds up or ends: nobody would see it.
    float leastMove = 0;
    /// Takes in what has moved since the last call.
    void Refresh();
    const std::vector<Change>& Changes() const { return changes; }
    /// How much of that wasn't there before.
    int NewCorners() const { return added; }
    void ForgetChanges() { changes.clear(); }

    const std::vector<Item>& Items() const { return items; }
    /// Those of a model that stands apart.
    std::vector<const Item*> ItemsApart(const Object& model) const;
    std::span<const Corner> CornersOf(const Item& item) const {
        return std::span(corners).subspan(size_t(item.firstCorner), size_t(item.corners));
    }
    bool IsEmpty() const { return running == 0; }
    const std::vector<uint32_t>& Indices() const { return indices; }
    /// Binds them; `withPictures` gives the third input as a place in a picture.
    void Use(bool withPictures) const;
    /// Many short calls cost more than the triangles in them: those to be drawn are gathered and go out in one.
    void Gather(const Run& run) {
        gathered.insert(gathered.end(), &indices[run.first], &indices[run.first] + run.count);
    }
    void DrawGathered();
    /// Only sees to it that the driver can.
    void DrawNothing(bool withPictures);
    /// What went out since somebody set it to nothing.
    struct Drawn {
        int triangles = 0, calls = 0;
    } drawn;
    bool HasGathered() const { return !gathered.empty(); }

    /// A corner of a model in the world and in its colour.
    static Corner Place(const ModelCorner& corner, const Mat4& world, const glm::mat3& turn, const Pixels& palette);

private:
    /// Places in a buffer. What is given back serves the next one of about that size.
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
    std::vector<std::pair<int, int>> newCorners;  ///< first and count of what was written
    size_t sentCorners = 0;
    int running = 0, added = 0;
    uint32_t arrays[2]{}, cornerBuffer = 0, indexBuffer = 0;
};

}  // namespace engine
