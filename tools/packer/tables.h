#pragma once
#include "engine/core/describe.h"
#include "tools/packer/source.h"

#include <map>
#include <string>
#include <vector>

namespace packer {

/// The texts by language. Where one isn't translated yet the English words stand in; content/check names it.
std::map<std::string, engine::Json> ReadLanguages(const std::vector<const Source*>& sources);

/// The languages as one table with a column each, as the game reads them. Every language has every text.
std::string LanguageTable(const std::vector<const Source*>& languages);

/// The few texts that are needed before any table can be read.
std::string FirstTexts(const std::vector<const Source*>& languages);

/// A row of sound/sounds.json.
struct SoundRow {
    int id = 0;
    std::string game, file, kind;
    double volume = 1;
};
DESCRIBE(SoundRow, id, game, file, kind, volume)

std::vector<SoundRow> ReadSounds(const Source& list);

/// Which number plays which sound: one table for each game.
std::map<std::string, std::string> SoundTables(const std::vector<SoundRow>& sounds);

}  // namespace packer
