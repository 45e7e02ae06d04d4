#pragma once
#include "engine/motion/tween.h"
#include "parking/parking.h"

namespace parking {

enum class TipAnima { None = 1, Scale, ScaleX, ScaleY, Alpha };
enum class ShowUIType { ShowIn = 1, ShowOut };

/// Lets something come or go: it grows and shrinks, to both sides or to one, or it fades.
Tween PlayTipAnima(Object& object, TipAnima kind, ShowUIType way, float seconds);

}  // namespace parking
