#pragma once
#include "engine/core/session.h"
#include "framework/framework.h"

#include <map>
#include <string>
#include <string_view>

namespace framework {

/// Knows the names of the folders in which the games' content is packed. A build may have obfuscated them.
class KeywordEncryption : public Single<KeywordEncryption> {
public:
    /// Reads the table of folder names, which is encrypted with the file key. Its lines look like "name|folder"; the
    /// first line of a name counts.
    void LoadKeywords(std::string_view bytes);
    /// Returns the name of the folder for a game, which is the game's name unless the build has obfuscated it.
    std::string GetValue(std::string_view name) const;

private:
    std::map<std::string, std::string, std::less<>> folders;
};

}  // namespace framework
