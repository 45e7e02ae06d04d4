#pragma once
#include "engine/core/math.h"

namespace engine {

struct Shape;

/// Has the textures of a shape fetch their pixels, as finely as they are seen; what lies off the screen needs none.
/// `toView` leads from the units of the shape to the view of a camera, `screen` is its size in pixels.
void FetchWhatIsSeen(const Shape& shape, const Mat4& toView, Vec2 screen);

}  // namespace engine
