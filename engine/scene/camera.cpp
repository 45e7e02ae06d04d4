/*
 * Converts between points in the world and on the screen, and keeps the list of running cameras.
 * Enabled() and Disabled() maintain that list, ByDepth() sorts it in place, and Find() searches it
 * in drawing order. ToScreen() and RayThrough() both build on ViewProjection(), one with the
 * matrix and the other with its inverse, so they agree with each other.
 */
#include "engine/scene/camera.h"

#include "engine/platform/window.h"
#include "engine/scene/object.h"

#include <glm/gtc/matrix_transform.hpp>

#include <algorithm>

namespace engine {

namespace {
struct RunningCameras : Single<RunningCameras> {
    std::vector<Camera*> cameras;
};
}  // namespace

std::optional<float> Ray::DistanceTo(const Transform& plane) const {
    // Needs no normalizing, because its length cancels out in the division. For a plane 5 ahead
    // with a scale of 2, `facing` has length 4, and 20 / 4 gives 5.
    const Vec3 facing = glm::cross(Vec3(plane.ToWorld()[0]), Vec3(plane.ToWorld()[1]));
    const float slope = glm::dot(direction, facing);
    if (slope == 0) return std::nullopt;
    return glm::dot(plane.WorldPosition() - origin, facing) / slope;
}

void Camera::Enabled() { RunningCameras::Instance().cameras.push_back(this); }
void Camera::Disabled() { std::erase(RunningCameras::Instance().cameras, this); }

// Returns the shared list itself, so no camera may be enabled or disabled during a loop over it.
const std::vector<Camera*>& Camera::ByDepth() {
    auto& cameras = RunningCameras::Instance().cameras;
    // Insertion sort: the list is mostly sorted already, and cameras of the same depth must keep their order.
    for (size_t i = 1; i < cameras.size(); ++i)
        for (size_t k = i; k > 0 && cameras[k]->depth < cameras[k - 1]->depth; --k)
            std::swap(cameras[k], cameras[k - 1]);
    return cameras;
}

Camera* Camera::Find(std::string_view name) {
    for (Camera* camera : ByDepth())
        if (camera->object.name == name) return camera;
    return nullptr;
}

// A camera without visible layers or with the same depth does not count as a scene behind.
bool Camera::HasSceneBehind() const {
    if (!isOfInterface) return false;
    return std::ranges::any_of(RunningCameras::Instance().cameras, [&](const Camera* other) {
        return !other->isOfInterface && other->visibleLayers && other->depth < depth;
    });
}

Mat4 Camera::ViewProjection() const {
    // Ignores the scale of the parents, because the interface camera lies inside its scaled canvas.
    Mat4 place = transform.ToWorld();
    // An axis scaled to zero is left alone, as dividing by its length would give NaN.
    for (int i = 0; i < 3; ++i)
        if (const float length = glm::length(Vec3(place[i])); length > 0) place[i] /= length;
    const Vec2 screen = Window::Instance().Size();
    const float ratio = screen.x / screen.y;
    // With size 5, `narrowest` 1.5 and a square window, half the height grows to 7.5. Half the
    // width is then 7.5 too, just as at a ratio of 1.5.
    const float half = size * std::max(1.f, narrowest / ratio);
    const Mat4 projection = orthographic
                                ? glm::orthoLH_NO(-half * ratio, half * ratio, -half, half, nearPlane, farPlane)
                                : glm::perspectiveLH_NO(glm::radians(fieldOfView), ratio, nearPlane, farPlane);
    return projection * glm::inverse(place);
}

Vec2 Camera::ToScreen(Vec3 world) const {
    const Vec4 point = ViewProjection() * Vec4(world, 1);
    // Dividing by w gives -1 to 1 across the view, which becomes 0 to 1 and then pixels: 0 lands
    // in the middle, at 400 of 800.
    return (Vec2(point) / point.w * .5f + .5f) * Window::Instance().Size();
}

Ray Camera::RayThrough(Vec2 screen) const {
    const Mat4 toWorld = glm::inverse(ViewProjection());
    const auto at = [&](float z) {
        const Vec4 point = toWorld * Vec4(screen / Window::Instance().Size() * 2.f - 1.f, z, 1);
        return Vec3(point) / point.w;
    };
    // In these projections, depth -1 is the near plane and 1 the far plane. Distances along the
    // ray therefore count from the near plane, not from the camera.
    const Vec3 origin = at(-1);
    return {origin, glm::normalize(at(1) - origin)};
}

}  // namespace engine
