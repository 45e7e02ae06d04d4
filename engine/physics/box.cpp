/*
 * Keeps the list of enabled boxes and answers queries about rays and distances by going through
 * it. These queries bring the ray or point into each box's own space, where its sides are parallel
 * to the axes, with an inverse matrix that is cached until the transform changes. Bounds and the
 * overlap test of two boxes work in world space instead, on half edges taken from the matrix.
 */
#include "engine/physics/box.h"

#include "engine/scene/object.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <limits>

namespace engine {

namespace {
constexpr float nothing = 1e-4f;  ///< tolerance, so that rounding doesn't lose a box at the end of a ray

/// Returns where a ray enters the box, in lengths of `direction`. The ray is relative to the centre of the box.
std::optional<float> Entry(Vec3 origin, Vec3 direction, Vec3 half) {
    // Each axis limits the ray to the stretch between two opposite sides, and the ray is in the
    // box where all stretches overlap. With origin -5, direction 2 and half 1, middle is 2.5 and
    // reach .5, so this axis allows 2 to 3.
    float in = -std::numeric_limits<float>::infinity(), out = -in;
    for (int axis = 0; axis < 3; ++axis) {
        // Parallel to these sides, the ray either misses the box or isn't limited by this axis.
        // Dividing by 0 has no useful result here.
        if (direction[axis] == 0) {
            if (std::abs(origin[axis]) > half[axis]) return std::nullopt;
            continue;
        }
        const float middle = -origin[axis] / direction[axis], reach = std::abs(half[axis] / direction[axis]);
        in = std::max(in, middle - reach);
        out = std::min(out, middle + reach);
    }
    // A negative entry means that the ray begins in the box or has already passed it.
    if (in > out || in < 0) return std::nullopt;
    return in;
}
}  // namespace

void Box::Enabled() { Boxes::Instance().boxes.push_back(this); }
void Box::Disabled() { std::erase(Boxes::Instance().boxes, this); }

Bounds Box::WorldBounds() const {
    const Mat4& world = transform.ToWorld();
    const Vec3 middle = transform.ToWorld(center);
    Vec3 reach(0);
    // Taking absolute values adds up the farthest corner for any rotation. A box of size 1 turned
    // by 45 degrees about z reaches .354 + .354 = .707 along x and y.
    for (int axis = 0; axis < 3; ++axis) reach += glm::abs(Vec3(world[axis]) * size[axis] * .5f);
    return {middle - reach, middle + reach};
}

bool Box::Touches(const Box& other) const {
    // Two boxes are apart if they are so along the normal of a side, or along the cross product of an edge of each.
    const auto halves = [](const Box& box) {
        std::array<Vec3, 3> edges;
        for (int axis = 0; axis < 3; ++axis) edges[axis] = Vec3(box.transform.ToWorld()[axis]) * box.size[axis] * .5f;
        return edges;
    };
    const std::array<Vec3, 3> own = halves(*this), others = halves(other);
    const Vec3 way = other.transform.ToWorld(other.center) - transform.ToWorld(center);
    const auto areApart = [&](Vec3 along) {
        float reach = 0;
        for (int axis = 0; axis < 3; ++axis)
            reach += std::abs(glm::dot(own[axis], along)) + std::abs(glm::dot(others[axis], along));
        return std::abs(glm::dot(way, along)) > reach;
    };
    for (int i = 0; i < 3; ++i) {
        // Parallel edges give a zero vector, for which areApart compares 0 > 0 and so never
        // separates the boxes.
        if (areApart(glm::cross(own[i], own[(i + 1) % 3]))) return false;
        if (areApart(glm::cross(others[i], others[(i + 1) % 3]))) return false;
        for (const Vec3 edge : others)
            if (areApart(glm::cross(own[i], edge))) return false;
    }
    return true;
}

const Mat4& Box::FromWorld() const {
    const Mat4& world = transform.ToWorld();
    if (seenChanges == transform.Changes()) return fromWorld;
    seenChanges = transform.Changes();
    // The limit equals a scale of 1e-6 on all three axes. The last element of a real inverse is 1,
    // so callers recognise a flattened box by a 0 there.
    fromWorld = std::abs(glm::determinant(world)) > 1e-18f ? glm::inverse(world) : Mat4(0);
    return fromWorld;
}

std::optional<BoxHit> Boxes::FirstHit(const Ray& ray, float length, uint32_t layers, OpenBoxes open) const {
    BoxHit hit;
    // With room for one hit, AllHits keeps just the nearest.
    if (AllHits(ray, {&hit, 1}, length, layers, open) == 0) return std::nullopt;
    return hit;
}

size_t Boxes::AllHits(const Ray& ray, std::span<BoxHit> hits, float length, uint32_t layers, OpenBoxes open) const {
    const Vec3 direction = glm::normalize(ray.direction);
    size_t count = 0;
    for (Box* box : boxes) {
        if (!(layers >> box->object.layer & 1) || (box->isOpen && open == OpenBoxes::Passed)) continue;
        const Mat4& fromWorld = box->FromWorld();
        if (fromWorld[3][3] == 0) continue;
        // The direction is not normalised again in the box's space, so the entry remains a
        // distance in world units.
        const auto entry = Entry(Vec3(fromWorld * Vec4(ray.origin, 1)) - box->center,
                                 Vec3(fromWorld * Vec4(direction, 0)), glm::abs(box->size) * .5f);
        if (!entry || *entry > length + nothing) continue;

        // Inserts in order of distance; a full span drops its farthest hit. With room for two and
        // distances 3 and 7, a hit at 5 gets place 1 and replaces the 7.
        size_t place = count;
        while (place > 0 && hits[place - 1].distance > *entry) --place;
        if (place == hits.size()) continue;
        count = std::min(count + 1, hits.size());
        std::move_backward(hits.begin() + place, hits.begin() + count - 1, hits.begin() + count);
        hits[place] = {box, *entry, ray.origin + direction * *entry};
    }
    return count;
}

bool Boxes::IsNear(Vec3 point, float distance, uint32_t layers) const {
    return std::ranges::any_of(boxes, [&](const Box* box) {
        const Mat4& fromWorld = box->FromWorld();
        if (!(layers >> box->object.layer & 1) || fromWorld[3][3] == 0) return false;
        const Vec3 half = glm::abs(box->size) * .5f, seen = Vec3(fromWorld * Vec4(point, 1)) - box->center;
        // Measured back in world space, because the box's own units may be scaled. A point in the
        // box has distance 0.
        const Vec3 nearest = box->transform.ToWorld(box->center + glm::clamp(seen, -half, half));
        return glm::distance(nearest, point) <= distance;
    });
}

}  // namespace engine
