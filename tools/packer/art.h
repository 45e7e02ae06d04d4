#pragma once
#include "engine/content/pack.h"
#include "tools/packer/source.h"

#include <string>
#include <vector>

namespace packer {

/// A drawing with what its root element says.
struct Picture {
    const Source* source;
    std::string name;
    int width, height;
    std::vector<float> slices;
};

/// Looks at a drawing without rendering it.
Picture ReadPicture(const Source& source);

/// Divides pictures that are seen together among as few textures as hold them; very large ones get one of their own.
std::vector<engine::PackedPage> Arrange(const std::string& atlas, const std::vector<Picture>& pictures);

/// Renders a picture into its place on the page. Others may be drawn there at the same time.
void Draw(const Picture& picture, const engine::PackedPicture& place, engine::Pixels& page);

}  // namespace packer
