/*
 * Finds the canvas and the camera for an object by walking up its parents, converts points between
 * the screen and a rectangle, and fits the root canvas to the window. CanvasScaler changes the
 * camera or the scale, so the conversions depend on its last Fit().
 */
#include "engine/ui/canvas.h"

#include "engine/platform/window.h"
#include "engine/scene/object.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace engine {

namespace {
constexpr float worldUnitsPerCanvasUnit = 7.2f / 1080;
}  // namespace

void Canvas::Enabled() { ++Object::orderChanges; }
void Canvas::Disabled() { ++Object::orderChanges; }

Canvas& Canvas::CreateRoot(std::string name) {
    Object& root = Object::Create(std::move(name));
    Canvas& canvas = root.Add<Canvas>();
    if (!Camera::Find(canvas.camera)) {
        Camera& camera = Object::Create(canvas.camera, &root).Add<Camera>();
        camera.clears = camera.isOfInterface = true;
    }
    root.Add<CanvasScaler>();
    return canvas;
}

Canvas* Canvas::Of(const Object& object) {
    Canvas* outermost = nullptr;
    for (const Object* each = &object; each; each = each->Parent())
        if (Canvas* canvas = each->Get<Canvas>()) {
            // A canvas without a place of its own is only remembered, and the search goes on
            // outwards.
            if (canvas->sorts && canvas->HasOwnPlace()) return canvas;
            outermost = canvas;
        }
    return outermost;
}

Canvas* Canvas::RootOf(const Object& object) {
    Canvas* outermost = nullptr;
    for (const Object* each = &object; each; each = each->Parent())
        if (Canvas* canvas = each->Get<Canvas>()) outermost = canvas;
    return outermost;
}

Camera* Canvas::CameraOf(const Object& object) {
    const Canvas* root = RootOf(object);
    if (root && !root->camera.empty()) return Camera::Find(root->camera);
    // The layer of the root counts, even if the object has another one.
    const int layer = root ? root->object.layer : object.layer;
    for (Camera* camera : Camera::ByDepth())
        if (camera->Sees(layer)) return camera;
    return nullptr;
}

Vec2 Canvas::ToRect(const Object& object, Vec2 screen) {
    const Camera* camera = CameraOf(object);
    if (!camera) return Vec2(0);
    const Ray ray = camera->RayThrough(screen);
    // If the ray doesn't meet the plane of the object, its starting point is used.
    return object.transform.ToLocal(ray.At(ray.DistanceTo(object.transform).value_or(0)));
}

Vec2 Canvas::ToScreen(const Object& object, Vec2 point) {
    const Camera* camera = CameraOf(object);
    return camera ? camera->ToScreen(object.transform.ToWorld(Vec3(point, 0))) : Vec2(0);
}

float CanvasScaler::PixelsPerUnit() const {
    if (reference.x <= 0 || reference.y <= 0) return 1;
    const Window& window = Window::Instance();
    const float byWidth = window.Width() / reference.x, byHeight = window.Height() / reference.y;
    if (showsAll) return std::min(byWidth, byHeight);
    // The factors are blended as powers: 1 and 1.25 with a `match` of .5 give about 1.12.
    return std::pow(byWidth, 1 - match) * std::pow(byHeight, match);
}

void CanvasScaler::Fit() {
    const Window& window = Window::Instance();
    const float pixels = PixelsPerUnit();
    float scale = worldUnitsPerCanvasUnit;
    if (Camera* camera = Canvas::CameraOf(object); camera && camera->orthographic) {
        // With a reference size the camera adapts: 1920 pixels at one pixel per unit give a size
        // of 6.4, half of the visible height. Without one the camera keeps its size, and the scale
        // makes one unit as large as one pixel.
        if (reference.x > 0)
            camera->size = window.Height() / pixels * scale / 2;
        else
            scale = 2 * camera->size / window.Height();
    }
    transform.SetScale(scale);
    transform.SetSize(window.Size() / pixels);
}

}  // namespace engine
