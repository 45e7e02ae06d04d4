#pragma once
#include "engine/core/enum_names.h"
#include "engine/scene/object.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

/// Tells whether a puzzle piece has a knob on its left or lower side. These knobs move the lower left corner of its
/// image, while knobs on the other sides don't.
enum class OutType { Left, Down, LeftAndDown, Other };
constexpr NameTable<OutType, 4> NamesOf(OutType) {
    return {{{OutType::Left, "Left"},
             {OutType::Down, "Down"},
             {OutType::LeftAndDown, "LeftAndDown"},
             {OutType::Other, "Other"}}};
}

/// The shape of a puzzle piece. Its image is drawn for a grid with cells of 120 pixels.
struct TextureType {
    std::string texture;
    OutType outType = OutType::Other;
    std::string selectTexture;  ///< image of the piece's outline
};
DESCRIBE(TextureType, texture, outType, selectTexture)

/// Holds the shapes of all puzzle pieces. A component of the object that shows the picture.
class BlockTexture : public Component {
public:
    std::vector<TextureType> textures;

    /// Returns the shape of a piece in a puzzle with `gridSize` pieces on each side. Columns are counted from the left
    /// and rows from below, both from 0. Logs an error and returns nullptr if there is none.
    const TextureType* FormOf(int column, int row, int gridSize) const;
};
DESCRIBE(BlockTexture, textures)

}  // namespace watersort
