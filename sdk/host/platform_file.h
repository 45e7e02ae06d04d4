#pragma once
#include "engine/core/describe.h"
#include "sdk/sdk.h"

#include <filesystem>
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace sdk {

/// A code that players can redeem, and the data that the game gets with it.
struct RedeemCode {
    std::string code, name;
    std::string startDate, endDate;  ///< like 2027-01-31 or 2027-01-31 18:00; empty: no limit
    std::string extraParam;
    int id = 0, rewardType = 0;
};
DESCRIBE(RedeemCode, code, name, startDate, endDate, extraParam, id, rewardType)

/// Settings that a store or a server would provide, in a file that can be edited while the game runs:
///
///     {"channel": "desktop", "ads": true, "onlineParameters": {"pingjia2020": "2.4"},
///      "pages": {"feedback": "https://..."}, "redeemCodes": [{"code": "MOON", "id": 7, "name": "Spring"}]}
///
/// If the file can't be read, an error is logged and the previous settings stay.
class PlatformFile {
public:
    /// Creates the file, with every available setting, if it doesn't exist.
    PlatformFile();

    std::string Channel();
    /// Returns the country set in the file as two lowercase letters, or an empty string if the desktop's own country
    /// applies.
    std::string Country();
    /// Returns an empty string if the parameter isn't set.
    std::string OnlineParameter(std::string_view key);
    std::string Domain(std::string_view key);
    /// Address of a web page: "share", "feedback", "store", "privacyPolicy" or "termsOfService". If it is empty, the
    /// games don't offer that page.
    std::string Page(std::string_view name);
    const std::vector<RedeemCode>& RedeemCodes();
    std::string AllOnlineParameters();
    /// Whether to show placeholders for banners and interstitials. Rewarded videos are always available.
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
