#pragma once
#include <string_view>

namespace app {

/// Starts the platform and opens a game, the water-sort game if none is named: as players see it first, or straight at
/// a level. False when there is no such game.
bool StartGame(std::string_view room = "", int level = 0);

}  // namespace app
