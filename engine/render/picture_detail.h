#pragma once
#include "engine/core/math.h"

namespace engine {

struct Shape;

/// Returns the scale at which screens, which are designed for 1080 x 1920, are shown in this many pixels.
float ScaleOfDesign(Vec2 screen);

/// Loads the pixels of a shape's textures in the resolution in which they are seen, and none for quads off the screen.
/// An image that the design enlarges may be as blurry in a small window as in a large one. `toView` transforms the
/// shape's units to the view of a camera, `screen` is the size of that view in pixels. Returns whether a texture is
/// shown so much smaller than its loaded size that it needs its mipmaps.
bool LoadVisibleTextures(const Shape& shape, const Mat4& toView, Vec2 screen);

}  // namespace engine
