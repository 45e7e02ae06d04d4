#pragma once
#include "engine/content/pack.h"
#include "tools/packer/source.h"

#include <string>
#include <vector>

namespace packer {

/// A drawing with what its root element says, or a finished picture.
struct Picture {
    const Source* source;
    std::string name;
    int width, height;  ///< in texels
    std::vector<float> slices;
    int detail = 1;  ///< texels for a unit: more for what is also shown larger than it is
};

/// Looks at it without rendering it.
Picture ReadPicture(const Source& source);

/// Pictures that are seen together.
struct Group {
    std::string name;
    std::vector<const Picture*> pictures;

    int64_t Recipe(int64_t before) const;
};

/// A folder is a group; very large pictures stand alone.
std::vector<Group> DivideByUse(const std::vector<Picture>& pictures);

/// Places a group on as few textures as hold it.
std::vector<engine::PackedPage> Arrange(const Group& group);

/// Renders a picture into its place on the page. Others may be drawn there at the same time.
void Draw(const Picture& picture, const engine::PackedPicture& place, engine::Pixels& page);

/// At half its width and height, each texel the mean of four. Empty for pages so small that this gains little.
engine::Pixels Halve(const engine::Pixels& page);

}  // namespace packer
