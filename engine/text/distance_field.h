#pragma once
#include "engine/core/math.h"
#include "engine/render/pixels.h"

#include <cstdint>

struct hb_font_t;

namespace engine {

/// A glyph as distances from its outline (see glyphOutside), with the room around it that outlines need.
struct DistanceField {
    Pixels pixels;
    Vec2 corner{0};  ///< the lower left of the picture, in texels from the pen on the base line
};
/// Without pixels when the glyph is blank.
DistanceField DrawDistances(hb_font_t* font, uint32_t glyph, float fontUnit);

}  // namespace engine
