#pragma once
#include "tools/packer/source.h"

#include <map>
#include <string>
#include <vector>

namespace packer {

/// The languages as one table with a column each, as the game reads them. Every language has every text.
std::string LanguageTable(const std::vector<const Source*>& languages);

/// The few texts that are needed before any table can be read.
std::string FirstTexts(const std::vector<const Source*>& languages);

/// Which number plays which sound: one table for each game.
std::map<std::string, std::string> SoundTables(const Source& list);

}  // namespace packer
