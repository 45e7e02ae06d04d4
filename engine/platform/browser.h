#pragma once
#include <string_view>

namespace engine {

/// Shows a page in the player's browser. Only http and https addresses; never through a shell.
bool OpenInBrowser(std::string_view address);

}  // namespace engine
