#pragma once
#include <cstdint>
#include <vector>

namespace engine {

/// An image in memory, top row first. Its alpha is premultiplied, as in everything that is drawn.
struct Pixels {
    int width = 0, height = 0;
    int channels = 4;  ///< 4: RGBA, 1: coverage only
    std::vector<uint8_t> data;
};

}  // namespace engine
