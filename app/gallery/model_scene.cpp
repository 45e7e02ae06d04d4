/*
 * Builds a 3D scene from a described file and moves it. Open() reads the file into the records
 * below and turns each shot into a camera with a layer of its own, on which the shot's models are
 * placed. The first shot also supplies the sun and the camera that can sway. Add() builds a single
 * model and applies the changes listed for it, and Step() halts or releases the walkers and moves
 * the camera according to the two public switches.
 */
#include "app/gallery/model_scene.h"

#include "engine/content/content.h"
#include "engine/core/json.h"
#include "engine/models/models.h"
#include "engine/models/moving_parts.h"
#include "engine/models/solid.h"
#include "engine/models/sun.h"
#include "engine/motion/path_walk.h"

#include <algorithm>
#include <cmath>

namespace app {

using namespace engine;

using Numbers = std::vector<float>;

// One model and its changes. The defaults leave it at the origin, unturned and in its own size, so
// a file needs to give only what differs.
struct SceneThing {
    std::string model, palette, picture;
    Numbers at{0, 0, 0}, turn{0, 0, 0}, size{1, 1, 1}, tiles{1, 1};
    std::vector<std::string> hide, clear;              ///< parts that are left out, and parts that cast no shadow
    // Two entries for a part: the first is added to its position, the second replaces its angles.
    std::map<std::string, std::vector<Numbers>> pose;  ///< movement and rotation of parts
    std::map<std::string, Numbers> scales;             ///< of parts
    std::vector<Numbers> path;
    float speed = 0;
    bool slides = false;  ///< moves along its path without turning
    bool flat = false;    ///< casts no shadow
};
DESCRIBE(SceneThing, model, palette, picture, at, turn, size, tiles, hide, clear, pose, scales, path, speed, slides,
         flat)

struct SceneCamera {
    Numbers at{0, 0, 0}, turn{0, 0, 0}, background{0, 0, 0};
    // A size above 0 makes the camera orthographic; otherwise view is its field of view.
    float view = 0, size = 0;
};
DESCRIBE(SceneCamera, at, turn, background, view, size)

struct SceneLight {
    // Read from the first shot only, where all four need three numbers, as there are no defaults.
    Numbers toward, key, sky, ground;
};
DESCRIBE(SceneLight, toward, key, sky, ground)

struct SceneShot {
    SceneCamera camera;
    SceneLight light;
    std::vector<SceneThing> things;
};
DESCRIBE(SceneShot, camera, light, things)

struct SceneFile {
    std::vector<std::string> apart;  ///< models that are also shown by themselves
    std::vector<SceneShot> shots;
};
DESCRIBE(SceneFile, apart, shots)

namespace {
// Needs at least three numbers; any further ones are ignored.
Vec3 ToVec3(const Numbers& numbers) { return {numbers[0], numbers[1], numbers[2]}; }
}  // namespace

bool ModelScene::Open(const std::string& game, const std::string& name) {
    Content& content = Content::Instance();
    content.Enter(game);
    const auto text = content.Require("gallery/" + name);
    const auto file = text ? ReadRecord<SceneFile>(*text) : std::nullopt;
    if (!file) return false;
    const auto isThere = [&](const std::string& model) { return content.Has("models/" + model); };
    // Checked before anything is created, so a failure leaves no half-built scene. The game's
    // content stays the current one even then.
    if (!std::ranges::all_of(file->apart, isThere)) return false;
    apart = file->apart;
    for (size_t i = 0; i < file->shots.size(); ++i) AddShot(file->shots[i], int(i) + 1);
    return true;
}

void ModelScene::AddShot(const SceneShot& shot, int layer) {
    Camera& camera = Object::Create("camera", &object).Add<Camera>();
    camera.transform.SetPosition(ToVec3(shot.camera.at));
    camera.transform.SetAngles(ToVec3(shot.camera.turn));
    camera.orthographic = shot.camera.size > 0;
    camera.size = shot.camera.size;
    camera.fieldOfView = shot.camera.view;
    camera.nearPlane = 5;
    // Later shots are drawn over earlier ones: the first has depth -9, the second -8. Since only
    // the first clears, the pictures add up.
    camera.depth = float(layer) - 10;
    camera.visibleLayers = 1u << layer;
    camera.clears = layer == 1;
    const Numbers& background = shot.camera.background;
    camera.background = {background[0], background[1], background[2], 1};
    if (layer == 1) {
        eye = &camera;
        eyePlace = camera.transform.Position();
        Sun& sun = Object::Create("sun", &object).Add<Sun>();
        sun.toward = ToVec3(shot.light.toward);
        sun.key = ToVec3(shot.light.key);
        sun.sky = ToVec3(shot.light.sky);
        sun.ground = ToVec3(shot.light.ground);
    }
    // The layer is the bit that this shot's camera shows, so models don't appear in the pictures
    // of other shots.
    for (const SceneThing& thing : shot.things) Add(thing).SetLayerBelow(layer);
}

Object& ModelScene::Add(const SceneThing& thing) {
    Models& models = Models::Instance();
    Object& top = models.Build(thing.model, &object);
    top.transform.SetPosition(ToVec3(thing.at));
    top.transform.SetAngles(ToVec3(thing.turn));
    top.transform.SetScale(ToVec3(thing.size));
    for (const auto& [name, pose] : thing.pose)
        if (Object* part = top.FindBelow(name)) {
            // Relative to where the model has the part, unlike the angles in the next line. Names
            // that aren't found are skipped.
            part->transform.SetPosition(part->transform.Position() + ToVec3(pose[0]));
            part->transform.SetAngles(ToVec3(pose[1]));
        }
    for (const auto& [name, scale] : thing.scales)
        if (Object* part = top.FindBelow(name)) part->transform.SetScale(ToVec3(scale));
    for (const std::string& name : thing.hide)
        if (Object* part = top.FindBelow(name)) part->SetActive(false);
    if (!thing.picture.empty()) SetPicture(top, models.GetPicture(thing.picture), {thing.tiles[0], thing.tiles[1]});
    for (Solid* solid : top.GetAll<Solid>()) {
        if (!thing.palette.empty()) solid->SetPalette(models.GetPalette(thing.palette));
        // A part casts a shadow unless the whole thing is flat or the part's own name is in clear.
        const bool isClear = std::ranges::find(thing.clear, solid->object.name) != thing.clear.end();
        solid->throwsShadow = !thing.flat && !isClear;
    }
    if (!thing.path.empty()) {
        std::vector<Vec3> points;
        for (const Numbers& point : thing.path) points.push_back(ToVec3(point));
        // Returns to the start, so that the walk closes: A, B, C becomes A, B, C, A.
        points.push_back(points.front());
        PathWalk& walk = top.Add<PathWalk>();
        if (thing.slides) walk.turnSpeed = 0;
        walk.Go(Path(points, Bend::Straight), thing.speed, PathWalk::Round::Always);
        // Plain pointers, valid as long as the models below this object are; they are not to be
        // destroyed individually.
        walkers.push_back(&walk);
        top.Add<MovingParts>();
    }
    return top;
}

void ModelScene::Step(float seconds) {
    for (PathWalk* walker : walkers) walker->isHalted = !thingsMove;
    // The time stands still as well while the camera is halted, so it goes on from the same point
    // of its sway.
    if (!cameraMoves || !eye) return;
    time += seconds;
    const Mat4& place = eye->transform.ToWorld();
    // The first column is the camera's sideways axis, the third its viewing axis. Moving along the
    // view wouldn't change the size of an orthographic picture, so that camera goes sideways.
    const Vec3 way = eye->orthographic ? Vec3(place[0]) * 40.f : Vec3(place[2]) * 20.f;
    // Measured from the initial place, so errors don't add up. A full sway takes 2π / 1.5, about
    // 4.2 seconds.
    eye->transform.SetPosition(eyePlace + way * std::sin(time * 1.5f));
}

}  // namespace app
