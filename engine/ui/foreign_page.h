#pragma once
#include "engine/ui/input_block.h"

namespace engine {

/// As long as one lives a page that isn't the game's covers all of it, an ad say. No InputBlock keeps fingers from
/// that: whoever has one may wait for the game's time, which goes on only when the page is closed.
using ForeignPage = Hold<struct Foreign_>;

/// No finger and no key reaches anything.
inline bool IsInputBlocked() { return InputBlock::IsOn() && !ForeignPage::IsOn(); }

}  // namespace engine
