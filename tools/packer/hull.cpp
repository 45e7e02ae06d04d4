/*
 * Grows a convex hull from a flat triangle. Begin supplies both sides of that triangle, then Hull
 * looks again and again for the point that lies farthest in front of a face, and Reach extends the
 * hull to it. Faces are indices into the caller's points, and their order of corners makes them
 * look outwards; Outside takes its sign from that.
 */
#include "tools/packer/hull.h"

#include <algorithm>
#include <set>

namespace packer {

using engine::ModelTriangle;
using engine::Vec3;

namespace {
using Points = std::span<const Vec3>;

/// Returns how far a point lies in front of the face.
float Outside(Points points, const ModelTriangle& face, Vec3 point) {
    const Vec3 corner = points[face[0]];
    const Vec3 across = glm::cross(points[face[1]] - corner, points[face[2]] - corner);
    // The minimum keeps a face without area from dividing by zero; it then gives 0.
    return glm::dot(across, point - corner) / std::max(glm::length(across), 1e-9f);
}

/// Returns both sides of a triangle that is as large as can be found quickly.
std::vector<ModelTriangle> Begin(Points points) {
    const auto farthest = [&](const auto& distance) {
        return size_t(std::ranges::max_element(points, {}, distance) - points.begin());
    };
    // a is far from the first point, b is far from a, and c is far from the line through both,
    // since the cross product grows with that distance.
    const size_t a = farthest([&](Vec3 point) { return glm::distance(point, points[0]); });
    const size_t b = farthest([&](Vec3 point) { return glm::distance(point, points[a]); });
    const size_t c =
        farthest([&](Vec3 point) { return glm::length(glm::cross(point - points[a], points[b] - points[a])); });
    // Swapping two corners turns the triangle round, so a point on either side is in front of one
    // of them.
    return {{a, b, c}, {a, c, b}};
}

/// Replaces the faces that are visible from the point with faces that end in it.
void Reach(Points points, std::vector<ModelTriangle>& faces, size_t point) {
    std::set<std::pair<size_t, size_t>> border;
    std::erase_if(faces, [&](const ModelTriangle& face) {
        if (Outside(points, face, points[point]) <= 0) return false;
        for (const size_t i : {0, 1, 2}) {
            const size_t from = face[i], to = face[(i + 1) % 3];
            // Neighbouring faces run along their common edge in opposite directions. If both are
            // visible, 1 to 2 meets 2 to 1 and they cancel; what remains is the rim of the hole.
            if (!border.erase({to, from})) border.insert({from, to});
        }
        return true;
    });
    // Keeping the direction of the rim makes the new faces look outwards as well.
    for (const auto& [from, to] : border) faces.push_back({from, to, point});
}
}  // namespace

std::vector<ModelTriangle> Hull(Points points, float mostOutside) {
    if (points.size() < 4) return {};
    constexpr int mostCorners = 60;
    std::vector<ModelTriangle> faces = Begin(points);
    // Each round adds one corner to the first three, so 57 rounds lead to the limit of 60.
    for (int corners = 3; corners < mostCorners; ++corners) {
        // Starting at the tolerance means that nearer points never become `next`, which then still
        // equals points.size() and ends the loop.
        float most = mostOutside;
        size_t next = points.size();
        for (const ModelTriangle& face : faces)
            for (size_t i = 0; i < points.size(); ++i)
                if (const float outside = Outside(points, face, points[i]); outside > most) {
                    most = outside;
                    next = i;
                }
        if (next == points.size()) break;
        Reach(points, faces, next);
    }
    // Two faces mean that the flat triangle never grew, so there is no body.
    return faces.size() > 2 ? faces : std::vector<ModelTriangle>();
}

}  // namespace packer
