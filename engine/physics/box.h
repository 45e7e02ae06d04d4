#pragma once
#include "engine/core/bounds.h"
#include "engine/core/session.h"
#include "engine/scene/camera.h"

#include <optional>
#include <span>
#include <vector>

namespace engine {

/// A box that rays hit while it runs. It turns and stretches with its object. Where no widget lies above it, handlers
/// of the pointer on its object hear of presses, clicks and drags as those of widgets do.
class Box : public Component {
public:
    Vec3 center{0}, size{1};  ///< in the units of the object
    bool isOpen = false;      ///< one can pass through it; rays may be told to do so too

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

/// Asks which boxes lie on a ray. Every answer holds for the places as they are in this very call. A box in which the
/// ray begins is not hit; one at its very end is. `layers` has one bit for each Object::layer.
class Boxes : public Single<Boxes> {
public:
    std::optional<BoxHit> FirstHit(const Ray& ray, float length = 1000, uint32_t layers = ~0u,
                                   OpenBoxes open = OpenBoxes::Hit) const;
    /// Fills in the nearest hits, in order of their distance, and returns how many there are.
    size_t AllHits(const Ray& ray, std::span<BoxHit> hits, float length = 1000, uint32_t layers = ~0u,
                   OpenBoxes open = OpenBoxes::Hit) const;
    /// Whether some box comes that near to a point.
    bool IsNear(Vec3 point, float distance, uint32_t layers = ~0u) const;

    const std::vector<Box*>& Running() const { return boxes; }

private:
    friend class Box;
    std::vector<Box*> boxes;
};

}  // namespace engine
