#pragma once
#include "engine/core/math.h"

namespace engine {

struct Shape;

/// How large screens, which are designed for 1080 x 1920, are shown in this many pixels.
float ScaleOfDesign(Vec2 screen);

/// Has the textures of a shape fetch their pixels, as finely as they are seen; what lies off the screen needs none. A
/// picture that the design enlarges may be as soft in a small window as in a large one.
/// `toView` leads from the units of the shape to the view of a camera, `screen` is its size in pixels. Tells whether
/// one of them is shown smaller than it lies there then.
bool FetchWhatIsSeen(const Shape& shape, const Mat4& toView, Vec2 screen);

}  // namespace engine
