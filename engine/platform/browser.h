#pragma once
#include <string_view>

namespace engine {

/// Opens an http or https page in the player's browser, never through a shell. Returns false if that fails.
bool OpenInBrowser(std::string_view address);

}  // namespace engine
