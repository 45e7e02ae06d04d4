#pragma once

namespace example {

/// Lists what the game consists of, each time it begins.
void RegisterGame();

}  // namespace example
