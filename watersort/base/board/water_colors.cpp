/*
 * Looks up the colours of a liquid in the table of WaterColorConfig, and finds the liquid for a
 * colour.
 */
#include "watersort/base/board/water_colors.h"

#include "common/tables/table.h"

namespace watersort {

namespace {
// The member pointer selects the column. A missing row and a text that can't be parsed both give
// the default Color.
Color ColorOf(Colour liquid, std::string WaterColorConfig::* column) {
    const WaterColorConfig* row = TableOf<WaterColorConfig>().Find(liquid);
    return row ? Color::Parse(row->*column).value_or(Color()) : Color();
}
}  // namespace

Color NameToColor(Colour liquid) { return ColorOf(liquid, &WaterColorConfig::colorName); }
Color NameToParColor(Colour liquid) { return ColorOf(liquid, &WaterColorConfig::bubbleParCol); }
Color NameToShinmingColor(Colour liquid) { return ColorOf(liquid, &WaterColorConfig::shimingParCol); }

Colour ColorToName(Color color) {
    // Compares text, so upper and lower case must match. Only the end of colorName has to agree,
    // which allows for a prefix such as "#".
    const WaterColorConfig* row = TableOf<WaterColorConfig>().First(
        [hex = color.ToHex()](const WaterColorConfig& liquid) { return liquid.colorName.ends_with(hex); });
    return row ? row->id : 0;
}

}  // namespace watersort
