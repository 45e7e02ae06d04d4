#pragma once
#include "engine/core/bounds.h"

#include <vector>

namespace engine {

/// Pixels from the lower left.
struct Area {
    int left = 0, bottom = 0, right = 0, top = 0;

    bool operator==(const Area&) const = default;
    bool IsEmpty() const { return left >= right || bottom >= top; }
    int Size() const { return IsEmpty() ? 0 : (right - left) * (top - bottom); }
    bool Meets(const Area& other) const {
        return left < other.right && other.left < right && bottom < other.top && other.bottom < top;
    }
    Area With(const Area& other) const;
    Area CutTo(const Area& other) const;
    Area WithAir(int pixels) const { return {left - pixels, bottom - pixels, right + pixels, top + pixels}; }
    Area Moved(int x, int y) const { return {left + x, bottom + y, right + x, top + y}; }
    /// All that it touches when a whole picture is stretched smoothly to another size.
    Area Stretched(const Area& from, const Area& to) const;
};

/// Whether what a view shows stays as large wherever it stands.
inline bool IsParallel(const Mat4& view) { return view[0].w == 0 && view[1].w == 0 && view[2].w == 0; }

/// Where a box is seen in a whole picture, with a little air.
Area PlaceOf(const Bounds& box, const Mat4& view, const Area& whole);

/// Adds one to others. Those that lie close become one, if that is no more than `extra` pixels larger.
void AddArea(std::vector<Area>& areas, Area area, int extra = 0);

}  // namespace engine
