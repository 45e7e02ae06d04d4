#pragma once
#include "engine/core/math.h"
#include "engine/models/model.h"

#include <span>
#include <vector>

namespace packer {

/// A plain body without hollows around these points. Some may stand out, no further than that. Empty when they lie in
/// one plane.
std::vector<engine::ModelTriangle> Hull(std::span<const engine::Vec3> points, float mostOutside);

}  // namespace packer
