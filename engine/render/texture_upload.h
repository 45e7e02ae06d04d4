#pragma once
#include "engine/render/pixels.h"

namespace engine {

// Both functions work on the bound texture. Where the CPU draws, colours are stored blue first, as in a window: it
// copies and blends any other order several times more slowly.

/// Allocates a mipmap level of the bound texture, with undefined content.
void AllocateTexture(int level, int width, int height, int channels = 4);
/// Writes an image into an allocated mipmap level of the bound texture, at this position in texels.
void UploadPixels(int level, int x, int y, const Pixels& pixels);

}  // namespace engine
