#include "sorting/base/tables/closet_config.h"

#include "common/base/single_class.h"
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

}  // namespace sorting
