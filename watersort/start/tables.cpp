#include "watersort/start/tables.h"

#include "framework/log/c_log.h"
#include "framework/tools/big_num.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/plain_tables.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tables/table_list.h"

namespace watersort {

bool ReadTables() {
    const auto settings = ConfigRead::Single<SettingConfig>();
    if (!settings) {
        CLog::Error("The game cannot start: it needs the table SettingConfig.");
        return false;
    }
    Setting() = *settings;
    for (const TableKind& table : AllTables()) table.read();

    std::map<int, std::string> units;
    for (const LargeNumConfig& unit : TableOf<LargeNumConfig>()) units[unit.mag] = unit.magName;
    BigNumExtension::SetBigNumSymbol(std::move(units));
    ProcessControl::Instance().InitChannelData();
    return true;
}

}  // namespace watersort
