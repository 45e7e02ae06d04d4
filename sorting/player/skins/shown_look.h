#pragma once
#include "sorting/player/progress/level_data.h"

namespace sorting {

/// The look that a kind of thing wears now: the one that is being tried on, the one that the player has chosen, or the
/// one that the closet gives it. A try-out that is over ends here.
int ShownLook(int group, int plainLook);

}  // namespace sorting
