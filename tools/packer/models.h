#pragma once
#include "tools/packer/source.h"

#include <string>

namespace packer {

/// Converts a .glb file to the format that engine/models/model.h reads.
std::string PackModel(const Source& source);

}  // namespace packer
