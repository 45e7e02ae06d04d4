/*
 * Stops before the first table if the settings record is missing; otherwise reads the tables and
 * then initialises the channel data.
 */
#include "watersort/start/tables.h"

#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tables/table_list.h"

namespace watersort {

bool ReadTables() {
    if (!NeedsRecord<SettingConfig>()) return false;
    for (const TableKind& table : AllTables()) table.read();
    ProcessControl::Instance().InitChannelData();
    return true;
}

}  // namespace watersort
