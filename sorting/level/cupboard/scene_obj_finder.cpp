#include "sorting/level/cupboard/scene_obj_finder.h"

#include "engine/models/models.h"
#include "engine/models/solid.h"
#include "engine/models/sun.h"
#include "engine/platform/window.h"
#include "framework/log/c_log.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/ui_module.h"
#include "sorting/base/tables/closet_plan.h"

#include <cmath>

namespace sorting {

namespace {

constexpr float designedRatio = 1920.f / 1080;
constexpr float closetView = 20, basketView = 52;  ///< vertical fields of view at that ratio, in degrees
constexpr float closetFront = -3;
constexpr float basketTilt = 9.303f;
constexpr Vec3 closetCamera{0, 12.9f, -103};  ///< for a closet without a position of its own
constexpr Vec3 basketCamera{0, 19.66f, -66}, rowPlace{0, .96f, -38.74f}, benchPlace{0, .96f, -37.2f};

/// Returns the position of the baskets: so far down the light that they and the closet cast no shadows on each other.
Vec3 DownTheLight() { return glm::normalize(Light().toward) * -60.f; }

Camera& AddCamera(Object& stage, std::string name, int layer, float depth) {
    Camera& camera = Object::Create(std::move(name), &stage).Add<Camera>();
    camera.orthographic = false;
    camera.nearPlane = 5;
    camera.farPlane = 400;
    camera.depth = depth;
    camera.visibleLayers = 1u << layer;
    return camera;
}

/// Returns a larger vertical field of view, so that a taller window shows the same width.
float Widened(float view, float stretch) {
    return 2 * glm::degrees(std::atan(std::tan(glm::radians(view / 2)) * stretch));
}

/// Returns the angle of a point in the field of view, in degrees. `place` is 0 in the middle and 1 at the edge.
float AngleAt(float view, float place) { return glm::degrees(std::atan(std::tan(glm::radians(view / 2)) * place)); }

Vec3 Toward(Vec3 angles) {
    const Vec3 turned = glm::radians(angles);
    return {std::sin(turned.y) * std::cos(turned.x), -std::sin(turned.x), std::cos(turned.y) * std::cos(turned.x)};
}

/// Returns a view between two others. The camera moves around the point it looks at, so that the closet stays in sight.
SceneObjFinder::View Between(const SceneObjFinder::View& from, const SceneObjFinder::View& to, float share) {
    const auto away = [](const SceneObjFinder::View& view) {
        return (closetFront - view.place.z) / Toward(view.angles).z;
    };
    const auto goal = [&](const SceneObjFinder::View& view) { return view.place + Toward(view.angles) * away(view); };
    const Vec3 angles = glm::mix(from.angles, to.angles, share);
    const float distance = std::lerp(away(from), away(to), share);
    return {glm::mix(goal(from), goal(to), share) - Toward(angles) * distance, angles};
}

/// Switches whether the interface lies over the stage. Its camera then neither clears the stage away nor draws its
/// models again.
void LayInterfaceOver(bool isOver) {
    const UIModule* screens = GameFrameEntry::HaveModule<UIModule>();
    Camera* interface = screens ? screens->UICamera.Get() : nullptr;
    if (!interface) return;
    interface->clears = !isOver;
    interface->visibleLayers = isOver ? 0 : ~0u;
}

}  // namespace

SceneObjFinder::SceneObjFinder() {
    Object& stage = Object::Create("Main");
    putZoneCamera = &AddCamera(stage, "putZoneCamera", closetLayer, -10);
    putZoneCamera->clears = true;
    putZoneCamera->background = {.2f, .4f, .42f, 1};
    fridgeGo = &Object::Create("fridgeGo", &stage);

    Object& front = Object::Create("front", &stage);
    front.transform.SetPosition(DownTheLight());
    camera = &AddCamera(front, "camera", basketLayer, -9);
    camera->transform.SetPosition(basketCamera);
    items = &Object::Create("items", &front);
    items->transform.SetPosition(rowPlace);
    Object& bench = Models::Instance().Build("Room/bench", &front);
    bench.transform.SetPosition(benchPlace);
    bench.SetLayerBelow(basketLayer);
    for (Solid* solid : bench.GetAll<Solid>()) solid->throwsShadow = false;

    Object::Create("sun", &stage).Add<Sun>();
    LayInterfaceOver(true);
    FitWindow();
}

SceneObjFinder::~SceneObjFinder() { LayInterfaceOver(false); }

void SceneObjFinder::SetCamera(const WardrobeConfig& wardrobe) {
    home = {.place = closetCamera};
    closetTop = wardrobe.Height.empty() ? 0 : wardrobe.Height.front();
    const std::vector<float> place = ReadNumbers(wardrobe.InitCameraPos);
    if (place.size() == 3)
        home.place = {place[0], place[1], place[2]};
    else
        CLog::Warning("摄像机初始位置配置错误" + wardrobe.InitCameraPos);
    home.angles.x = ParseNumber<float>(wardrobe.InitCameraRot).value_or(0);
    Stand(home);
    KillTween(widening);
    ShowBaskets(0);
}

void SceneObjFinder::Stand(const View& view) {
    KillTween(flight);
    current = view;
    Show(view);
}

void SceneObjFinder::Show(const View& view) {
    shown = view;
    putZoneCamera->transform.SetPosition(view.place);
    putZoneCamera->transform.SetAngles(Lifted(view.angles));
}

void SceneObjFinder::MakeRoomForStorage(bool isSeen) {
    constexpr float way = 6, seconds = .7f;
    constexpr float boxHeight = 3, belowTitle = .7f;  // belowTitle: share of half the visible height
    home.place.z -= way;
    const float distance = closetFront - home.place.z;
    const float high = distance * std::tan(glm::radians(closetView / 2)) * belowTitle;
    // The closet's foot keeps its place on the screen, unless the storage box would then reach the title bar.
    home.place.y = std::max(home.place.y * distance / (distance - way), closetTop + boxHeight - high);
    if (isSeen)
        Look(home, seconds);
    else
        Stand(home);
}

void SceneObjFinder::Look(const View& view, float seconds, Ease ease) {
    current = view;
    KillTween(flight);
    flight = Change(*this, 0, 1, seconds, [this, from = shown, view](float share) {
                 Show(Between(from, view, share));
             }).Eased(ease);
}

Vec3 SceneObjFinder::Lifted(Vec3 angles) const { return angles + Vec3(lift, 0, 0); }

bool SceneObjFinder::FitWindow() {
    const Vec2 size = Window::Instance().Size();
    if (size == fittedSize && covered == fittedCovered) return false;
    fittedSize = size;
    fittedCovered = covered;
    const float stretch = std::max(1.f, size.y / size.x / designedRatio) / (1 - covered);
    putZoneCamera->fieldOfView = Widened(closetView, stretch);
    basketField = Widened(basketView, stretch);
    lift = AngleAt(putZoneCamera->fieldOfView, covered);
    Stand(current);
    ShowBaskets(moreField);
    return true;
}

/// Widens the view of the baskets by `more` degrees. The bench stays at the lower edge.
void SceneObjFinder::ShowBaskets(float more) {
    moreField = more;
    camera->fieldOfView = basketField + more;
    camera->transform.SetAngles({basketTilt + basketView / 2 - AngleAt(camera->fieldOfView, 1 - 2 * covered), 0, 0});
}

void SceneObjFinder::ChangeCameraField() {
    constexpr float more = 6, seconds = 1.5f;
    KillTween(widening);
    widening = Change(*this, moreField, more, seconds, [this](float each) { ShowBaskets(each); });
}

float SceneObjFinder::HalfRowWidth() const {
    const Vec3 toRow = benchPlace - camera->transform.Position();
    const float away = glm::dot(toRow, Vec3(glm::normalize(camera->transform.ToWorld()[2])));
    const Window& window = Window::Instance();
    const float ratio = float(window.Width()) / float(window.Height());
    return away * std::tan(glm::radians(camera->fieldOfView / 2)) * ratio;
}

bool SceneObjFinder::IsOnBench(Vec2 point) const {
    constexpr float halfDepth = 3.5f;
    const Vec3 backEdge = DownTheLight() + benchPlace + Vec3(0, 0, halfDepth);
    return point.y <= camera->ToScreen(backEdge).y;
}

}  // namespace sorting
