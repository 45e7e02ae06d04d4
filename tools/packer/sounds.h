#pragma once
#include "tools/packer/source.h"

#include <string>

namespace packer {

/// Lets the synthesiser of the content folder make what its recipes ask for; what hasn't changed stays as it is.
void MakeSounds(const std::string& contentFolder, const std::string& into);

/// A sound as it is packed: music as Ogg Vorbis, all else as it was made.
std::string ReadSound(const std::string& file, bool isMusic);

}  // namespace packer
