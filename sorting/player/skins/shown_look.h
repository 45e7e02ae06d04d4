#pragma once
#include "sorting/player/progress/level_data.h"

namespace sorting {

/// Returns the id of the current skin of a kind of thing: the one being tried on, the one that the player has chosen,
/// or else `plainLook`. Also ends a try-out whose level is over.
int ShownLook(int group, int plainLook);

}  // namespace sorting
