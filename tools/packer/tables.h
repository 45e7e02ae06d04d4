#pragma once
#include "engine/core/describe.h"
#include "tools/packer/source.h"

#include <map>
#include <string>
#include <vector>

namespace packer {

/// Returns the texts by language. Missing translations are replaced by the English texts, and content/check reports
/// them.
std::map<std::string, engine::Json> ReadLanguages(const std::vector<const Source*>& sources);

/// Throws a fault if the project's settings don't offer exactly the languages that have texts.
void CheckOffer(const Source& setting, const std::vector<const Source*>& languages);

/// Returns the languages as one table with a column each, as the game reads them. Every language has every text.
std::string LanguageTable(const std::vector<const Source*>& languages);

/// Returns the few texts that are needed before any table can be read.
std::string FirstTexts(const std::vector<const Source*>& languages);

/// A row of sound/sounds.json.
struct SoundRow {
    int id = 0;
    std::string game, file, kind;
    double volume = 1;
};
DESCRIBE(SoundRow, id, game, file, kind, volume)

std::vector<SoundRow> ReadSounds(const Source& list);

/// Returns a table for each game that says which number plays which sound.
std::map<std::string, std::string> SoundTables(const std::vector<SoundRow>& sounds);

}  // namespace packer
