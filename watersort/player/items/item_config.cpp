/*
 * Looks up item rows by type and builds the row of props from the column that the current process
 * configuration selects.
 */
#include "watersort/player/items/item_config.h"

#include "common/tables/table.h"
#include "framework/log/c_log.h"
#include "watersort/base/switches/process_control.h"

namespace watersort {

const ItemConfig* GetItemConfigByItemType(ItemType type) {
    return TableOf<ItemConfig>().First([&](const ItemConfig& item) { return item.ItemType == type; });
}

std::vector<ItemType> MainfunItemSortList() {
    const ComConfigNameType column = ProcessControl::Instance().curDyProcessConfig.ItemRawIndex;
    // One place per table row: five rows give places 0 to 4. A place that no row names stays Coin.
    std::vector<ItemType> bar(TableOf<ItemConfig>().Count(), ItemType::Coin);
    for (const ItemConfig& item : TableOf<ItemConfig>()) {
        // A negative index turns into a huge size_t, so the single comparison below rejects it
        // too.
        const auto place = size_t(Choose(column, item.rawIndex01, item.rawIndex02));
        if (place < bar.size())
            bar[place] = item.ItemType;
        else
            CLog::Error(fmt::format("ItemConfig {}: there is no place {} on the bar", item.ItemID, place));
    }
    return bar;
}

}  // namespace watersort
