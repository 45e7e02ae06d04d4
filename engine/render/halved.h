#pragma once
#include "engine/render/pixels.h"

namespace engine {

/// The same picture with half as many texels along each side, of which each is the mean of those that it covers.
Pixels Halved(const Pixels& whole);

}  // namespace engine
