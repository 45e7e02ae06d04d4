#pragma once

namespace engine {

class Object;
struct Shape;

/// Up to here the half of a texture shows a picture as well as the whole: pixels for one texel of the whole, along each
/// side. A little more than half is for what swells for a moment.
constexpr float largestScaleOfHalves = .6f;

/// Makes those textures whole that a widget shows larger than that.
void ShowInDetail(const Object& object, const Shape& shape);

}  // namespace engine
