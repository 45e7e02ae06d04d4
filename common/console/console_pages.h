#pragma once

namespace common {

/// Puts the pages for developers behind those of the engine: the log, the player's counters, facts of this run. Before
/// the first game begins.
void AddConsolePages();

}  // namespace common
