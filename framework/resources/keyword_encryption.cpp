/*
 * Decrypts a table that maps names to folders and answers lookups from it, returning the name
 * itself when it has no entry.
 */
#include "framework/resources/keyword_encryption.h"

#include "engine/core/strings.h"
#include "framework/files/local_file_store.h"
#include "framework/log/c_log.h"

namespace framework {

void KeywordEncryption::LoadKeywords(std::string_view bytes) {
    const std::optional<std::string> text = LocalFileStore::Decrypt(bytes, LocalFileStore::Key::File);
    if (!text) return CLog::Warning("关键字：the table of folder names is damaged");
    // Skips lines without exactly two parts; emplace keeps the first folder of a name, also across
    // calls.
    for (const std::string_view line : Split(*text, '\n'))
        if (const auto parts = Split(line, '|'); parts.size() == 2) folders.emplace(parts[0], Trim(parts[1]));
}

std::string KeywordEncryption::GetValue(std::string_view name) const {
    const auto found = folders.find(name);
    return found == folders.end() ? std::string(name) : found->second;
}

}  // namespace framework
