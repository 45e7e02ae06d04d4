#pragma once
#include "engine/render/pixels.h"

namespace engine {

// For the texture that is bound. Where the processor draws, colours lie there as in a window, blue first: all others
// take it several times as long to copy and to mix.

/// Room for a picture, with nothing in it yet.
void MakeTexels(int level, int width, int height, int channels = 4);
/// Writes a picture into that room, from this place on.
void SendTexels(int level, int x, int y, const Pixels& pixels);

}  // namespace engine
