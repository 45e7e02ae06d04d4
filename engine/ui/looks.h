#pragma once
#include "engine/motion/tween.h"

namespace engine {

/// Changes the opacity of an object: of its AlphaGroup, with everything below, or otherwise of its own graphic alone.
Tween FadeTo(Object& object, float alpha, float seconds);
Tween ColorTo(Object& object, Color color, float seconds);
Tween FillTo(Object& object, float fill, float seconds);

}  // namespace engine
