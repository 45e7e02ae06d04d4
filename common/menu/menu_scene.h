#pragma once

namespace common {

/// Lists the garden from which the games are entered, as a game lists what it has.
void RegisterMenu();

}  // namespace common
