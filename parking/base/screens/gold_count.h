#pragma once
#include "engine/core/delegate.h"
#include "engine/ui/text.h"
#include "parking/parking.h"

namespace parking {

/// Counts from `from` to `to` in a text within a second, then calls `onCounted`. Buttons are blocked meanwhile, but a
/// tap completes the count at once.
void CountGold(Tracked& owner, const Ref<Text>& text, int from, int to, Delegate<void()> onCounted);

}  // namespace parking
