#include "common/activities/activity_config.h"

#include "engine/core/json.h"
#include "framework/log/c_log.h"
#include "framework/tables/table_check.h"
#include "sdk/services/app_info_manager.h"

namespace common {

namespace {
bool IsSound(const PubActivityConfig& row) {
    return row.noticeType.size() == row.noticeParams.size() && row.launchType.size() == row.launchParams.size() &&
           row.overType.size() == row.overParams.size() && row.closeType.size() == row.closeParams.size();
}

/// None, with a line, when anything in it is wrong.
std::optional<std::vector<PubActivityConfig>> ReadOnline(const std::string& text) {
    const auto refuse = [](std::string_view reason) {
        CLog::Error(fmt::format("common_ActivityConfig is left aside: {}", reason));
        return std::nullopt;
    };
    std::string reason = "it has no rows";
    const size_t start = text.find('{');
    const auto json = start == std::string::npos ? std::nullopt : ParseJson(text.substr(start), &reason);
    if (!json || !json->contains("Datas") || !json->at("Datas").is_array()) return refuse(reason);
    std::vector<PubActivityConfig> rows;
    for (const Json& each : json->at("Datas")) {
        if (const auto faults = CheckRow<PubActivityConfig>(each); !faults.empty()) return refuse(faults.front());
        FromJson(each, rows.emplace_back());
        if (!IsSound(rows.back())) return refuse(fmt::format("activity {} lacks a value", rows.back().id));
    }
    return rows;
}
}  // namespace

ActivityConfigMgr::ActivityConfigMgr() {
    const std::string online = AppInfoManager::GetOnlineConfigParams("common_ActivityConfig");
    const auto& table = TableOf<PubActivityConfig>();
    const auto rows = online.empty() ? std::nullopt : ReadOnline(online);
    SetActivities(rows ? *rows : std::vector(table.begin(), table.end()));
}

void ActivityConfigMgr::SetActivities(std::vector<PubActivityConfig> rows) {
    // An open one that nobody ends goes on for ever: this is never counted.
    constexpr int never = -1;
    activities = {};
    for (PubActivityConfig& row : rows) {
        if (!IsSound(row)) {
            CLog::Error(fmt::format("activity {} lacks a value", row.id));
            continue;
        }
        for (auto [types, params] :
             {std::pair(&row.overType, &row.overParams), std::pair(&row.closeType, &row.closeParams)})
            if (row.open == 1 && types->empty()) {
                *types = {never};
                *params = {"999999"};
            }
        const int id = row.id;
        if (!activities.Add(std::move(row))) CLog::Error(fmt::format("表[{}]中有相同键({})", "PubActivityConfig", id));
    }
}

std::string ActivityConfigMgr::GetParentReportStr(const PubActivityConfig& activity) const {
    std::string names;
    for (const int id : activity.parentActivityID)
        if (const PubActivityConfig* parent = GetActivityConfig(id))
            names += (names.empty() ? "" : "_") + parent->activityName.Value();
    return names;
}

}  // namespace common
