#pragma once
#include "engine/content/pack.h"
#include "tools/packer/source.h"

#include <string>
#include <vector>

namespace packer {

/// An image to pack: a drawing with the attributes of its root element, or a finished PNG.
struct Picture {
    const Source* source;
    std::string name;
    int width, height;  ///< in texels
    std::vector<float> slices;
    int detail = 1;  ///< texels per unit; more for images that are also shown enlarged
};

/// Reads the size and attributes of an image without rendering it.
Picture ReadPicture(const Source& source);

/// Images that are shown together.
struct Group {
    std::string name;
    std::vector<const Picture*> pictures;

    int64_t Hash(int64_t before) const;
};

/// Makes each folder a group. Very large images get a group of their own.
std::vector<Group> DivideByUse(const std::vector<Picture>& pictures);

/// Places the images of a group on as few textures as possible.
std::vector<engine::PackedPage> Arrange(const Group& group);

/// Renders an image into its place on the page. Other threads may draw on the same page.
void Draw(const Picture& picture, const engine::PackedPicture& place, engine::Pixels& page);

/// Returns the page at half its width and height, each texel the average of four. Empty for pages so small that this
/// saves little.
engine::Pixels Halve(const engine::Pixels& page);

}  // namespace packer
