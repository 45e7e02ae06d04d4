#pragma once
#include "engine/core/delegate.h"
#include "engine/ui/text.h"
#include "parking/parking.h"

namespace parking {

/// Counts up the gold that a text shows. Buttons are blocked meanwhile, but a tap completes the count at once.
void CountGold(Tracked& owner, const Ref<Text>& text, int from, int to, Delegate<void()> onCounted);

}  // namespace parking
