#pragma once
#include "engine/render/area.h"

#include <span>

namespace engine {

/// Copies single areas of the drawn frame to the window. Without a graphics card this takes much less time than copying
/// the whole frame. Not used with a graphics card, which swaps whole frames at once.
class PartialCopy {
public:
    /// Uses the current graphics context. IsPossible() then says whether its driver can copy single areas.
    PartialCopy();

    bool IsPossible() const { return copy != nullptr; }
    void Show(std::span<const Area> places) const;

private:
    void* display = nullptr;
    unsigned long window = 0;
    void (*copy)(void* display, unsigned long window, int x, int y, int width, int height) = nullptr;
};

}  // namespace engine
