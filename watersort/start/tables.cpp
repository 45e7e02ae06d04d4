#include "watersort/start/tables.h"

#include "framework/tools/big_num.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/plain_tables.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tables/table_list.h"

namespace watersort {

bool ReadTables() {
    if (!NeedsRecord<SettingConfig>()) return false;
    for (const TableKind& table : AllTables()) table.read();

    std::map<int, std::string> units;
    for (const LargeNumConfig& unit : TableOf<LargeNumConfig>()) units[unit.mag] = unit.magName;
    BigNumExtension::SetBigNumSymbol(std::move(units));
    ProcessControl::Instance().InitChannelData();
    return true;
}

}  // namespace watersort
