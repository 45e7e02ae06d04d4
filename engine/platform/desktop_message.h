#pragma once
#include <string>

namespace engine {

/// A message box for what the game itself can't show. The text is also logged. Without a display there is no box.
class DesktopMessage {
public:
    /// Returns when the player has closed the box.
    static void Show(const std::string& text);
    /// Returns whether the player wants to try again; false without a display.
    static bool AsksToRetry(const std::string& text);
};

}  // namespace engine
