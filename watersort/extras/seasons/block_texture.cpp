/*
 * Finds the shape of a puzzle piece from its place in the grid. The tables hold numbers into
 * `textures`, one table for each grid size from 2 to 6.
 */
#include "watersort/extras/seasons/block_texture.h"

#include "engine/core/console.h"

namespace watersort {

namespace {
/// Numbers of the shapes, from 1. Column by column from the left, each from below.
constexpr int cut2[] = {15, 11, 4, 16};
constexpr int cut3[] = {1, 5, 11, 2, 6, 12, 4, 7, 14};
constexpr int cut4[] = {15, 8, 5, 11, 3, 9, 6, 12, 2, 6, 9, 13, 4, 7, 10, 16};
constexpr int cut5[] = {1, 5, 8, 5, 11, 2, 6, 9, 6, 12, 3, 9, 6, 9, 13, 2, 6, 9, 6, 12, 4, 7, 10, 7, 14};
constexpr int cut6[] = {15, 8, 5, 8, 5, 11, 3, 9, 6, 9, 6, 12, 2, 6, 9,  6, 9,  13,
                        3,  9, 6, 9, 6, 12, 2, 6, 9, 6, 9, 13, 4, 7, 10, 7, 10, 16};
constexpr const int* cuts[] = {cut2, cut3, cut4, cut5, cut6};
}  // namespace

const TextureType* BlockTexture::FormOf(int column, int row, int gridSize) const {
    constexpr int smallest = 2, largest = 6;
    const bool isCut = gridSize >= smallest && gridSize <= largest;
    // Column 1, row 2 of a grid of 3 is entry 1 * 3 + 2 = 5 of cut3, shape 12, so textures[11].
    // Column and row must be below gridSize, as only gridSize is checked here.
    const int form = isCut ? cuts[gridSize - smallest][column * gridSize + row] : 0;
    if (form >= 1 && form <= int(textures.size())) return &textures[size_t(form - 1)];
    Console::Error("there is no shape for column {}, row {} of a puzzle with {} rows", column, row, gridSize);
    return nullptr;
}

}  // namespace watersort
