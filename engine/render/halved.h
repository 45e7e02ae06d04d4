#pragma once
#include "engine/render/pixels.h"

namespace engine {

/// Returns the image with half its width and height. Each texel is the mean of those that it covers.
Pixels Halved(const Pixels& whole);

}  // namespace engine
