/*
 * Moves an object along a path by adding speed times time to a distance. Go places it at the
 * start, and each Step moves it and then lets LookAhead turn it within a limit.
 */
#include "engine/motion/path_walk.h"

#include <algorithm>
#include <cmath>

namespace engine {

void PathWalk::Go(Path newPath, float newSpeed, Round newRound) {
    path = std::move(newPath);
    speed = newSpeed;
    rounds = newRound == Round::Always;
    distance = 0;
    transform.SetPosition(path.At(0));
    // No turn needs more than 180 degrees, so this limit faces the path at once.
    LookAhead(360);
}

void PathWalk::LookAhead(float most) {
    const Vec3 ahead = path.DirectionAt(distance);
    if (turnSpeed <= 0 || (ahead.x == 0 && ahead.z == 0)) return;
    const float before = transform.Angles().y;
    const float rest = std::remainder(glm::degrees(std::atan2(ahead.x, ahead.z)) - before, 360.f);
    transform.SetAngles({0, before + std::clamp(rest, -most, most), 0});
}

void PathWalk::Step(float seconds) {
    const float length = path.Length();
    if (isHalted || length <= 0 || HasArrived()) return;
    distance += speed * seconds;
    // Works backwards too: on a path of 10, a distance of -1 becomes 9.
    if (rounds) distance -= std::floor(distance / length) * length;
    transform.SetPosition(path.At(distance));
    LookAhead(turnSpeed * seconds);
    // Later steps return early once arrived, so this is not repeated.
    if (HasArrived()) arrived();
}

}  // namespace engine
