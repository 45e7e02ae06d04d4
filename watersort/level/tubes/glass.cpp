/*
 * Computes where water stands in a leaning glass. The glass is a polygon, and the water is the
 * part of it below a level line, which CutAt measures. Nothing is solved directly: the other
 * methods halve a range until they find the level that gives a wanted area, or the lean at which
 * that area reaches the lip.
 */
#include "watersort/level/tubes/glass.h"

#include <algorithm>
#include <array>
#include <cfloat>
#include <cmath>

namespace watersort {

namespace {
constexpr int bends = 16;
using Outline = std::array<Vec2, bends + 3>;

/// The corners of the glass, anticlockwise from the right lip.
const Outline& OutlineOfGlass() {
    static const Outline outline = [] {
        Outline made;
        made[0] = {Glass::width, Glass::mouth};
        made[1] = {0, Glass::mouth};
        // The arc runs from the left wall through the bottom to the right wall. The right wall
        // itself is the closing edge from the last point to the first.
        for (int i = 0; i <= bends; ++i) {
            const float angle = glm::radians(180 + 180.f * float(i) / bends);
            made[2 + i] = Vec2(Glass::radius) + Glass::radius * Vec2(std::cos(angle), std::sin(angle));
        }
        return made;
    }();
    return outline;
}

struct Cut {
    float area = 0;
    float left = FLT_MAX, right = -FLT_MAX;
};

/// Returns the area below a level, and where the level meets the glass.
Cut CutAt(float height, Vec2 up, Vec2 right) {
    // Keeps the corners at or below the level, inserts the crossings and sums the cross products
    // of successive points. That is twice the area, and positive because the outline runs
    // anticlockwise.
    const Outline& outline = OutlineOfGlass();
    Cut cut;
    Vec2 first(0), last(0);
    bool isBegun = false;
    const auto add = [&](Vec2 point) {
        if (isBegun)
            cut.area += last.x * point.y - last.y * point.x;
        else
            first = point;
        isBegun = true;
        last = point;
    };
    for (size_t i = 0; i < outline.size(); ++i) {
        const Vec2 a = outline[i], b = outline[(i + 1) % outline.size()];
        const float aboveA = glm::dot(a, up) - height, aboveB = glm::dot(b, up) - height;
        if (aboveA <= 0) add(a);
        if ((aboveA <= 0) == (aboveB <= 0)) continue;
        const Vec2 crossing = a + (b - a) * (aboveA / (aboveA - aboveB));
        add(crossing);
        cut.left = std::min(cut.left, glm::dot(crossing, right));
        cut.right = std::max(cut.right, glm::dot(crossing, right));
    }
    if (isBegun) cut.area += last.x * first.y - last.y * first.x;
    cut.area /= 2;
    return cut;
}
}  // namespace

float Glass::Capacity() {
    // The straight part has 124 * 440 = 54560 and the round bottom about 6000.
    static const float capacity = CutAt(full, {0, 1}, {1, 0}).area;
    return capacity;
}

Vec2 Glass::Up(float lean) { return {-std::sin(glm::radians(lean)), std::cos(glm::radians(lean))}; }
Vec2 Glass::Right(float lean) { return {std::cos(glm::radians(lean)), std::sin(glm::radians(lean))}; }

Glass::Surface Glass::SurfaceOf(float area, float lean) {
    const Vec2 up = Up(lean), right = Right(lean);
    float low = FLT_MAX, high = -FLT_MAX;
    for (const Vec2 point : OutlineOfGlass()) {
        low = std::min(low, glm::dot(point, up));
        high = std::max(high, glm::dot(point, up));
    }
    constexpr int halvings = 18;  // to a hundredth of a unit
    for (int i = 0; i < halvings; ++i) {
        // The area grows with the level, so the wanted level stays between low and high.
        const float middle = (low + high) / 2;
        (CutAt(middle, up, right).area < area ? low : high) = middle;
    }
    const Cut cut = CutAt(high, up, right);
    return {high, std::min(cut.left, cut.right), std::max(cut.left, cut.right)};
}

float Glass::LeanToPour(float area) {
    constexpr float steepest = 87;
    float low = 0, high = steepest;
    for (int i = 0; i < 14; ++i) {
        const float lean = (low + high) / 2;
        const Vec2 up = Up(lean);
        // This is what the tube can hold at this lean, and it shrinks as the tube leans further. A
        // full tube pours when tan(lean) = (588 - 502) / 62, at about 54 degrees. Water that
        // doesn't reach the lip even at the steepest lean gives 87.
        const float belowLip = CutAt(glm::dot(Vec2(width, mouth), up), up, Right(lean)).area;
        (belowLip > area ? low : high) = lean;
    }
    return high;
}

}  // namespace watersort
