#pragma once
#include "engine/core/describe.h"
#include "sdk/sdk.h"

#include <cstdint>
#include <string>
#include <vector>

namespace sdk {

/// What is known of this installation since its first start.
struct InstallationRecord {
    int64_t firstLaunch = 0, lastLaunch = 0;  ///< milliseconds since 1970
    std::string firstVersion, lastVersion;
    std::string previousVersion;  ///< before the last update
    int starts = 0;
    int channelId = 0;
    std::vector<std::string> redeemedCodes;
};
DESCRIBE(InstallationRecord, firstLaunch, lastLaunch, firstVersion, lastVersion, previousVersion, starts, channelId,
         redeemedCodes)

/// Keeps that record in a readable file.
class Installation {
public:
    /// The application has started once more.
    explicit Installation(std::string version);

    /// Whole days of the calendar: the first night makes it 1.
    int DaysSinceFirstLaunch() const;
    /// Before this start.
    int64_t PreviousLaunch() const { return previousLaunch; }
    bool IsFirstStartOfVersion() const { return isFirstOfVersion; }
    const InstallationRecord& Record() const { return record; }

    void SetChannelId(int id);
    bool IsRedeemed(const std::string& code) const;
    /// True for the first time.
    bool Redeem(const std::string& code);

private:
    void Save() const;

    InstallationRecord record;
    int64_t previousLaunch = 0;
    bool isFirstOfVersion = false;
};

}  // namespace sdk
