#pragma once
#include <string_view>

namespace app {

/// Starts the platform and opens the game named `room`, or the main game if it is empty. A `level` above 0 is opened
/// directly. Returns false if there is no such game.
bool StartGame(std::string_view room = "", int level = 0);

}  // namespace app
