#pragma once

namespace common {

/// Adds pages for developers to the engine's debug windows: the log, the player's counters, and facts about this run.
/// Called before the first game begins.
void AddConsolePages();

}  // namespace common
