#pragma once
#include "engine/core/bounds.h"

#include <vector>

namespace engine {

/// A rectangle in pixels from the lower left.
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
    /// Returns the pixels that this area affects when the whole image is scaled smoothly from one size to another.
    Area Stretched(const Area& from, const Area& to) const;
};

/// Whether a view has no perspective, so that things keep their size at every distance.
inline bool IsParallel(const Mat4& view) { return view[0].w == 0 && view[1].w == 0 && view[2].w == 0; }

/// Returns the part of the whole image in which a box is visible, with a small margin.
Area PlaceOf(const Bounds& box, const Mat4& view, const Area& whole);

/// Adds an area to a list. Areas are merged if the result has at most `extra` pixels more than both together.
void AddArea(std::vector<Area>& areas, Area area, int extra = 0);

}  // namespace engine
