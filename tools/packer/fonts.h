#pragma once
#include "tools/packer/source.h"

#include <string>
#include <vector>

namespace packer {

/// Returns the paths of the installed fonts that the families use, in their order.
std::vector<std::string> FindFonts(const Source& families);

}  // namespace packer
