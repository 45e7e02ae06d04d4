#include "sorting/player/coins/item_manager.h"

namespace sorting {

bool ItemManager::AddGoldCount(int amount) {
    if (data.gold + amount < 0) return false;
    data.gold += amount;
    onChange();
    return true;
}

}  // namespace sorting
