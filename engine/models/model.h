#pragma once
#include "engine/core/bounds.h"
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "engine/core/math.h"
#include "engine/render/pixels.h"

#include <array>
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// Where triangles take their colour from. Those of the body are not seen: it is a plain one around the others, for the
/// shadow of what drives about.
enum class ModelSurface { Palette, Glass, Picture, Body };
constexpr NameTable<ModelSurface, 4> NamesOf(ModelSurface) {
    return {{{ModelSurface::Palette, "palette"},
             {ModelSurface::Glass, "glass"},
             {ModelSurface::Picture, "picture"},
             {ModelSurface::Body, "body"}}};
}

struct ModelCorner {
    Vec3 place;
    int8_t normal[3];  ///< of 127
    int8_t open;       ///< 0: in a closed corner, 127: free; -127: shines by itself
    uint16_t uv[2];    ///< of 65535, from the upper left
};

/// Three corners, clockwise as they are seen.
using ModelTriangle = std::array<size_t, 3>;

/// Triangles of one surface. Their indices count from the first corner of the piece.
struct ModelPiece {
    ModelSurface surface = ModelSurface::Palette;
    int firstCorner = 0, cornerCount = 0;
    int firstIndex = 0, indexCount = 0;
};
DESCRIBE(ModelPiece, surface, firstCorner, cornerCount, firstIndex, indexCount)

/// A part hangs on its parent as objects do.
struct ModelPart {
    std::string name;
    int parent = -1;
    std::vector<float> place{0, 0, 0}, angles{0, 0, 0}, scale{1, 1, 1};
    std::vector<ModelPiece> pieces;
    std::vector<float> low, high;  ///< corners of the box around it, without the parts that hang on it

    Bounds Box() const;
};
DESCRIBE(ModelPart, name, parent, place, angles, scale, pieces, low, high)

/// What the packer makes of a .glb file.
struct ModelFile {
    std::vector<ModelPart> parts;
    std::vector<ModelCorner> corners;
    std::vector<uint16_t> indices;

    /// Adds triangles to the last part, divided into compact pieces: where something moves, only those near it are
    /// drawn again.
    void Add(ModelSurface surface, const std::vector<ModelCorner>& from, std::span<ModelTriangle> triangles);

    std::string Write() const;
    /// False when the bytes are no model. The parts may be known nevertheless.
    bool Read(std::string_view bytes);

private:
    /// Each part hangs on one before it, somewhere.
    bool HaveTheirPlaces() const;
    /// Every number in the pieces names something that is there.
    bool IsWhole() const;
};
using ModelPtr = std::shared_ptr<const ModelFile>;

/// A plain block, in the upper left colour of its palette.
ModelPtr MakeBlock(const Bounds& box);
/// The same in place of each of these parts.
ModelPtr MakeBlocks(std::vector<ModelPart> parts);
/// A mesh made by code, three places for each triangle, clockwise as they are seen. The pictures lie on it by `uvs`,
/// from 0 to 1.
ModelPtr MakeMesh(ModelSurface surface, std::span<const Vec3> places, std::span<const Vec2> uvs);
/// The colours of a model: one cell each.
using PalettePtr = std::shared_ptr<const Pixels>;

}  // namespace engine
