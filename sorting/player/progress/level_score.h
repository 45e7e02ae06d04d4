#pragma once
#include "sorting/base/tables/closet_config.h"

namespace sorting {

/// The progress of a closet, counted in things put away or, in a treasure level, in coins.
struct LevelScore {
    int placed = 0, all = 0;
    float oneStar = 0, twoStars = 0;
    int fullGold = 0;
    bool isReward = false;  ///< a treasure level: the things themselves are worth coins

    bool IsFull() const { return placed >= all; }
    int Stars() const {
        if (isReward || IsFull()) return 3;
        return float(placed) >= twoStars ? 2 : float(placed) >= oneStar ? 1 : 0;
    }
    int Gold() const { return isReward ? placed : all > 0 ? int(float(placed) / float(all) * float(fullGold)) : 0; }
    int Percent() const { return all > 0 ? placed * 100 / all : 0; }
    /// Returns how much of a star the player has earned, from 0 to 1. `star` is 1, 2 or 3.
    float StarFill(int star) const;
};

}  // namespace sorting
