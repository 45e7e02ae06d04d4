/*
 * Keeps the tables of levels and closets in one shared object, and merges in closets that are
 * loaded later.
 */
#include "sorting/base/tables/closet_config.h"

#include "common/base/single_class.h"
#include "common/tables/merge_config_text.h"
#include "framework/tables/config_read.h"
#include "sorting/base/switches/process_control.h"

namespace sorting {

namespace {
struct Tables : SingleClass<Tables> {
    ConfigTable<LevelConfig> levels = ConfigRead::OrderedTable<LevelConfig>("LevelBConfig");
    ConfigTable<ClosetConfig> closets = ConfigRead::OrderedTable<ClosetConfig>(
        ProcessControl::Instance().IsLockGrid() ? "ClosetBConfig" : "ClosetConfig");
};
}  // namespace

const ConfigTable<LevelConfig>& LevelTable() { return Tables::Instance().levels; }
const ConfigTable<ClosetConfig>& ClosetTable() { return Tables::Instance().closets; }

// Builds the new table aside, so content without closets leaves the current one untouched. The new
// closets go in first, then the known ones.
void LevelConfigLoadFinish(const ResourcesInfo& content) {
    ConfigTable<ClosetConfig> closets;
    const std::string fault = MergeConfigText(closets, content.LoadText("ClosetBConfig").value_or(""));
    if (closets.IsEmpty()) return CLog::Error(fmt::format("{} contains no closets. {}", content.bundleName, fault));
    for (ClosetConfig& known : Tables::Instance().closets) closets.Add(std::move(known));  // levels may still need it
    // The loop hands over the known rows with std::move, so nothing may read the shared table
    // before this assignment.
    Tables::Instance().closets = std::move(closets);
}

}  // namespace sorting
