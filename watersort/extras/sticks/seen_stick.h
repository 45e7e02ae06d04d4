#pragma once
#include "engine/scene/object.h"
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// What is seen of the stick over a bead that it goes through, in shares of the bead's height: so much from its top and
/// from its bottom, both moved inwards.
struct SeenStick {
    float above = 0, below = 0, inwards = 0;

    /// Of several kinds one by chance, each with its hidden percentage: 0 all of it is seen, 1 none in the middle, 2
    /// none at the ends, 3 none at the bottom.
    static SeenStick Choose(const std::vector<int>& kinds, const std::vector<int>& hidden);
    void ShowOver(const Object& bead, float height) const;
};

}  // namespace watersort
