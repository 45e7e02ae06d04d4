/*
 * Loads the saved record when constructed, updates it for this start, and writes the whole file
 * again after each change, so that nothing has to be saved at exit.
 */
#include "sdk/host/installation.h"

#include "engine/core/clock.h"
#include "engine/core/json.h"
#include "framework/time/date_time.h"
#include "sdk/services/record_file.h"

#include <algorithm>

namespace sdk {

namespace {
std::string InstallationPath() { return Files::DataFolder() + "/installation.json"; }
}  // namespace

Installation::Installation(std::string version) {
    ReadRecordFile(InstallationPath(), record);
    const int64_t now = Clock::WallTime();
    if (record.firstLaunch == 0) record.firstLaunch = now;
    if (record.firstVersion.empty()) record.firstVersion = version;
    previousLaunch = std::exchange(record.lastLaunch, now);
    isFirstOfVersion = record.lastVersion != version;
    // Only a change of version moves the old one: after starts of 1.0, 1.0 and 1.1,
    // previousVersion is 1.0, and further starts of 1.1 keep it.
    if (isFirstOfVersion) record.previousVersion = std::exchange(record.lastVersion, version);
    ++record.starts;
    Save();
}

int Installation::DaysSinceFirstLaunch() const {
    // A clock that was set back to before the first start would give a negative difference, which
    // counts as 0.
    return std::max(0, DayNumber(LocalNow()) - DayNumber(LocalTime(record.firstLaunch)));
}

void Installation::SetChannelId(int id) {
    if (std::exchange(record.channelId, id) != id) Save();
}

bool Installation::IsRedeemed(const std::string& code) const {
    return std::ranges::find(record.redeemedCodes, code) != record.redeemedCodes.end();
}

bool Installation::Redeem(const std::string& code) {
    if (IsRedeemed(code)) return false;
    record.redeemedCodes.push_back(code);
    Save();
    return true;
}

void Installation::Save() const { FileManager::SaveFile(InstallationPath(), ToJson(record).dump(2) + "\n"); }

}  // namespace sdk
