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
    /// Reads lines like "name|folder", encrypted with the file key. The first line of a name counts.
    void LoadKeywords(std::string_view bytes);
    /// Returns the name itself if its folder isn't obfuscated.
    std::string GetValue(std::string_view name) const;

private:
    std::map<std::string, std::string, std::less<>> folders;
};

}  // namespace framework
