/*
 * Puts the cars and people of the village into the scene and moves them along their routes.
 * Refresh groups the table rows by type and builds a character for each route whose area is built;
 * SetWay then hands it the sorted points. From there on Step alternates between resting and
 * steering towards the point `next`.
 */
#include "parking/home/village/patrols.h"

#include "engine/core/strings.h"
#include "engine/models/models.h"
#include "engine/models/moving_parts.h"
#include "parking/player/village/build_areas.h"

#include <algorithm>
#include <cmath>

namespace parking {

namespace {

Vec3 PlaceOf(const PatrolConfig& point) {
    Vec3 place{0};
    for (int i = 0; i < 3 && i < int(point.elements.size()); ++i)
        place[i] = ParseNumber<float>(point.elements[size_t(i)]).value_or(0);
    return place;
}

// An angle of 0 looks along +z and 90 along +x, which matches the sine and cosine in Step.
float TurnTowards(Vec3 way) { return glm::degrees(std::atan2(way.x, way.z)); }

}  // namespace

void PatrolCharacter::SetWay(std::vector<const PatrolConfig*> newWay) {
    way = std::move(newWay);
    for (const PatrolConfig* point : way) places.push_back(PlaceOf(*point));
    // The route needs at least one point, as Next divides by its length. This call makes point 1
    // the first goal, with its rest, while the object starts at point 0.
    Next();
    object.transform.SetPosition(places[0]);
    object.transform.SetAngles({0, TurnTowards(places[next] - places[0]), 0});
}

void PatrolCharacter::Next() {
    next = (next + 1) % way.size();
    waits = float(way[next]->awaitTime) / 1000;
}

void PatrolCharacter::Step(float seconds) {
    if (way.empty() || (waits -= seconds) > 0) return;
    const PatrolConfig& point = *way[next];
    const Vec3 rest = places[next] - object.transform.Position();
    if (glm::length(rest) <= float(point.range)) return Next();
    // Moves in the direction that it faces, so that it takes its turns in a curve.
    constexpr float framesPerSecond = 60;
    // Makes the turn independent of the frame rate. With a turnSpeed of .1, a frame of 1/30 s
    // gives 1 - .9² = .19, the same as two frames of 1/60 s.
    const float share = 1 - std::pow(1 - float(point.turnSpeed), seconds * framesPerSecond);
    const float angle = object.transform.Angles().y;
    // The remainder picks the shorter way round: from 350 to 10 degrees it gives 20, not -340.
    const float turn = angle + std::remainder(TurnTowards(rest) - angle, 360.f) * share;
    object.transform.SetAngles({0, turn, 0});
    const float radians = glm::radians(turn);
    const Vec3 ahead{std::sin(radians), 0, std::cos(radians)};
    object.transform.SetPosition(object.transform.Position() + ahead * (float(point.moveSpeed) * seconds));
}

void Patrols::Refresh() {
    std::map<int, std::vector<const PatrolConfig*>> ways;
    for (const PatrolConfig& point : TableOf<PatrolConfig>()) ways[point.type].push_back(&point);
    for (auto& [type, way] : ways) {
        // Characters that are already there are skipped, so Refresh can be repeated after each new
        // house.
        if (characters.contains(type) || !Village().Area(way[0]->Area).IsBuilt()) continue;
        std::ranges::sort(way, {}, &PatrolConfig::patrolId);
        Object& character = Models::Instance().Build(way[0]->res, &scene);
        character.SetLayerBelow(scene.layer);
        character.Add<MovingParts>();
        character.Add<PatrolCharacter>().SetWay(way);
        characters[type] = &character;
    }
}

}  // namespace parking
