#pragma once

namespace common {

/// Registers the scene of the menu from which the games are entered, in the same way as a game registers its own scene.
void RegisterMenu();

}  // namespace common
