/*
 * Works out how full one star is from where the score lies between the previous star's threshold
 * and its own.
 */
#include "sorting/player/progress/level_score.h"

#include <algorithm>

namespace sorting {

float LevelScore::StarFill(int star) const {
    const float ends[] = {0, oneStar, twoStars, float(all)};
    const float from = ends[star - 1], to = ends[star];
    // Equal thresholds leave no span to divide by, so the star is either full or empty.
    if (to <= from) return float(placed) >= to ? 1 : 0;
    return std::clamp((float(placed) - from) / (to - from), 0.f, 1.f);
}

}  // namespace sorting
