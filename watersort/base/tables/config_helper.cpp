/*
 * Looks up rows of ConfigMgr's tables by something other than a plain key, or with a substitute
 * when the row is missing. The tables must have been read first; until then the lookups give their
 * fallbacks or null.
 */
#include "watersort/base/tables/config_helper.h"

namespace watersort {

namespace {
const ConfigMgr& Tables() { return ConfigMgr::Instance(); }

// The member pointer selects which column to parse, so both colours share one fallback for a
// missing row and for text that isn't a colour.
Color ColorOf(Colour liquid, std::string WaterColorConfig::* column) {
    const WaterColorConfig* row = Tables().dicWaterColor.Find(liquid);
    return row ? Color::Parse(row->*column).value_or(Color()) : Color();
}
}  // namespace

Color ConfigHelper::NameToColor(Colour liquid) { return ColorOf(liquid, &WaterColorConfig::colorName); }
Color ConfigHelper::NameToParColor(Colour liquid) { return ColorOf(liquid, &WaterColorConfig::bubbleParCol); }

const StickResConfig* ConfigHelper::GetStickResConfig(Colour colour) {
    const StickResConfig* own = Tables().dicStickRes.Find(colour);
    // Row 1 may be missing too, so callers can still get null.
    return own ? own : Tables().dicStickRes.Find(1);
}

const ItemConfig* ConfigHelper::GetItemConfigByItemType(ItemType type) {
    return Tables().dicItem.First([&](const ItemConfig& item) { return item.ItemType == type; });
}

TaskType ConfigHelper::GetTaskTypeByRankIndex(int place) {
    const auto* row =
        Tables().dicTaskType.First([&](const TaskTypeConfig& type) { return type.TaskRankIndex == place; });
    return row ? row->TaskTypeId : TaskType::ComLevelTask;
}
const TaskTypeConfig* ConfigHelper::GetTaskTypeConfigByTaskID(int task) {
    // The thousands of a task's number are its type: 3012 / 1000 gives 3.
    return Tables().dicTaskType.Find(TaskType(task / 1000));
}

int ConfigHelper::GetRandomRankDownNum(int rank) {
    // Stops at the first row whose areaValue reaches the rank; the last row takes all ranks
    // beyond. With bounds 10, 50 and 100, rank 30 gives row 2 and rank 500 gives row 3. If the
    // table is empty, row stays 1 and GetCurRankSubConfig supplies a substitute.
    const int count = Tables().GetCurRankSubCount();
    int row = 1;
    while (row < count && Tables().GetCurRankSubConfig(row).areaValue < rank) ++row;
    const std::vector<int>& range = Tables().GetCurRankSubConfig(row).randValue;
    return range.empty() ? 1 : RandomHelper::Random(range);
}

}  // namespace watersort
