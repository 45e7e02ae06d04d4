#pragma once
#include <string>

namespace engine {

/// What a player has to know when the game itself can't show it. It is also printed; without a display nobody is asked.
class DesktopMessage {
public:
    /// Waits until he has read it.
    static void Show(const std::string& text);
    /// Whether he wants it to be tried again.
    static bool AsksToRetry(const std::string& text);
};

}  // namespace engine
