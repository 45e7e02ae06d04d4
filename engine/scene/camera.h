#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"

#include <optional>
#include <string_view>
#include <vector>

namespace engine {

class PostEffectBase;

struct Ray {
    Vec3 origin{0}, direction{0, 0, 1};

    Vec3 At(float distance) const { return origin + direction * distance; }
    /// Where it meets the plane of a rectangle, maybe behind its origin; none when it runs along that.
    std::optional<float> DistanceTo(const Transform& plane) const;
};

/// Looks along its object's z axis. Several cameras draw one screen, one after the other by depth: what a later one
/// sees lies above. Points on the screen are pixels from the lower left.
///
/// The interface is drawn by the camera of its root canvas. As soon as another one draws a scene behind it, that camera
/// clears nothing and leaves the scene's layers to the other.
class Camera : public Component {
public:
    bool orthographic = true;
    float size = 5;          ///< orthographic: half the height of the view, in world units
    float narrowest = 0;     ///< below this width for a height of 1 such a view keeps its width and grows in height
    float fieldOfView = 60;  ///< perspective: from bottom to top, in degrees
    float nearPlane = .1f, farPlane = 1000;
    float depth = 0;
    uint32_t visibleLayers = ~0u;  ///< one bit for each Object::layer; the canvases that name it it sees anyway
    bool clears = false;           ///< begins with a fresh picture in `background`
    Color background{0, 0, 0, 1};
    bool isOfInterface = false;        ///< came with a root canvas
    PostEffectBase* effect = nullptr;  ///< the running one beside it, which says so itself

    bool Clears() const { return clears && !HasSceneBehind(); }
    uint32_t SeenLayers() const { return HasSceneBehind() ? 0 : visibleLayers; }
    bool Sees(int layer) const { return SeenLayers() >> layer & 1; }

    Mat4 ViewProjection() const;
    Vec2 ToScreen(Vec3 world) const;
    Ray RayThrough(Vec2 screen) const;

    /// The first running camera with that name.
    static Camera* Find(std::string_view name);
    /// All running ones in the order in which they draw.
    static const std::vector<Camera*>& ByDepth();

protected:
    void Enabled() override;
    void Disabled() override;

private:
    bool HasSceneBehind() const;
};
DESCRIBE(Camera, orthographic, size, fieldOfView, nearPlane, farPlane, depth, visibleLayers, clears, background)

}  // namespace engine
