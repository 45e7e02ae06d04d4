#pragma once
#include "engine/motion/tween.h"

namespace engine {

/// Fades the alpha group of the object, with everything below, or else its graphic.
Tween FadeTo(Object& object, float alpha, float seconds);
Tween ColorTo(Object& object, Color color, float seconds);
Tween FillTo(Object& object, float fill, float seconds);

}  // namespace engine
