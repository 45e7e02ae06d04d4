#pragma once
#include "tools/packer/source.h"

#include <string>

namespace packer {

/// Runs the synthesiser of the content folder, which makes the sounds that have changed.
void MakeSounds(const std::string& contentFolder, const std::string& into);

/// Returns a sound as it is packed: music as Ogg Vorbis, everything else unchanged.
std::string ReadSound(const std::string& file, bool isMusic);

}  // namespace packer
