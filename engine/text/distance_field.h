#pragma once
#include "engine/core/math.h"
#include "engine/render/pixels.h"

#include <cstdint>

struct hb_font_t;

namespace engine {

/// A glyph as distances from its contour (see glyphOutside), with a margin for outlines.
struct DistanceField {
    Pixels pixels;
    Vec2 corner{0};  ///< lower left of the image, in texels from the pen on the base line
};
/// Draws a glyph as distances from its contour. The result has no pixels if the glyph is blank.
DistanceField DrawDistances(hb_font_t* font, uint32_t glyph, float fontUnit);

}  // namespace engine
