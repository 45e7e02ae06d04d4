#pragma once
#include "engine/scene/object.h"
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// The visible parts of the stick in front of a bead, as fractions of the bead's height. One part begins at its top and
/// one at its bottom, and both can be moved inwards.
struct VisibleStickParts {
    float above = 0, below = 0, inwards = 0;

    /// Chooses one of several kinds at random: 0 hides nothing, 1 the middle, 2 both ends, 3 the bottom. `hidden`
    /// contains the hidden percentage for each of them.
    static VisibleStickParts Choose(const std::vector<int>& kinds, const std::vector<int>& hidden);
    void ShowOver(const Object& bead, float height) const;
};

}  // namespace watersort
