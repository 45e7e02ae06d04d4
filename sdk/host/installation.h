#pragma once
#include "engine/core/describe.h"
#include "sdk/sdk.h"

#include <cstdint>
#include <string>
#include <vector>

namespace sdk {

/// Saved data about this installation.
struct InstallationRecord {
    int64_t firstLaunch = 0, lastLaunch = 0;  ///< milliseconds since 1970
    std::string firstVersion, lastVersion;
    std::string previousVersion;  ///< the one before the last update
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

    /// Counts calendar days: the result is 1 after the first midnight.
    int DaysSinceFirstLaunch() const;
    /// Time of the previous start, in milliseconds since 1970.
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
