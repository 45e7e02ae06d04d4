/*
 * Allocates mipmap levels and fills them, in a format that depends on the number of channels and
 * on whether there is a graphics card. Without a card, images with four channels are stored blue
 * first, and UploadPixels() swaps red and blue on the way. Both functions take the format from
 * FormatOf(), because allocation and upload must agree.
 */
#include "engine/render/texture_upload.h"

#include "engine/render/graphics_card.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <utility>

namespace engine {

namespace {
constexpr int colors = 4;
constexpr GLenum blueFirst = 0x80E1;  // GL_BGRA_EXT

bool IsBlueFirst(int channels) { return channels == colors && !HasGraphicsCard(); }

GLenum FormatOf(int channels) { return channels != colors ? GL_RED : IsBlueFirst(channels) ? blueFirst : GL_RGBA; }
}  // namespace

void AllocateTexture(int level, int width, int height, int channels) {
    // For blue first, the extension wants the same constant as internal format and as format.
    const GLint kept = channels != colors ? GL_R8 : IsBlueFirst(channels) ? blueFirst : GL_RGBA8;
    glTexImage2D(GL_TEXTURE_2D, level, kept, width, height, 0, FormatOf(channels), GL_UNSIGNED_BYTE, nullptr);
}

void UploadPixels(int level, int x, int y, const Pixels& pixels) {
    // Rows follow each other without gaps. The default alignment of 4 would expect a row of 5
    // bytes to take 8.
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    const auto send = [&](int row, int rows, const uint8_t* data) {
        glTexSubImage2D(GL_TEXTURE_2D, level, x, y + row, pixels.width, rows, FormatOf(pixels.channels),
                        GL_UNSIGNED_BYTE, data);
    };
    if (!IsBlueFirst(pixels.channels)) return send(0, pixels.height, pixels.data.data());
    // Converts a few rows at a time, so that they stay in the CPU's cache.
    const size_t length = size_t(pixels.width) * colors;
    // At a width of 1024, a row has 4096 bytes and 16 rows go at once. Rows longer than 65536
    // bytes go one by one.
    const int most = std::max(int(65536 / length), 1);
    std::vector<uint8_t> rows(length * size_t(std::min(most, pixels.height)));
    for (int row = 0; row < pixels.height; row += most) {
        const int count = std::min(most, pixels.height - row);
        std::copy_n(&pixels.data[size_t(row) * length], length * size_t(count), rows.begin());
        for (size_t i = 0; i < length * size_t(count); i += colors) std::swap(rows[i], rows[i + 2]);
        send(row, count, rows.data());
    }
}

}  // namespace engine
