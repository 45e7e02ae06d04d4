#pragma once
#include "engine/core/enum_names.h"
#include "engine/scene/object.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

/// On which sides a piece has knobs that move the lower left corner of its image. Knobs on the right and at the top
/// don't.
enum class OutType { Left, Down, LeftAndDown, Other };
constexpr NameTable<OutType, 4> NamesOf(OutType) {
    return {{{OutType::Left, "Left"},
             {OutType::Down, "Down"},
             {OutType::LeftAndDown, "LeftAndDown"},
             {OutType::Other, "Other"}}};
}

/// The shape of a piece. In its image, a cell of the grid is 120 pixels wide.
struct TextureType {
    std::string texture;
    OutType outType = OutType::Other;
    std::string selectTexture;  ///< its outline
};
DESCRIBE(TextureType, texture, outType, selectTexture)

/// The shapes of all pieces. A component of the object that shows the picture.
class BlockTexture : public Component {
public:
    std::vector<TextureType> textures;

    /// Returns the shape of a piece of a picture with `gridSize` pieces on each side. Columns are counted from the
    /// left, rows from below. Logs an error and returns nullptr if there is none.
    const TextureType* FormOf(int column, int row, int gridSize) const;
};
DESCRIBE(BlockTexture, textures)

}  // namespace watersort
