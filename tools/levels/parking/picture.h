#pragma once
#include "tools/levels/parking/layout.h"

namespace levels::courtyard {

/// Lays out cars as a picture of pictures.txt, already with their colours.
Layout LayOutPicture(const LevelPlan& plan, Dice& dice);

}  // namespace levels::courtyard
