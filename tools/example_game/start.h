#pragma once

namespace example {

/// Registers everything the game consists of. Called each time the game starts.
void RegisterGame();

}  // namespace example
