#pragma once
#include "parking/parking.h"

namespace parking {

/// The player gets a new skin: it is his, counted and reported.
void GainSkin(int skin);
/// What comes with that level, or with so many won challenges.
void GrantLevelSkins(int level);
void GrantChallengeSkins(int won);

}  // namespace parking
