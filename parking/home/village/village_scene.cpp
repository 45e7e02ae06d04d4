/*
 * Builds the village from the designers' file and keeps its clouds, signs and cameras up to date.
 * Instance creates the component when it is needed, and Created reads the file and adds everything
 * below one object, so that Show can switch the whole village on or off. In each frame Step moves
 * the clouds, and LateStep adjusts the signs and the second camera to the current zoom. Methods
 * that take a place look it up in `places`, which holds only objects with a number and a box.
 */
#include "parking/home/village/village_scene.h"

#include "common/base/single_class.h"
#include "common/widgets/banner.h"
#include "engine/content/content.h"
#include "engine/core/json.h"
#include "engine/core/strings.h"
#include "engine/models/models.h"
#include "engine/models/solid.h"
#include "engine/models/sun.h"
#include "engine/physics/box.h"
#include "engine/ui/canvas.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "parking/home/guide/guide_targets.h"
#include "parking/player/lessons/guide_data.h"
#include "parking/player/village/build_areas.h"

#include <algorithm>

namespace parking {

using Numbers = std::vector<float>;

constexpr float signUnit = .23f;  ///< scale of the signs' canvas

// ---- the designers' file

struct VillageThing {
    // A child of a place that has no model becomes an empty holder for signs.
    std::string name, model, text;
    // `drift` is a speed in units a second and matters only for clouds.
    Numbers at{0, 0, 0}, drift{0, 0, 0};
    float turn = 0;
};
DESCRIBE(VillageThing, name, model, text, at, drift, turn)

/// A place, whose name begins with its number, or another object with a name.
struct VillagePlace {
    std::string name, model, text;
    // `box` is the size of the place's box. If it is left out, the object is mere decoration and
    // isn't entered in `places`.
    Numbers at{0, 0, 0}, box;
    float turn = 0;
    std::vector<VillageThing> children;
    // The id of the tutorial's target at this place; 0 means that there is none.
    int GuideArrowTarget3DArea = 0;
};
DESCRIBE(VillagePlace, name, model, text, at, box, turn, children, GuideArrowTarget3DArea)

struct VillageRange {
    float minRangeX = 0, maxRangeX = 0, minRangeZ = 0, maxRangeZ = 0, minOrthoSize = 0, maxOrthoSize = 0, zoomSpeed = 0;
};
DESCRIBE(VillageRange, minRangeX, maxRangeX, minRangeZ, maxRangeZ, minOrthoSize, maxOrthoSize, zoomSpeed)

struct VillageCamera {
    Numbers at{0, 0, 0}, turn{0, 0, 0};
    float size = 100, near = 1, far = 900;
    VillageRange GodViewCamera;
};
DESCRIBE(VillageCamera, at, turn, size, near, far, GodViewCamera)

struct VillageFile {
    VillageCamera camera;
    std::vector<VillagePlace> sence;
    std::vector<VillageThing> scenery, clouds;
};
DESCRIBE(VillageFile, camera, sence, scenery, clouds)

namespace {

// Needs at least three numbers, since `at` throws if one is missing. Further numbers are ignored.
Vec3 ToVec3(const Numbers& numbers) { return {numbers.at(0), numbers.at(1), numbers.at(2)}; }

Object& AddModel(const std::string& model, Vec3 place, float turn, Object& parent) {
    Object& object = Models::Instance().Build(model, &parent);
    object.transform.SetPosition(place);
    object.transform.SetAngles({0, turn, 0});
    return object;
}

/// Writes words on the board of a sign.
void Write(const std::string& words, Object& sign) {
    // The board is laid out in fine units and then scaled down: 316 by 82 becomes about 25.3 by
    // 6.6 units of the sign.
    constexpr float unit = .08f, width = 316, height = 82;
    Object& board = Object::Create("words", &sign);
    board.transform.SetSize({width, height});
    board.transform.SetScale(unit);
    board.transform.SetPosition({0, 7.9f, 1.2f});
    board.transform.SetAngles({0, 180, 0});
    board.Add<Canvas>().camera.clear();
    Text& text = board.Add<Text>();
    text.SetStyle({.size = 38, .color = *Color::Parse("#5B3A2E"), .fits = true});
    text.SetWords(words);
}

}  // namespace

VillageScene& VillageScene::Instance() {
    struct Kept : SingleClass<Kept> {
        Ref<VillageScene> scene;
    };
    // Only a reference is kept here, while the object belongs to the scene tree. If the object has
    // been destroyed, the reference is empty and the next call builds the village again.
    Ref<VillageScene>& scene = Kept::Instance().scene;
    if (!scene) scene = &Object::Create("KelpGameScene").Add<VillageScene>();
    return *scene.Get();
}

void VillageScene::Created() {
    const auto text = Content::Instance().Require("scenes/KelpGameScene");
    VillageFile file;
    // Text that can't be read as a record leaves the defaults, which means a camera at the origin
    // and no places.
    if (text) file = ReadRecord<VillageFile>(*text).value_or(file);
    // Has to come before the places, because AddPlace gives the signs the angles of `camera`.
    AddCamera(file.camera);
    for (const VillagePlace& row : file.sence) AddPlace(row);
    for (const VillageThing& row : file.scenery) AddModel(row.model, ToVec3(row.at), row.turn, object);
    for (const VillageThing& row : file.clouds)
        clouds.push_back({&AddModel(row.model, ToVec3(row.at), row.turn, object), ToVec3(row.drift)});
    // Flat ground needs no shadow of its own. It is recognized by the start of its name, so
    // "lane_2" counts and "old_lane" doesn't.
    for (Solid* solid : object.GetAll<Solid>())
        for (const char* flat : {"lawn", "lane", "plot"})
            if (solid->object.name.starts_with(flat)) solid->throwsShadow = false;
    // Follows after the objects of the file have been added, because the main camera draws this
    // layer only.
    object.SetLayerBelow(layer);
    Village().onAdded.Add(Bind<&VillageScene::OnBuilt>(this));
    Lessons().onChanged.Add(Bind<&VillageScene::ShowBanner>(this));
}

void VillageScene::Show(bool isShown) {
    object.SetActive(isShown);
    if (!isShown) return;
    patrols.Refresh();
    ShowBanner();
}

/// Shows the banner only when all lessons are done.
void VillageScene::ShowBanner() { Banner::Instance().ShowWith(&object, Lessons().IsAllOver()); }

void VillageScene::AddCamera(const VillageCamera& row) {
    Object& eye = Object::Create("SceneCamera", &object);
    eye.transform.SetPosition(ToVec3(row.at));
    eye.transform.SetAngles(ToVec3(row.turn));
    view = &eye.Add<Camera>();
    view->depth = -10;
    // Each layer is one bit, so layer 2 gives the mask 4.
    view->visibleLayers = 1u << layer;
    view->clears = true;
    view->background = {.49f, .77f, .54f, 1};
    Object& above = Object::Create("LiftedCamera", &eye);
    // Stays off until LateStep finds a lifted target.
    above.SetActive(false);
    lifted = &above.Add<Camera>();
    lifted->depth = 100;
    lifted->visibleLayers = 1u << GuideTargets::liftedLayer;
    // Both cameras need the same size and planes, and the second hangs below the first, so that a
    // lifted target appears exactly where it stands in the village. LateStep keeps the sizes equal
    // when the player zooms.
    for (const Ref<Camera>& each : {view, lifted}) {
        each->size = row.size;
        each->narrowest = 9.f / 16;
        each->nearPlane = row.near;
        each->farPlane = row.far;
    }

    camera = &eye.Add<GodViewCamera>();
    const VillageRange& range = row.GodViewCamera;
    camera->minRangeX = range.minRangeX;
    camera->maxRangeX = range.maxRangeX;
    camera->minRangeZ = range.minRangeZ;
    camera->maxRangeZ = range.maxRangeZ;
    camera->minOrthoSize = range.minOrthoSize;
    camera->maxOrthoSize = range.maxOrthoSize;
    camera->zoomSpeed = range.zoomSpeed;

    Sun& sun = Object::Create("KelpLight", &object).Add<Sun>();
    sun.toward = {.66f, .72f, .22f};
    sun.key = {.74f, .64f, .46f};
    sun.sky = {.46f, .56f, .62f};
    sun.ground = {.46f, .42f, .38f};
}

void VillageScene::AddPlace(const VillagePlace& row) {
    Object& place =
        row.model.empty() ? Object::Create(row.name, &object) : AddModel(row.model, Vec3(0), row.turn, object);
    place.transform.SetPosition(ToVec3(row.at));
    for (const VillageThing& child : row.children) {
        if (!child.model.empty()) {
            AddModel(child.model, ToVec3(child.at), child.turn, place);
            continue;
        }
        Object& signs = Object::Create(child.name, &place);
        signs.transform.SetPosition(ToVec3(child.at));
        signs.transform.SetAngles(camera->transform.Angles());
        signs.transform.SetScale(signUnit);
    }
    if (!row.text.empty()) Write(LangModule::Get(row.text), place);
    // "12_house" gives 12. Without an underscore `find` returns npos and the whole name is parsed,
    // so "12" gives 12 too, while "lake" gives no number and the object stays out of `places`.
    const auto number = ParseNumber<int>(std::string_view(row.name).substr(0, row.name.find('_')));
    if (!number || row.box.empty()) return;
    places[*number] = &place;
    Box& box = place.Add<Box>();
    box.size = ToVec3(row.box);
    // Lifts the box by half its height so that it stands on the origin of the place: a height of 8
    // puts the center at 4, and the box reaches from 0 to 8.
    box.center = {0, box.size.y / 2, 0};
    if (row.GuideArrowTarget3DArea > 0) {
        place.SetActive(false);  // until the target has its number
        place.Add<GuideArrowTarget3DArea>().id = row.GuideArrowTarget3DArea;
        place.SetActive(true);
    }
}

// The place has to be in the map, or `at` throws, and it needs a child called "UIObject" in the
// file.
Object& VillageScene::SignsOf(int place) const { return *places.at(place)->Find("UIObject"); }

void VillageScene::LookAt(int place) {
    constexpr float unit = 10000, usualSize = 140;
    const AreaConfig* row = TableOf<AreaConfig>().Find(place);
    // The table gives offsets and size in ten-thousandths, so 1900000 means 190 units. A place
    // without a row gets the fixed offset and the usual size.
    const Vec3 away = row ? Vec3(row->xzOffect[0], row->xzOffect[1], row->xzOffect[2]) / unit : Vec3(190, 183, 190);
    camera->FocusOn(places.at(place)->transform.Position() + away, row ? row->godViewCameraSize / unit : usualSize);
}

Task<> VillageScene::FlyTo(int place) {
    // Without a row the task ends at once and the camera stays where it is. Unlike the values in
    // LookAt, targetPos is used unscaled.
    if (const AreaConfig* row = TableOf<AreaConfig>().Find(place))
        co_await camera->FlyTo({row->targetPos[0], row->targetPos[1], row->targetPos[2]});
}

void VillageScene::Step(float seconds) {
    // Clouds are measured by z - x. One at x = -331, z = 330 has reached 661, more than 660, and
    // returns at x = 329, z = -330, which is -659. Only this side is tested, so the drift in the
    // file has to increase z - x.
    constexpr float edge = 330;
    for (const Cloud& cloud : clouds) {
        Vec3 place = cloud.object->transform.Position() + cloud.drift * seconds;
        // A cloud that has left the view on one side returns on the other.
        if (place.z - place.x > 2 * edge) place += Vec3(2 * edge, 0, -2 * edge);
        cloud.object->transform.SetPosition(place);
    }
}

/// Scales the signs so that they can also be read from afar, but not so much that they cover each other.
void VillageScene::SizeSigns() {
    constexpr float most = 1.3f, near = .9f;
    // A ratio to the usual zoom. With a usual size of 140, a view of 70 gives .5, which is near
    // and leaves the factor of the signs at 1; a view of 210 gives 1.5, which is far and is
    // limited to 1.3.
    const float size = view->size / camera->UsualSize();
    if (std::exchange(isFar, size > near) != isFar) onFarChanged();
    if (std::exchange(signSize, std::clamp(size, 1.f, most)) == signSize) return;
    for (const auto& [place, object] : places) SignsOf(place).transform.SetScale(signUnit * signSize);
}

void VillageScene::LateStep(float) {
    SizeSigns();
    lifted->object.SetActive(GuideTargets::Instance().IsAnyLifted());
    lifted->size = view->size;
    const Mat4 now = view->ViewProjection();
    // Comparing the whole matrix notices movement and zoom alike. `lastView` starts with zeros, so
    // the first frame already counts as a change.
    if (std::exchange(lastView, now) != now) onLookedAround();
}

}  // namespace parking
