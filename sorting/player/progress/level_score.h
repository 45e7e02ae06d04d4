#pragma once
#include "sorting/base/tables/closet_config.h"

namespace sorting {

/// How far a closet is: things put away, or the coins that they are worth.
struct LevelScore {
    int placed = 0, all = 0;
    float oneStar = 0, twoStars = 0;
    int fullGold = 0;
    bool isReward = false;  ///< the things themselves are worth coins

    bool IsFull() const { return placed >= all; }
    int Stars() const {
        if (isReward || IsFull()) return 3;
        return float(placed) >= twoStars ? 2 : float(placed) >= oneStar ? 1 : 0;
    }
    int Gold() const { return isReward ? placed : all > 0 ? int(float(placed) / float(all) * float(fullGold)) : 0; }
    int Percent() const { return all > 0 ? placed * 100 / all : 0; }
    /// From 0 to 1: how full the next star is, when so many are there.
    float NextStar(int star) const;
};

}  // namespace sorting
