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

/// Where triangles take their colour from. Body triangles are invisible: they form a simple hull around the model,
/// which casts the shadow of moving vehicles.
enum class ModelSurface { Palette, Glass, Picture, Body };
constexpr NameTable<ModelSurface, 4> NamesOf(ModelSurface) {
    return {{{ModelSurface::Palette, "palette"},
             {ModelSurface::Glass, "glass"},
             {ModelSurface::Picture, "picture"},
             {ModelSurface::Body, "body"}}};
}

struct ModelCorner {
    Vec3 place;
    int8_t normal[3];  ///< components from -127 to 127
    int8_t open;       ///< ambient light: 0 in a closed corner, 127 in the open; -127: glows by itself
    uint16_t uv[2];    ///< texture coordinates, 0 to 65535 from the upper left
};

/// Indices of three corners, clockwise as seen from the visible side.
using ModelTriangle = std::array<size_t, 3>;

/// Triangles with the same surface. Their indices count from the first corner of the piece.
struct ModelPiece {
    ModelSurface surface = ModelSurface::Palette;
    int firstCorner = 0, cornerCount = 0;
    int firstIndex = 0, indexCount = 0;
};
DESCRIBE(ModelPiece, surface, firstCorner, cornerCount, firstIndex, indexCount)

/// A part of a model. It is placed relative to its parent part, as objects are.
struct ModelPart {
    std::string name;
    int parent = -1;
    std::vector<float> place{0, 0, 0}, angles{0, 0, 0}, scale{1, 1, 1};
    std::vector<ModelPiece> pieces;
    std::vector<float> low, high;  ///< corners of its bounding box, not including child parts

    Bounds Box() const;
};
DESCRIBE(ModelPart, name, parent, place, angles, scale, pieces, low, high)

/// A model as the packer creates it from a .glb file.
struct ModelFile {
    std::vector<ModelPart> parts;
    std::vector<ModelCorner> corners;
    std::vector<uint16_t> indices;

    /// Adds triangles to the last part, divided into compact pieces. Only the pieces near something that moves are
    /// drawn again.
    void Add(ModelSurface surface, const std::vector<ModelCorner>& from, std::span<ModelTriangle> triangles);

    std::string Write() const;
    /// Returns false if the bytes are not a valid model. `parts` may be filled nevertheless.
    bool Read(std::string_view bytes);

private:
    /// Whether each part comes after its parent and has a complete place, rotation and scale.
    bool HaveTheirPlaces() const;
    /// Whether all corner and index numbers in the pieces are in range.
    bool IsWhole() const;
};
using ModelPtr = std::shared_ptr<const ModelFile>;

/// Creates a plain box in the upper left colour of its palette.
ModelPtr MakeBlock(const Bounds& box);
/// Creates a model that has a plain box in place of each of these parts.
ModelPtr MakeBlocks(std::vector<ModelPart> parts);
/// Creates a model from code, with three places per triangle, clockwise as seen from the visible side. `uvs` are
/// texture coordinates from 0 to 1.
ModelPtr MakeMesh(ModelSurface surface, std::span<const Vec3> places, std::span<const Vec2> uvs);
/// The colours of a model, one pixel each.
using PalettePtr = std::shared_ptr<const Pixels>;

}  // namespace engine
