#pragma once
#include "engine/core/math.h"

#include <span>
#include <vector>

namespace engine {

enum class Bend { Straight, Smooth };

/// A line through points. Movement along it has an even speed, however far apart the points are.
class Path {
public:
    Path() = default;
    Path(std::span<const Vec3> points, Bend bend);
    /// Returns a curve from `start` to `end` that is pulled towards the two points between them.
    static Path Bow(Vec3 start, Vec3 startPull, Vec3 endPull, Vec3 end);

    float Length() const { return marks.empty() ? 0 : marks.back().distance; }
    /// Returns the point at this distance from the start. Outside the path, this is its first or last point.
    Vec3 At(float distance) const;
    /// Returns the direction of the path at this distance from the start. Its length is 1, or 0 if the path has none.
    Vec3 DirectionAt(float distance) const;

private:
    struct Mark {
        Vec3 point;
        float distance;  ///< from the start
    };
    void Add(Vec3 point);
    size_t MarkAfter(float distance) const;

    std::vector<Mark> marks;
};

}  // namespace engine
