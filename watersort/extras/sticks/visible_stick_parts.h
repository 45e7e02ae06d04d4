#pragma once
#include "engine/scene/object.h"
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// The parts of a stick that are visible in front of a bead, as fractions of the bead's height. One part begins at the
/// top of the bead and one at its bottom. `inwards` moves both towards its middle.
struct VisibleStickParts {
    float above = 0, below = 0, inwards = 0;

    /// Chooses one of `kinds` at random, which says what part of the stick the bead hides: 0 nothing, 1 the middle, 2
    /// both ends, 3 the bottom. `hidden` contains the hidden percentage for each entry of `kinds`.
    static VisibleStickParts Choose(const std::vector<int>& kinds, const std::vector<int>& hidden);
    void ShowOver(const Object& bead, float height) const;
};

}  // namespace watersort
