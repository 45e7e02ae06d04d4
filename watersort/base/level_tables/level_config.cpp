/*
 * Reads level tables and maps an endless count of levels onto their rows.
 */
#include "watersort/base/level_tables/level_config.h"

#include "engine/core/console.h"
#include "engine/core/json.h"

#include <algorithm>

namespace watersort {

namespace {
struct LevelRows {
    std::vector<LevelConfig> Datas;
};
DESCRIBE(LevelRows, Datas)
}  // namespace

bool ReadLevelTable(std::string_view text, std::string_view name, LevelTable& table) {
    std::string reason = "no rows";
    const size_t begin = text.find('{');
    const auto rows = begin == text.npos ? std::nullopt : ReadRecord<LevelRows>(text.substr(begin), &reason);
    if (!rows || rows->Datas.empty()) {
        Console::Error("配置不存在{}: {}", name, reason);
        return false;
    }
    // Cleared only now that the new rows are known to be usable. Of rows with the same id, the
    // first is kept and the others are logged.
    table.clear();
    for (const LevelConfig& row : rows->Datas)
        if (!table.emplace(row.UniqueID(), row).second)
            Console::Error("表[{}]中有相同键({})", NameOf(RecordType<LevelConfig>()), row.UniqueID());
    return true;
}

int LevelCycle::RowOf(int level) const {
    if (level <= count) return std::clamp(level, 1, std::max(count, 1));
    // With 10 rows and start 4, the length is 7: level 11 uses row 4, level 17 row 10 and level 18
    // row 4 again. The minimum of 1 prevents a division by zero.
    const int length = std::max(count - start + 1, 1);
    return std::clamp(start + (level - count - 1) % length, 1, std::max(count, 1));
}

int LevelCycle::NumberOf(int level) const {
    return level <= count ? 0 : (level - count) / std::max(count - start + 1, 1) + 1;
}

const LevelConfig* FindLevel(const LevelTable& table, int level, int cycleStart) {
    if (table.empty()) return nullptr;
    // Uses the size as the last id, so ids should run from 1 without gaps. A gap is logged and
    // answered with the last row.
    const int row = LevelCycle{int(table.size()), cycleStart}.RowOf(level);
    const auto found = table.find(row);
    if (found != table.end()) return &found->second;
    Console::Error("默认关卡表中不存在关卡配置:Error-{}", row);
    return &table.rbegin()->second;
}

std::vector<std::string> MixTubes(std::vector<std::string> waters, int cycle) {
    const int filled = int(waters.size() - std::ranges::count(waters, "#"));
    // Rotates only the first `filled` entries, which requires every "#" to stand at the end
    // already. With three filled tubes, cycle 4 moves the first one behind the third, and cycle 3
    // changes nothing.
    if (cycle > 0 && filled > 0) std::rotate(waters.begin(), waters.begin() + cycle % filled, waters.begin() + filled);
    return waters;
}

}  // namespace watersort
