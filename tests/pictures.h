#pragma once
#include "engine/render/pixels.h"

#include <algorithm>
#include <cstdlib>

/// How far apart two pictures are where they differ most. Where the processor draws, rounding depends on what is drawn
/// together, so the same things may look different by this much:
constexpr int roundingErrors = 4;
inline int FurthestApart(const engine::Pixels& a, const engine::Pixels& b) {
    if (a.data.size() != b.data.size()) return 255;
    int furthest = 0;
    for (size_t i = 0; i < a.data.size(); ++i) furthest = std::max(furthest, std::abs(a.data[i] - b.data[i]));
    return furthest;
}
