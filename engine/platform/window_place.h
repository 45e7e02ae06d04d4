#pragma once
#include "engine/core/describe.h"

#include <optional>

namespace engine {

/// Position of a window's title bar, and the window's size without it, in the units of the desktop.
struct WindowPlace {
    static constexpr int leastSide = 160;  ///< smaller windows can't be read or tapped

    int x = 0, y = 0, width = 540, height = 960;
    bool isMaximised = false;

    /// The part of a screen that the desktop's panels leave free.
    struct Room {
        int x = 0, y = 0, width = 0, height = 0;
    };
    /// Returns the place of an upright window that fills most of the free area, with space for its title bar.
    static WindowPlace In(const Room& room);
    /// Returns this place, moved so that all of it is visible, or a new one if it is too large for that, or too small.
    WindowPlace MovedInto(const Room& room) const;

    /// Returns the saved place if there is one, adjusted to the screens that are connected.
    static WindowPlace AtStart();
    /// Saves this place for the next start.
    void Keep() const;
};
DESCRIBE(WindowPlace, x, y, width, height, isMaximised)

}  // namespace engine
