#pragma once

namespace app {

/// Starts the platform and opens the game: at home, or straight at a level.
void StartGame(int level = 0);

}  // namespace app
