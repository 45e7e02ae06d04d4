#pragma once
#include "engine/application/renderer.h"

#include <algorithm>
#include <array>
#include <cstdint>
#include <cstdlib>

/// The largest difference that two images of the same things may have. Where the processor draws, rounding depends on
/// what is drawn together.
constexpr int roundingErrors = 4;

/// Returns the largest difference between two images.
inline int FurthestApart(const engine::Pixels& a, const engine::Pixels& b) {
    if (a.data.size() != b.data.size()) return 255;
    int furthest = 0;
    for (size_t i = 0; i < a.data.size(); ++i) furthest = std::max(furthest, std::abs(a.data[i] - b.data[i]));
    return furthest;
}

/// Returns the colour at that point of the screen: red, green, blue and alpha.
inline std::array<uint8_t, 4> SeenAt(engine::Vec2 screen) {
    const engine::Pixels picture = engine::Renderer::Instance().Screenshot();
    const int row = picture.height - 1 - int(screen.y);
    std::array<uint8_t, 4> seen;
    std::copy_n(&picture.data[size_t(4 * (row * picture.width + int(screen.x)))], 4, seen.begin());
    return seen;
}
