#pragma once
#include "parking/parking.h"

namespace parking {

/// Gives the player a skin, saves it and reports it.
void GainSkin(int skin);
/// These give the skins that are unlocked by completing this level, or by this many won challenges.
void GrantLevelSkins(int level);
void GrantChallengeSkins(int won);

}  // namespace parking
