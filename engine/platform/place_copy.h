#pragma once
#include "engine/render/area.h"

#include <span>

namespace engine {

/// Shows single places of what was drawn in the window. Without a graphics card that saves most of the time that a
/// whole picture takes on its way there; a card exchanges whole pictures at once.
class PlaceCopy {
public:
    /// For the present graphics context.
    PlaceCopy();

    bool IsPossible() const { return copy != nullptr; }
    void Show(std::span<const Area> places) const;

private:
    void* display = nullptr;
    unsigned long window = 0;
    void (*copy)(void* display, unsigned long window, int x, int y, int width, int height) = nullptr;
};

}  // namespace engine
