#pragma once
#include "engine/ui/input_block.h"

namespace engine {

/// While a ForeignPage exists, a page from outside the game, such as an ad, covers everything. InputBlocks don't apply
/// to it, because code that keeps one may wait for the game's time, which stops until the page is closed.
using ForeignPage = Hold<struct Foreign_>;

/// Whether taps and keys are ignored at the moment.
inline bool IsInputBlocked() { return InputBlock::IsOn() && !ForeignPage::IsOn(); }

}  // namespace engine
