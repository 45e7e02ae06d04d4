#pragma once
#include "tools/packer/source.h"

#include <string>
#include <vector>

namespace packer {

/// Where the fonts of the families are installed, in their order.
std::vector<std::string> FindFonts(const Source& families);

}  // namespace packer
