/*
 * Maps each prop to its save record and changes the stock there. AddProp() writes to the record
 * first and then tells the listeners of ItemChanges, so they see the new number.
 */
#include "watersort/player/items/prop_data.h"

#include "common/items/stock.h"
#include "framework/data/data_manager_pool.h"
#include "watersort/player/items/item_changes.h"

namespace watersort {

// The pointer leads into the manager's own data, so a write through it changes the record itself,
// not a copy.
MainFunPropData* PropStock(ItemType prop) {
    switch (prop) {
        case ItemType::Revoca: return &DataManagerPool::Of<RevoItemManager>().data;
        case ItemType::AddTap: return &DataManagerPool::Of<TapItemManager>().data;
        case ItemType::TipItem: return &DataManagerPool::Of<TipItemManager>().data;
        case ItemType::AddCup: return &DataManagerPool::Of<AddCupManager>().data;
        case ItemType::RearrItem: return &DataManagerPool::Of<RearrItemManager>().data;
        default: return nullptr;
    }
}

bool IsKnown(ItemType item) {
    const MainFunPropData* prop = PropStock(item);
    return !prop || prop->isUnlock;
}

void AddProp(ItemType prop, int amount) {
    MainFunPropData* data = PropStock(prop);
    if (!data) return;
    data->curHaveNum = ClampedSum(data->curHaveNum, amount);
    // Listeners get the amount as requested, even if ClampedSum() changed the stock by less.
    ItemChanges::Instance().onChange({prop, amount, data->curHaveNum});
}

}  // namespace watersort
