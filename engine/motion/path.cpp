/*
 * Turns points into a chain of straight pieces whose marks carry the distance from the start. The
 * constructor and Bow sample their curves through Add, and At and DirectionAt search the marks for
 * a distance. As the search goes by distance, equal steps move equally far along the chain,
 * however the samples are spaced.
 */
#include "engine/motion/path.h"

#include <algorithm>

namespace engine {

namespace {
constexpr int stepsPerBend = 16;

/// Returns a point on the curve from `from` to `to`. The neighbours `before` and `after` determine its slopes.
Vec3 Between(Vec3 before, Vec3 from, Vec3 to, Vec3 after, float t) {
    // Gives exactly `from` at t = 0 and `to` at t = 1, so neighbouring pieces meet.
    return .5f * (2.f * from + (to - before) * t + (2.f * before - 5.f * from + 4.f * to - after) * (t * t) +
                  (3.f * (from - to) + after - before) * (t * t * t));
}
}  // namespace

Path::Path(std::span<const Vec3> points, Bend bend) {
    if (points.empty()) return;
    Add(points[0]);
    for (size_t i = 1; i < points.size(); ++i) {
        // Two points alone would give a straight line here as well, so they need no samples.
        if (bend == Bend::Smooth && points.size() > 2) {
            const Vec3 from = points[i - 1], to = points[i];
            // A missing neighbour is mirrored: for a piece from 0 to 2 it lies at -2 before and at
            // 4 after.
            const Vec3 before = i > 1 ? points[i - 2] : 2.f * from - to;
            const Vec3 after = i + 1 < points.size() ? points[i + 1] : 2.f * to - from;
            for (int step = 1; step < stepsPerBend; ++step)
                Add(Between(before, from, to, after, float(step) / stepsPerBend));
        }
        Add(points[i]);
    }
}

Path Path::Bow(Vec3 start, Vec3 startPull, Vec3 endPull, Vec3 end) {
    Path path;
    path.Add(start);
    for (int step = 1; step < stepsPerBend; ++step) {
        const float t = float(step) / stepsPerBend, rest = 1 - t;
        path.Add(rest * rest * rest * start + 3 * rest * rest * t * startPull + 3 * rest * t * t * endPull +
                 t * t * t * end);
    }
    path.Add(end);
    return path;
}

void Path::Add(Vec3 point) {
    // Distances never decrease, which the search in MarkAfter relies on.
    marks.push_back({point, marks.empty() ? 0 : marks.back().distance + glm::distance(marks.back().point, point)});
}

size_t Path::MarkAfter(float distance) const {
    const auto found = std::ranges::upper_bound(marks, distance, {}, &Mark::distance);
    return size_t(found - marks.begin());
}

Vec3 Path::At(float distance) const {
    if (marks.empty()) return Vec3(0);
    const size_t next = MarkAfter(distance);
    if (next == 0) return marks.front().point;
    if (next == marks.size()) return marks.back().point;
    // The mark found lies strictly beyond the distance, so the divisor below is above 0 even when
    // points coincide.
    const Mark &from = marks[next - 1], &to = marks[next];
    return glm::mix(from.point, to.point, (distance - from.distance) / (to.distance - from.distance));
}

Vec3 Path::DirectionAt(float distance) const {
    // With a length above 0 some piece has an extent, so the loop below, which skips empty pieces
    // at the end, stops before the first mark.
    if (Length() <= 0) return Vec3(0);
    // The end of the path has the direction of its last piece.
    size_t next = std::min(MarkAfter(std::max(distance, 0.f)), marks.size() - 1);
    while (marks[next].distance == marks[next - 1].distance) --next;
    return glm::normalize(marks[next].point - marks[next - 1].point);
}

}  // namespace engine
