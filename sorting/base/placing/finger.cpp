#include "sorting/base/placing/finger.h"

#include <cmath>

namespace sorting {

namespace {

constexpr float besideEdge = .8f;  ///< in cells

/// Returns the column of a point, or the nearest one if the point is slightly outside.
std::optional<Cell> ColumnAt(const Compartment& compartment, float x, float z) {
    const Cell& cells = compartment.cells;
    if (x < -besideEdge || z < -besideEdge || x > float(cells.x) + besideEdge || z > float(cells.z) + besideEdge)
        return std::nullopt;
    return Cell{std::clamp(int(std::floor(x)), 0, cells.x - 1), 0, std::clamp(int(std::floor(z)), 0, cells.z - 1)};
}

/// Returns the point where the ray crosses a plane perpendicular to the given axis.
std::optional<Vec3> Meet(const Ray& ray, int axis, float place) {
    if (std::abs(ray.direction[axis]) < 1e-4f) return std::nullopt;
    const float distance = (place - ray.origin[axis]) / ray.direction[axis];
    return distance > 0 ? std::optional(ray.At(distance)) : std::nullopt;
}

/// Returns a column and the topmost thing on it.
std::optional<Touched> OnColumn(const Compartment& compartment, std::optional<Cell> column) {
    if (!column) return std::nullopt;
    Touched touched{*column, -1, *column, true};
    for (int y = 0; y < compartment.cells.y; ++y)
        if (const Stored* thing = compartment.At({column->x, y, column->z})) touched.thing = thing->id;
    return touched;
}

/// Rails are seen from the front and racks from above, so the ray is followed to the plane of their hooks or bars.
std::optional<Touched> TouchHanging(const Compartment& compartment, const Ray& ray) {
    const auto length = float(compartment.hang);
    const bool isRail = compartment.type == GridType::Tops;
    const auto point = isRail ? Meet(ray, 2, .5f) : Meet(ray, 1, length - .5f);
    if (!point || (isRail && (point->y < -besideEdge || point->y > length + besideEdge))) return std::nullopt;
    return OnColumn(compartment, ColumnAt(compartment, point->x, isRail ? .5f : point->z));
}

}  // namespace

std::optional<Touched> Touch(const Compartment& compartment, const Ray& ray) {
    if (Hangs(compartment.type)) return TouchHanging(compartment, ray);
    if (ray.direction.y >= 0) return std::nullopt;  // a high compartment is seen from below while it opens
    const auto floor = Meet(ray, 1, 0);
    const auto onFloor = floor ? ColumnAt(compartment, floor->x, floor->z) : std::nullopt;

    // Finds the first thing along the ray.
    constexpr float step = .1f;
    const auto top = Meet(ray, 1, float(compartment.cells.y));
    const Vec3 way = glm::normalize(ray.direction) * step;
    for (Vec3 point = top.value_or(ray.origin); top && point.y > 0; point += way) {
        const Cell cell{int(std::floor(point.x)), int(std::floor(point.y)), int(std::floor(point.z))};
        if (const Stored* thing = compartment.At(cell))
            return Touched{{cell.x, 0, cell.z}, thing->id, onFloor.value_or(Cell()), onFloor.has_value()};
    }
    return OnColumn(compartment, onFloor);
}

}  // namespace sorting
