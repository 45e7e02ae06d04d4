#pragma once
#include "sdk/sdk.h"

#include <filesystem>
#include <map>
#include <string>
#include <string_view>

namespace sdk {

/// What a store or a server would decide, in a file that a person can edit while the game runs:
///
///     {"channel": "desktop", "country": "", "onlineParameters": {"pingjia2020": "2.4"}, "domains": {}}
///
/// One that can't be read changes nothing, and is named.
class PlatformFile {
public:
    /// Writes the file with everything that can be set in it when there is none.
    PlatformFile();

    std::string Channel();
    /// Two small letters; empty: that of the desktop.
    std::string Country();
    /// Empty when it isn't set.
    std::string OnlineParameter(std::string_view key);
    std::string Domain(std::string_view key);
    std::string AllOnlineParameters();

private:
    using Texts = std::map<std::string, std::string, std::less<>>;
    struct Content {
        std::string channel = "desktop", country;
        Texts onlineParameters, domains;
    };

    const Content& UpToDate();
    void Read(const std::string& path);

    Content content;
    std::filesystem::file_time_type readTime{};
};

}  // namespace sdk
