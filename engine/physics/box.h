#pragma once
#include "engine/core/bounds.h"
#include "engine/core/session.h"
#include "engine/scene/camera.h"

#include <optional>
#include <span>
#include <vector>

namespace engine {

/// A box that rays hit while it is enabled. It turns and stretches with its object. Where no widget covers the box,
/// pointer handlers on its object receive presses, clicks and drags, like those of widgets.
class Box : public Component {
public:
    Vec3 center{0}, size{1};  ///< in the units of the object
    bool isOpen = false;      ///< things can pass through the box; so can rays, with OpenBoxes::Passed

    Bounds WorldBounds() const;
    bool Touches(const Box& other) const;

protected:
    void Enabled() override;
    void Disabled() override;

private:
    friend class Boxes;
    const Mat4& FromWorld() const;

    mutable Mat4 fromWorld{0};  ///< 0 for a box that is scaled to nothing
    mutable uint32_t seenChanges = 0;
};
DESCRIBE(Box, center, size, isOpen)

struct BoxHit {
    Box* box = nullptr;
    float distance = 0;  ///< from the ray's origin, in world units
    Vec3 point{0};
};

enum class OpenBoxes { Hit, Passed };

/// Finds the boxes on a ray, at their positions at the time of the call. A box is not hit if the ray begins in it, but
/// is hit if it touches the very end of the ray. `layers` has one bit for each Object::layer.
class Boxes : public Single<Boxes> {
public:
    std::optional<BoxHit> FirstHit(const Ray& ray, float length = 1000, uint32_t layers = ~0u,
                                   OpenBoxes open = OpenBoxes::Hit) const;
    /// Fills `hits` with the nearest boxes on the ray, the nearest first, and returns how many there are.
    size_t AllHits(const Ray& ray, std::span<BoxHit> hits, float length = 1000, uint32_t layers = ~0u,
                   OpenBoxes open = OpenBoxes::Hit) const;
    /// Whether any box is within this distance of a point.
    bool IsNear(Vec3 point, float distance, uint32_t layers = ~0u) const;

    const std::vector<Box*>& Running() const { return boxes; }

private:
    friend class Box;
    std::vector<Box*> boxes;
};

}  // namespace engine
