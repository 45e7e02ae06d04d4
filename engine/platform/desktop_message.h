#pragma once
#include <string>

namespace engine {

/// A message box for what the game itself can't show. The text is also logged. Without a display there is no box.
class DesktopMessage {
public:
    /// Shows an error message and waits until the player has closed it.
    static void Show(const std::string& text);
    /// Shows an error message with the buttons "Quit" and "Try again". Returns true if the player wants to try again,
    /// and false without a display.
    static bool AsksToRetry(const std::string& text);
};

}  // namespace engine
