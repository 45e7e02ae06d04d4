#pragma once
#include "engine/core/math.h"
#include "engine/models/model.h"

#include <span>
#include <vector>

namespace packer {

/// Returns a simplified convex hull with at most 60 corners. Points that lie outside by no more than `mostOutside` are
/// ignored. Empty if all points lie in one plane.
std::vector<engine::ModelTriangle> Hull(std::span<const engine::Vec3> points, float mostOutside);

}  // namespace packer
