#pragma once
#include "engine/core/enum_names.h"
#include "engine/scene/object.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

/// To which sides a piece has a knob. All others are to its right and above, on its neighbours.
enum class OutType { Left, Down, LeftAndDown, Other };
constexpr NameTable<OutType, 4> NamesOf(OutType) {
    return {{{OutType::Left, "Left"},
             {OutType::Down, "Down"},
             {OutType::LeftAndDown, "LeftAndDown"},
             {OutType::Other, "Other"}}};
}

/// The form of a piece, drawn with 120 pixels for its place in the grid.
struct TextureType {
    std::string texture;
    OutType outType = OutType::Other;
    std::string selectTexture;  ///< its outline
};
DESCRIBE(TextureType, texture, outType, selectTexture)

/// All forms of which the pieces of a picture are cut. Lies on the place of the picture.
class BlockTexture : public Component {
public:
    std::vector<TextureType> textures;

    /// The piece in that column from the left and row from below, of a picture with so many on each side. None, with a
    /// line, when there is no such cut.
    const TextureType* FormOf(int column, int row, int gridSize) const;
};
DESCRIBE(BlockTexture, textures)

}  // namespace watersort
