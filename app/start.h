#pragma once
#include <string_view>

namespace app {

/// Starts the platform and opens a game, the main game if none is named, at its usual start or directly at a level.
/// Returns false if there is no such game.
bool StartGame(std::string_view room = "", int level = 0);

}  // namespace app
