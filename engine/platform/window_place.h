#pragma once
#include "engine/core/describe.h"

#include <optional>

namespace engine {

/// Where a window stands, in the units of the desktop. Its corner is that of the title bar, its size is without it.
struct WindowPlace {
    static constexpr int leastSide = 160;  ///< below it nothing can be read or tapped

    int x = 0, y = 0, width = 540, height = 960;
    bool isMaximised = false;

    /// What a screen has free beside its panels.
    struct Room {
        int x = 0, y = 0, width = 0, height = 0;
    };
    /// Upright and as large as it fits with its title bar, whatever the desktop counts in.
    static WindowPlace In(const Room& room);
    /// The same place, moved so that all of it can be seen, or a new one when it is too large for that, or too small.
    WindowPlace MovedInto(const Room& room) const;

    /// That of the last time, if there is one, on the screens of today.
    static WindowPlace AtStart();
    /// For the next start.
    void Keep() const;
};
DESCRIBE(WindowPlace, x, y, width, height, isMaximised)

}  // namespace engine
