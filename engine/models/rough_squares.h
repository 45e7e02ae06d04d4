#pragma once
#include "engine/render/area.h"

#include <cstdint>
#include <vector>

namespace engine {

/// The squares of an image that were only drawn in quick quality so far. Each is refined once nothing has moved there
/// for a while, so moving things don't alternate between both qualities.
class RoughSquares {
public:
    /// Sets the size of the image, and forgets all squares.
    void Fit(int width, int height);
    bool IsEmpty() const { return count == 0; }
    /// Adds the squares that an area touches. They have to wait for this number of frames, 254 at most.
    void Add(const Area& area, int frames);
    /// Follows the content of the image when it is moved by some pixels.
    void Shift(int x, int y);
    /// Called once per frame. Removes squares that needn't wait any longer, from the top and up to about this number of
    /// pixels, and returns them.
    std::vector<Area> Take(int pixels);

private:
    static constexpr int side = 16;
    uint8_t& At(int column, int row) { return waits[size_t(row * columns + column)]; }
    Area PlaceOf(int column, int row) const;

    Area image;
    int columns = 0, rows = 0, count = 0;
    int left = 0, bottom = 0;    ///< corner of the first square, which may lie partly outside the image
    std::vector<uint8_t> waits;  ///< for each square 0 if it isn't rough, otherwise 1 + the frames to wait
};

}  // namespace engine
