/*
 * Keeps a grid of squares over an image and counts down for each rough one until it may be
 * refined. Add starts or restarts the countdown, Shift renumbers the grid when the content moves,
 * and Take advances all countdowns by one frame and hands out what is due. The count of rough
 * squares has to match the entries that aren't 0, because IsEmpty relies on it to skip work.
 */
#include "engine/models/rough_squares.h"

#include <algorithm>
#include <utility>

namespace engine {

void RoughSquares::Fit(int width, int height) {
    image = {0, 0, width, height};
    // One more for the rounding and one because the first square may begin up to 15 pixels
    // outside. A width of 100 gives 8 columns; from -15, 7 would end at 97.
    columns = width / side + 2;
    rows = height / side + 2;
    left = bottom = count = 0;
    waits.assign(size_t(columns * rows), 0);
}

Area RoughSquares::PlaceOf(int column, int row) const {
    return Area{0, 0, side, side}.Moved(left + column * side, bottom + row * side).CutTo(image);
}

void RoughSquares::Add(const Area& area, int frames) {
    for (int row = (area.bottom - bottom) / side; row <= (area.top - 1 - bottom) / side; ++row)
        for (int column = (area.left - left) / side; column <= (area.right - 1 - left) / side; ++column)
            if (std::exchange(At(column, row), uint8_t(1 + frames)) == 0) ++count;
}

// The squares move with the content. They are only numbered anew, so that the first one stays at the corner.
void RoughSquares::Shift(int x, int y) {
    if (IsEmpty()) return;
    const std::vector<uint8_t> old = waits;
    const int oldLeft = left + x, oldBottom = bottom + y;
    Fit(image.right, image.top);
    // Moving by 5 from 0 gives 5 - 16 = -11, so the old column 0 becomes column (5 + 11) / 16 = 1.
    const auto corner = [](int place) { return (place % side - side) % side; };  // from 1 - side to 0
    left = corner(oldLeft);
    bottom = corner(oldBottom);
    const int right = (oldLeft - left) / side, up = (oldBottom - bottom) / side;
    for (int row = std::max(0, up); row < std::min(rows, rows + up); ++row)
        for (int column = std::max(0, right); column < std::min(columns, columns + right); ++column) {
            const uint8_t wait = old[size_t((row - up) * columns + column - right)];
            if (wait == 0 || PlaceOf(column, row).IsEmpty()) continue;
            At(column, row) = wait;
            ++count;
        }
}

std::vector<Area> RoughSquares::Take(int pixels) {
    std::vector<Area> taken;
    if (IsEmpty()) return taken;
    for (int row = rows - 1; row >= 0; --row)
        for (int column = 0; column < columns; ++column) {
            uint8_t& wait = At(column, row);
            if (wait > 1) {
                --wait;
            } else if (wait == 1 && pixels > 0) {
                wait = 0;
                --count;
                // The last square may overdraw the budget. Other squares that are due stay at 1
                // and come in a later frame.
                pixels -= PlaceOf(column, row).Size();
                AddArea(taken, PlaceOf(column, row));
            }
        }
    return taken;
}

}  // namespace engine
