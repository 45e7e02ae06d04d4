#pragma once
#include "engine/core/describe.h"
#include "sdk/sdk.h"

#include <cstdint>
#include <string>
#include <vector>

namespace sdk {

/// Saved data about this installation: its starts, its versions and the redeemed codes.
struct InstallationRecord {
    int64_t firstLaunch = 0, lastLaunch = 0;  ///< milliseconds since 1970
    std::string firstVersion, lastVersion;
    std::string previousVersion;  ///< version before the last update; empty if there was none
    int starts = 0;
    int channelId = 0;
    std::vector<std::string> redeemedCodes;
};
DESCRIBE(InstallationRecord, firstLaunch, lastLaunch, firstVersion, lastVersion, previousVersion, starts, channelId,
         redeemedCodes)

/// Keeps the InstallationRecord in a readable file.
class Installation {
public:
    /// Reads the record and counts this start of the application.
    explicit Installation(std::string version);

    /// Returns the number of calendar days since the first start: 0 on the first day, 1 after the first midnight.
    int DaysSinceFirstLaunch() const;
    /// Returns the time of the previous start in milliseconds since 1970, or 0 if this is the first start.
    int64_t PreviousLaunch() const { return previousLaunch; }
    bool IsFirstStartOfVersion() const { return isFirstOfVersion; }
    const InstallationRecord& Record() const { return record; }

    void SetChannelId(int id);
    bool IsRedeemed(const std::string& code) const;
    /// Marks the code as redeemed. Returns false if it already was.
    bool Redeem(const std::string& code);

private:
    void Save() const;

    InstallationRecord record;
    int64_t previousLaunch = 0;
    bool isFirstOfVersion = false;
};

}  // namespace sdk
