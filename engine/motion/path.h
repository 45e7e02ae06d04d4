#pragma once
#include "engine/core/math.h"

#include <span>
#include <vector>

namespace engine {

enum class Bend { Straight, Smooth };

/// A line through points that is walked at an even pace, however far apart they lie.
class Path {
public:
    Path() = default;
    Path(std::span<const Vec3> points, Bend bend);
    /// One bow that starts and ends at the outer points and is pulled towards the inner two.
    static Path Bow(Vec3 start, Vec3 startPull, Vec3 endPull, Vec3 end);

    float Length() const { return marks.empty() ? 0 : marks.back().distance; }
    /// Before the start and beyond the end it is the first and the last point.
    Vec3 At(float distance) const;
    /// Of length 1; 0 on a path without length.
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
