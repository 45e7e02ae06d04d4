#pragma once
#include "engine/motion/tween.h"
#include "parking/parking.h"

namespace parking {

enum class TipAnima { None = 1, Scale, ScaleX, ScaleY, Alpha };
enum class ShowUIType { ShowIn = 1, ShowOut };

/// Shows or hides an object: by scaling it along one axis or both, or by fading it.
Tween PlayTipAnima(Object& object, TipAnima kind, ShowUIType way, float seconds);

}  // namespace parking
