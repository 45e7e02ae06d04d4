#pragma once

namespace app {

/// Starts the platform and opens the game.
void StartGame();

}  // namespace app
