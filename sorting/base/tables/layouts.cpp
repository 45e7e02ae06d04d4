/*
 * Looks up how things lie in a basket and which things stand in a closet at the start. Both
 * records store keys and values in two parallel lists, which Find matches by index.
 */
#include "sorting/base/tables/layouts.h"

#include "common/tables/record.h"
#include "framework/log/c_log.h"

#include <algorithm>

namespace sorting {

struct ItemGroupInfoSO {
    std::vector<std::string> keys;
    std::vector<ItemGroupInfo> values;
};
DESCRIBE(ItemGroupInfoSO, keys, values)

struct LevelInitialItemInfo {
    std::vector<sorting::InitItemInfo> InitItemInfo;
};
DESCRIBE(LevelInitialItemInfo, InitItemInfo)

struct ItemInitialPosSO {
    std::vector<int> keys;
    std::vector<sorting::LevelInitialItemInfo> LevelInitialItemInfo;
};
DESCRIBE(ItemInitialPosSO, keys, LevelInitialItemInfo)

namespace {

/// Returns the value with the same index as the key, or nullptr.
template <class Value, class Key>
const Value* Find(const std::vector<Key>& keys, const std::vector<Value>& values, const Key& key) {
    const auto place = size_t(std::ranges::find(keys, key) - keys.begin());
    // A missing key gives keys.size() as its place, and so nullptr. The second test covers a list
    // of values that is shorter than its keys.
    return place < keys.size() && place < values.size() ? &values[place] : nullptr;
}

}  // namespace

const ItemGroupInfo* BasketLayout(int group) {
    const ItemGroupInfoSO& baskets = RecordOf<ItemGroupInfoSO>();
    // The keys of this record are text, so group 12 is looked up as "12".
    const ItemGroupInfo* found = Find(baskets.keys, baskets.values, std::to_string(group));
    if (!found) CLog::Error("没有配置物品的位置和旋转信息");
    return found;
}

const std::vector<InitItemInfo>& InitialItems(int tableLevel) {
    // Static, because the function returns a reference that must outlive the call.
    static const std::vector<InitItemInfo> none;
    const ItemInitialPosSO& closets = RecordOf<ItemInitialPosSO>();
    const auto* found = Find(closets.keys, closets.LevelInitialItemInfo, tableLevel);
    // A level without an entry is normal, so nothing is logged, unlike in BasketLayout.
    return found ? found->InitItemInfo : none;
}

}  // namespace sorting
