/*
 * Builds the list of activities that the rest of the code looks up by id. The constructor takes
 * the rows from the online parameter or, if that is empty or faulty, from the game's table, and
 * hands them to SetActivities. There the rows are checked once more, completed with conditions for
 * their end and indexed.
 */
#include "common/activities/activity_config.h"

#include "common/tables/merge_config_text.h"
#include "framework/log/c_log.h"
#include "sdk/services/app_info_manager.h"

namespace common {

namespace {
// Types and parameters are matched by index, so each pair of lists needs the same length. Two
// launch types with one parameter fail, while two empty lists pass.
bool IsSound(const PubActivityConfig& row) {
    return row.noticeType.size() == row.noticeParams.size() && row.launchType.size() == row.launchParams.size() &&
           row.overType.size() == row.overParams.size() && row.closeType.size() == row.closeParams.size();
}

/// Returns nullopt and logs an error if anything in the text is invalid.
std::optional<ConfigTable<PubActivityConfig>> ReadOnline(const std::string& text) {
    ConfigTable<PubActivityConfig> rows;
    // One faulty row rejects the whole online text, whereas SetActivities drops faulty rows one by
    // one.
    const std::string fault = MergeConfigText(rows, text, IsSound);
    if (fault.empty()) return rows;
    CLog::Error(fmt::format("the online parameter common_ActivityConfig is ignored: {}", fault));
    return std::nullopt;
}
}  // namespace

ActivityConfigMgr::ActivityConfigMgr() {
    const std::string online = AppInfoManager::GetOnlineConfigParams("common_ActivityConfig");
    const auto merged = online.empty() ? std::nullopt : ReadOnline(online);
    const auto& rows = merged ? *merged : TableOf<PubActivityConfig>();
    // Passes a copy, because SetActivities fills in missing conditions and moves the rows away.
    SetActivities(std::vector(rows.begin(), rows.end()));
}

void ActivityConfigMgr::SetActivities(std::vector<PubActivityConfig> rows) {
    // An open activity without conditions for its end runs forever, because this event is never counted.
    constexpr int never = -1;
    // ActivityControl::Add keeps pointers to these rows, so replace them before activities are
    // registered.
    activities = {};
    for (PubActivityConfig& row : rows) {
        if (!IsSound(row)) {
            CLog::Error(
                fmt::format("activity {} is ignored: each of its conditions needs a type and a parameter", row.id));
            continue;
        }
        // Over and close are completed separately, and both lists get one entry so that they still
        // match by index.
        for (auto [types, params] :
             {std::pair(&row.overType, &row.overParams), std::pair(&row.closeType, &row.closeParams)})
            if (row.open == 1 && types->empty()) {
                *types = {never};
                *params = {"999999"};
            }
        // Read before the row is moved away, because the message about a duplicate still needs it.
        const int id = row.id;
        if (!activities.Add(std::move(row))) CLog::Error(fmt::format("表[{}]中有相同键({})", "PubActivityConfig", id));
    }
}

// Parents named A and B give "A_B", in the order of the ids. Without parents the result is empty.
std::string ActivityConfigMgr::GetParentReportStr(const PubActivityConfig& activity) const {
    std::string names;
    for (const int id : activity.parentActivityID)
        if (const PubActivityConfig* parent = GetActivityConfig(id))
            names += parent->activityName.Value() + (id == activity.parentActivityID.back() ? "" : "_");
        else
            CLog::Error("活动配置表中不包含", id);
    return names;
}

}  // namespace common
