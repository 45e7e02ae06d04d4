#pragma once
#include "engine/core/describe.h"
#include "engine/core/math.h"
#include "watersort/base/board/tube.h"

#include <string>

namespace watersort {

/// A liquid, with the colours of its bubbles and its glitter.
struct WaterColorConfig {
    Colour id = 0;
    std::string colorName;  ///< "#RRGGBB"
    std::string colorEn;    ///< what it is called
    std::string bubbleParCol;
    std::string shimingParCol;

    Colour UniqueID() const { return id; }
};
DESCRIBE(WaterColorConfig, id, colorName, colorEn, bubbleParCol, shimingParCol)

/// White for an unknown liquid.
Color NameToColor(Colour liquid);
/// Of its bubbles.
Color NameToParColor(Colour liquid);
/// Of its glitter.
Color NameToShinmingColor(Colour liquid);
/// The way back from NameToColor; 0 for a colour that no liquid has.
Colour ColorToName(Color color);

}  // namespace watersort
