#pragma once
#include "parking/parking.h"

namespace parking {

/// Gives the player a skin, saves it and reports it.
void GainSkin(int skin);
/// Gives the player all skins that are unlocked by completing this level or an earlier one. GrantChallengeSkins does so
/// for a number of won challenges.
void GrantLevelSkins(int level);
void GrantChallengeSkins(int won);

}  // namespace parking
