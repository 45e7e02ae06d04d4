/*
 * Turns a share of time into a share of progress, with one formula per curve. Many Out curves are
 * the In curve turned around, as 1 - f(1 - share). Eased settles the ends itself, and in between
 * the Back and Elastic curves may leave the range from 0 to 1.
 */
#include "engine/motion/ease.h"

#include <cmath>
#include <numbers>

namespace engine {

namespace {
constexpr float pi = std::numbers::pi_v<float>;

float Power(float share, int exponent) {
    float result = share;
    while (--exponent > 0) result *= share;
    return result;
}
float OutPower(float share, int exponent) { return 1 - Power(1 - share, exponent); }
// Two half-size curves that meet at .5: with exponent 2, a share of .25 gives .125 and .75 gives
// .875.
float InOutPower(float share, int exponent) {
    return share < .5f ? Power(2 * share, exponent) / 2 : 1 - Power(2 - 2 * share, exponent) / 2;
}

// Dips below zero before it rises: a share of .5 gives about -.088.
float InBack(float share) {
    constexpr float overshoot = 1.70158f;
    return share * share * ((overshoot + 1) * share - overshoot);
}

float OutBounce(float share) {
    // The steepness is the square of the width, so the first arc reaches exactly 1 at 1 / width.
    // Each hop is the same parabola, raised by a floor that makes it touch 1 where it meets its
    // neighbours.
    constexpr float steepness = 7.5625f, width = 2.75f;
    if (share < 1 / width) return steepness * share * share;
    const auto hop = [&](float middle, float floor) {
        const float offset = share - middle / width;
        return steepness * offset * offset + floor;
    };
    if (share < 2 / width) return hop(1.5f, .75f);
    if (share < 2.5f / width) return hop(2.25f, .9375f);
    return hop(2.625f, .984375f);
}
}  // namespace

float Eased(Ease ease, float share) {
    // Some formulas miss their ends, as InExpo would give about .001 at 0, and the roots of the
    // Circ curves have no real result outside the range.
    if (share <= 0) return 0;
    if (share >= 1) return 1;
    switch (ease) {
        case Ease::Linear: return share;
        case Ease::InQuad: return Power(share, 2);
        case Ease::OutQuad: return OutPower(share, 2);
        case Ease::InOutQuad: return InOutPower(share, 2);
        case Ease::InCubic: return Power(share, 3);
        case Ease::OutCubic: return OutPower(share, 3);
        case Ease::InOutCubic: return InOutPower(share, 3);
        case Ease::InQuart: return Power(share, 4);
        case Ease::OutQuart: return OutPower(share, 4);
        case Ease::InOutQuart: return InOutPower(share, 4);
        case Ease::OutQuint: return OutPower(share, 5);
        case Ease::InSine: return 1 - std::cos(share * pi / 2);
        case Ease::OutSine: return std::sin(share * pi / 2);
        case Ease::InOutSine: return (1 - std::cos(share * pi)) / 2;
        case Ease::InExpo: return std::exp2(10 * share - 10);
        case Ease::OutExpo: return 1 - std::exp2(-10 * share);
        case Ease::InCirc: return 1 - std::sqrt(1 - share * share);
        case Ease::OutCirc: return std::sqrt(1 - (1 - share) * (1 - share));
        case Ease::InBack: return InBack(share);
        case Ease::OutBack: return 1 - InBack(1 - share);
        case Ease::OutBounce: return OutBounce(share);
        // Swings past the goal and settles: a share of .15 gives about 1.35.
        case Ease::OutElastic: return std::exp2(-10 * share) * std::sin((share - .075f) * 2 * pi / .3f) + 1;
    }
    return share;
}

}  // namespace engine
