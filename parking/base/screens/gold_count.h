#pragma once
#include "engine/core/delegate.h"
#include "engine/ui/text.h"
#include "parking/parking.h"

namespace parking {

/// Counts up to what the player has now. Nobody can tap until it is there.
void CountGold(Tracked& owner, const Ref<Text>& text, int from, int to, Delegate<void()> onCounted = {});

}  // namespace parking
