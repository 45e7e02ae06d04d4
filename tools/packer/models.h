#pragma once
#include "tools/packer/source.h"

#include <string>

namespace packer {

/// A model from its .glb file, in the form that engine/models/model.h reads.
std::string PackModel(const Source& source);

}  // namespace packer
