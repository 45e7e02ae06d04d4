#pragma once
#include "engine/core/describe.h"
#include "engine/core/math.h"
#include "watersort/base/board/tube.h"

#include <string>

namespace watersort {

/// A liquid, with the colours of its bubbles and its glitter.
struct WaterColorConfig {
    Colour id = 0;
    std::string colorName;  ///< colour of the liquid, "#RRGGBB"
    std::string colorEn;    ///< name of the liquid
    std::string bubbleParCol;
    std::string shimingParCol;

    Colour UniqueID() const { return id; }
};
DESCRIBE(WaterColorConfig, id, colorName, colorEn, bubbleParCol, shimingParCol)

/// Returns the colour of a liquid, or white if it is unknown.
Color NameToColor(Colour liquid);
/// Returns the colour of the liquid's bubbles.
Color NameToParColor(Colour liquid);
/// Returns the colour of the liquid's glitter.
Color NameToShinmingColor(Colour liquid);
/// Returns the liquid with this colour, or 0 if there is none.
Colour ColorToName(Color color);

}  // namespace watersort
