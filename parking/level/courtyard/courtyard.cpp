/*
 * Builds the scenery around the yard and keeps it in line with three inputs: the size of the yard,
 * the skin and the table of camera places. Created makes the pieces that stay; Fit places them for
 * a size, and Dress exchanges the surroundings and pictures for a skin. Both use the same helpers
 * for placing and drawing, which skip what isn't there yet, so Fit and Dress may come in either
 * order. Step counts down the barrier, and LateStep derives the real camera from cameraPlace,
 * which PlaceCamera and FlyIn set.
 */
#include "parking/level/courtyard/courtyard.h"

#include "common/tables/table.h"
#include "common/widgets/banner.h"
#include "engine/content/content.h"
#include "engine/core/json.h"
#include "engine/models/solid.h"
#include "engine/platform/window.h"
#include "engine/scene/object.h"
#include "framework/log/c_log.h"
#include "parking/base/tables/process_control.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

namespace parking {

struct LevelCameraConfig {
    int levelID = 0;
    std::vector<int> camera_pos;
    int camera_field_view = 0;
    int UniqueID() const { return levelID; }
};
DESCRIBE(LevelCameraConfig, levelID, camera_pos, camera_field_view)

struct SeasonLight {
    std::string name;
    std::vector<float> sun, key, sky, ground;
};
DESCRIBE(SeasonLight, name, sun, key, sky, ground)

namespace {

constexpr float pictureLength = 4;  ///< length of the road that one texture covers, in cells
constexpr float openSeconds = 2, swingSeconds = 1, closedAngle = -90;

// Anything but exactly three numbers gives a middle value of .5 in all three parts.
Vec3 ToVec3(const std::vector<float>& numbers) {
    return numbers.size() == 3 ? Vec3{numbers[0], numbers[1], numbers[2]} : Vec3(.5f);
}

// If the text can't be read or parsed, or has no row for the season, the sun keeps its present
// values.
void Light(Sun& sun, const std::string& season) {
    const auto text = Content::Instance().Require("models/Textures/EnvColor/lights");
    const auto json = text ? ParseJson(*text) : std::nullopt;
    std::vector<SeasonLight> rows;
    if (json) FromJson((*json)["Datas"], rows);
    const auto row = std::ranges::find(rows, season, &SeasonLight::name);
    if (row == rows.end()) return;
    sun.toward = ToVec3(row->sun);
    sun.key = ToVec3(row->key);
    sun.sky = ToVec3(row->sky);
    sun.ground = ToVec3(row->ground);
}

}  // namespace

void Courtyard::Created() {
    camera = &Object::Create("Main Camera", &object).Add<Camera>();
    camera->orthographic = false;
    camera->nearPlane = 5;
    camera->farPlane = 200;
    camera->depth = -10;
    camera->visibleLayers = 1u << layer;
    camera->clears = true;
    camera->background = {.49f, .77f, .54f, 1};
    sun = &Object::Create("Directional Light", &object).Add<Sun>();
    yard = &Object::Create("yard", &object);

    // The pieces of the road, with the numbers of their textures in the road set.
    const char* bend = ProcessControl::Instance().curProcess.isRoundCorner ? "_round" : "";
    // PlaceRoads finds the pieces by their index, so the order counts: first the four bends, then
    // the five stretches.
    for (const auto& [name, picture] : {std::pair{"1", 3}, {"2", 5}, {"3", 4}, {"4", 3}})
        roads.push_back({&AddFlat(fmt::format("roadItem_{}{}", name, bend)), picture});
    for (const auto& [name, picture] : {std::pair{"0", 1}, {"1", 2}, {"2", 1}, {"3", 2}, {"5", 1}})
        roads.push_back({&AddFlat(fmt::format("roadItem_mid_{}", name)), picture});
    meadow = &AddFlat("Park");
    gate = &Models::Instance().Build("zhamen", &object);
    gate->SetLayerBelow(layer);
}

Object& Courtyard::AddFlat(std::string_view model) {
    Object& piece = Models::Instance().Build(model, &object);
    SetThrowsShadow(piece, false);
    piece.SetLayerBelow(layer);
    return piece;
}

// ---- places

void Courtyard::Fit(const Ground& newGround) {
    ground = newGround;
    PlaceRoads();
    PlaceSurroundings();
    gate->transform.SetPosition({.5f, 0, ground.Gate()});
    meadow->transform.SetPosition({3, 0, ground.End()});
    SwingBarrier(closedAngle);
    // Ends a countdown left from the previous yard, so that the next OpenBarrier swings the arm
    // again.
    closesIn = 0;
}

void Courtyard::PlaceRoads() {
    constexpr float wide = Ground::road, bendHeight = floor + .001f, outside = 25;
    const float right = wide + float(ground.width), far = wide + float(ground.height);
    const Vec2 bends[] = {{0, 0}, {right, 0}, {right, far}, {wide, far}};
    for (size_t i = 0; i < std::size(bends); ++i)
        roads[i].object->transform.SetPosition(OnGround(bends[i], bendHeight));

    struct Stretch {
        Vec2 at;
        float length;
        bool isUpright;
    };
    // These stand in the order in which Created adds the pieces after the bends. The first and the
    // last one run on by `outside` cells, so that the road continues past the yard.
    const Stretch stretches[] = {{{0, wide}, far + wide + outside, true},
                                 {{wide, 0}, right - wide, false},
                                 {{right, wide}, far - wide, true},
                                 {{2 * wide, far}, right - 2 * wide, false},
                                 {{wide, far + wide}, outside, true}};
    for (size_t i = 0; i < std::size(stretches); ++i) {
        const Stretch& stretch = stretches[i];
        Road& road = roads[std::size(bends) + i];
        // If the yard is no wider than the road, nothing is left between two bends; the tiny
        // minimum keeps the scale above zero. A stretch of 10 cells repeats its picture 2.5 times.
        const float length = std::max(stretch.length, .0001f), repeats = length / pictureLength;
        road.object->transform.SetPosition(OnGround(stretch.at, floor));
        road.object->transform.SetScale(stretch.isUpright ? Vec3(1, 1, length) : Vec3(length, 1, 1));
        road.repeats = stretch.isUpright ? Vec2(1, repeats) : Vec2(repeats, 1);
    }
    ShowRoads();
}

void Courtyard::PlaceSurroundings() {
    // Before the first Dress there is nothing to place; Dress calls this again once the pieces
    // exist.
    if (!surroundings) return;
    const float right = Ground::road + float(ground.width), far = Ground::road + float(ground.height);
    const std::pair<const char*, Vec3> places[] = {{"sceneFill1", {3, -.01f, 3}},
                                                   {"scene_zhalan", {4.5f, 0, far + 3}},
                                                   {"scene_building_03", {right + 3, 0, far + 3}},
                                                   {"scene_background_tile", {right / 2, -.02f, far / 2}},
                                                   {"scene_left_buildings", {.5f, 0, far + .5f}},
                                                   {"scene_building_01", {.5f, 0, .5f}},
                                                   {"scene_building_02", {right + 3, 0, 0}},
                                                   {"scene_building_04", {6, 0, far + 3}}};
    for (const auto& [name, place] : places)
        if (Object* piece = surroundings->FindBelow(name)) piece->transform.SetPosition(place);
    if (Object* fill = surroundings->FindBelow("sceneFill1")) {
        fill->transform.SetScale({float(ground.width), 1, float(ground.height)});
        const TexturePtr picture = Models::Instance().GetPicture(fmt::format("Textures/EnvColor/{}_yard", season));
        const Vec2 repeats = Vec2(ground.width, ground.height) / pictureLength;
        SetPicture(*fill, picture, repeats);
    }
}

void Courtyard::PlaceCamera(int layout) {
    constexpr int firstChallenge = 10000;
    pitch = layout < firstChallenge ? 65.f : 60.f;
    camera->transform.SetAngles({pitch, -20, 0});
    // A flight that still runs would go on writing cameraPlace and undo the place that is set
    // below.
    KillTween(flight, true);
    const LevelCameraConfig* row = TableOf<LevelCameraConfig>().Find(layout);
    if (!row || row->camera_pos.size() != 3)
        return CLog::Error(fmt::format("LevelCameraConfig has no camera position for level {}", layout));
    cameraPlace = {row->camera_pos[0], row->camera_pos[1], row->camera_pos[2]};
    // A value below 1 keeps the angle of view from before.
    if (row->camera_field_view >= 1) fieldOfView = float(row->camera_field_view);
}

Tween Courtyard::FlyIn() {
    constexpr float seconds = 2;
    KillTween(flight, true);
    // The target is copied before the flight starts, since the flight itself overwrites
    // cameraPlace. PlaceCamera must therefore come first.
    const Vec3 from{5.3f, 22, -5.7f}, to = cameraPlace;
    return flight = Change(*this, 0, 1, seconds, [=, this](float share) { cameraPlace = mix(from, to, share); });
}

/// Taller windows show more above and below, so that the width stays the same. A banner moves the yard up and makes it
/// smaller.
void Courtyard::LateStep(float) {
    constexpr float designed = 1920.f / 1080, yardShare = 1380.f / 1920;
    const Window& window = Window::Instance();
    const float shape = float(window.Height()) / float(std::max(window.Width(), 1)),
                banner = Banner::Instance().Share();
    // A window of 1080 by 2400 has the shape 2.22 against the designed 1.78, so an angle of 30
    // becomes 37.5. A banner share of .1 widens it further by .719 / .619, about 1.16.
    camera->fieldOfView = fieldOfView * std::max(shape / designed, 1.f) * yardShare / (yardShare - banner);
    const float away = cameraPlace.y / std::sin(glm::radians(pitch));
    // This is the height of the visible picture at the distance where the line of sight meets
    // height 0. Moving the camera down by half the banner's share of it raises the yard on the
    // screen by half the height of the banner.
    const float seen = 2 * away * std::tan(glm::radians(camera->fieldOfView / 2));
    camera->transform.SetPosition(cameraPlace - camera->transform.Up() * (seen * banner / 2));
}

// ---- looks

void Courtyard::Dress(const SkinMallConfig& skin) {
    // The new surroundings are built before the old ones go, so that a model without the ground
    // piece can be refused. Then the whole skin is refused: walls and roads keep their look too,
    // because the return skips the lines at the end. The very first surroundings are kept in any
    // case.
    if (!surroundings || season != skin.skin_attribute) {
        Object& next = Models::Instance().Build("GamePrefabs/" + skin.skin_attribute, &object);
        if (!next.FindBelow("sceneFill1") && surroundings) return next.Destroy();  // keeps the old surroundings
        if (surroundings) surroundings->Destroy();
        surroundings = &next;
        season = skin.skin_attribute;
        palette = Models::Instance().GetPalette("Textures/EnvColor/" + season);
        for (Object* dressed : {surroundings.Get(), gate.Get(), meadow.Get()}) SetPalette(*dressed, palette);
        for (const char* ground : {"sceneFill1", "scene_background_tile"})
            if (Object* piece = next.FindBelow(ground)) SetThrowsShadow(*piece, false);
        next.SetLayerBelow(layer);
        Light(*sun.Get(), season);
        PlaceSurroundings();
    }
    wallMesh = skin.meshID;
    roadSet = skin.roadTextureID;
    ShowRoads();
}

void Courtyard::ShowRoads() {
    if (roadSet.empty()) return;
    for (const Road& road : roads) {
        const auto name = fmt::format("Textures/RoadTexture/road_img_{}_{}", road.picture, roadSet);
        const TexturePtr picture = Models::Instance().GetPicture(name);
        SetPicture(*road.object, picture, road.repeats);
    }
}

std::string Courtyard::WallModel(const std::string& name) const {
    // With the mesh number 2, the name "wall" becomes "wall_2"; 0 or less leaves it as it is.
    return wallMesh > 0 ? fmt::format("{}_{}", name, wallMesh) : name;
}

// ---- the gate

void Courtyard::SwingBarrier(float angle) {
    if (Object* arm = gate->FindBelow("arm")) TurnTo(*arm, {0, 0, angle}, swingSeconds).Eased(Ease::OutBack);
}

void Courtyard::OpenBarrier() {
    // The arm gets the order to open only if no countdown runs. Another call during the countdown
    // just starts it anew: calls at 0 and 1.5 seconds close the barrier at 3.5.
    if (closesIn <= 0) SwingBarrier(0);
    closesIn = openSeconds;
}

void Courtyard::Step(float seconds) {
    if (closesIn <= 0) return;
    closesIn -= seconds;
    if (closesIn <= 0) SwingBarrier(closedAngle);
}

}  // namespace parking
