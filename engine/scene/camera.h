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
    /// Returns the distance to the plane of a rectangle, negative if it lies behind the origin, or nullopt if the ray
    /// runs parallel to the plane.
    std::optional<float> DistanceTo(const Transform& plane) const;
};

/// Looks along the z axis of its object. All cameras draw onto the same screen in order of depth, each over the
/// previous ones. Screen points are pixels from the lower left.
///
/// The interface is drawn by the camera of its root canvas. While another camera draws a scene behind the interface,
/// the interface camera neither clears the screen nor shows the layers of the scene.
class Camera : public Component {
public:
    bool orthographic = true;
    float size = 5;       ///< orthographic: half the height of the view, in world units
    float narrowest = 0;  ///< below this width/height ratio, an orthographic view keeps its width and grows in height
    float fieldOfView = 60;  ///< perspective: from bottom to top, in degrees
    float nearPlane = .1f, farPlane = 1000;
    float depth = 0;
    uint32_t visibleLayers = ~0u;  ///< one bit per Object::layer; canvases that name this camera are always visible
    bool clears = false;           ///< fills the screen with `background` first
    Color background{0, 0, 0, 1};
    bool isOfInterface = false;        ///< created by a root canvas
    PostEffectBase* effect = nullptr;  ///< the running effect on the same object, which sets this field itself

    bool Clears() const { return clears && !HasSceneBehind(); }
    uint32_t SeenLayers() const { return HasSceneBehind() ? 0 : visibleLayers; }
    bool Sees(int layer) const { return SeenLayers() >> layer & 1; }

    Mat4 ViewProjection() const;
    Vec2 ToScreen(Vec3 world) const;
    Ray RayThrough(Vec2 screen) const;

    /// Returns the first running camera whose object has this name, or nullptr.
    static Camera* Find(std::string_view name);
    /// All running cameras in drawing order.
    static const std::vector<Camera*>& ByDepth();

protected:
    void Enabled() override;
    void Disabled() override;

private:
    bool HasSceneBehind() const;
};
DESCRIBE(Camera, orthographic, size, fieldOfView, nearPlane, farPlane, depth, visibleLayers, clears, background)

}  // namespace engine
