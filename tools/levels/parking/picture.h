#pragma once
#include "tools/levels/parking/layout.h"

namespace levels::courtyard {

/// A picture made of cars, as pictures.txt draws it: already painted.
Layout LayOutPicture(const Wish& wish, Dice& dice);

}  // namespace levels::courtyard
