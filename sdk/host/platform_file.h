#pragma once
#include "engine/core/describe.h"
#include "sdk/sdk.h"

#include <filesystem>
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace sdk {

/// A code that players can redeem, and what the game is told of it.
struct RedeemCode {
    std::string code, name;
    std::string startDate, endDate;  ///< like 2027-01-31 or 2027-01-31 18:00; empty: at any time
    std::string extraParam;
    int id = 0, rewardType = 0;
};
DESCRIBE(RedeemCode, code, name, startDate, endDate, extraParam, id, rewardType)

/// What a store or a server would decide, in a file that a person can edit while the game runs:
///
///     {"channel": "desktop", "ads": true, "onlineParameters": {"pingjia2020": "2.4"},
///      "pages": {"feedback": "https://..."}, "redeemCodes": [{"code": "MOON", "id": 7, "name": "Spring"}]}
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
    /// The address of a page on the web: "share", "feedback", "store", "privacyPolicy" or "termsOfService". Empty: what
    /// leads there isn't offered.
    std::string Page(std::string_view name);
    const std::vector<RedeemCode>& RedeemCodes();
    std::string AllOnlineParameters();
    /// Pages and strips keep the place of ads that come unasked. Videos that bring something are always there.
    bool HasAds();

private:
    using Texts = std::map<std::string, std::string, std::less<>>;
    struct Content {
        std::string channel = "desktop", country;
        bool ads = false;
        Texts onlineParameters, domains, pages;
        std::vector<RedeemCode> redeemCodes;
    };

    const Content& UpToDate();
    void Read(const std::string& path);

    Content content;
    std::filesystem::file_time_type readTime{};
};

}  // namespace sdk
