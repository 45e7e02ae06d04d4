#pragma once
#include "engine/core/delegate.h"
#include "engine/ui/text.h"
#include "parking/parking.h"

namespace parking {

/// Counts up to what the player has now. Nobody can press a button until it is there, but a tap ends the count.
void CountGold(Tracked& owner, const Ref<Text>& text, int from, int to, Delegate<void()> onCounted);

}  // namespace parking
