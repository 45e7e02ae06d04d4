#pragma once
#include "engine/core/session.h"
#include "framework/framework.h"

#include <map>
#include <string>
#include <string_view>

namespace framework {

/// Under which folder name a game's content is packed, where the build has disguised it.
class KeywordEncryption : public Single<KeywordEncryption> {
public:
    /// Lines like "name|folder" under the file key. Of two lines for a name the first counts.
    void LoadKeywords(std::string_view bytes);
    /// The name itself when it isn't disguised.
    std::string GetValue(std::string_view name) const;

private:
    std::map<std::string, std::string, std::less<>> folders;
};

}  // namespace framework
