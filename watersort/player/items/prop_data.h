#pragma once
#include "engine/core/describe.h"
#include "framework/data/record_manager.h"
#include "watersort/player/items/item_config.h"
#include "watersort/watersort.h"

#include <algorithm>
#include <string>
#include <vector>

namespace watersort {

// What the player has of each prop, as it is saved.

struct MainFunPropData {
    bool isUnlock = false;
    int curHaveNum = 0;
};
DESCRIBE(MainFunPropData, isUnlock, curHaveNum)

struct TapItemData : MainFunPropData {
    int showGuideTime = 2;  ///< presses that still show what it does
};
DESCRIBE(TapItemData, isUnlock, curHaveNum, showGuideTime)

struct AddCupItemData : MainFunPropData {
    std::vector<int> useAddCupLevels;  ///< which have got their tube
};
DESCRIBE(AddCupItemData, isUnlock, curHaveNum, useAddCupLevels)

/// Of a prop; none for what is no prop.
MainFunPropData* PropStock(ItemType prop);
/// Not a prop that the player hasn't met yet.
bool IsKnown(ItemType item);
/// The player gets so many of it.
void AddProp(ItemType prop, int amount);

/// Nobody owes props, whatever the save says.
template <class Data>
class PropStockManager : public RecordManager<Data> {
protected:
    using RecordManager<Data>::RecordManager;
    Data Read(const std::string& text) const override {
        Data data = RecordManager<Data>::Read(text);
        data.curHaveNum = std::max(data.curHaveNum, 0);
        return data;
    }
};

class RevoItemManager : public PropStockManager<MainFunPropData> {
public:
    RevoItemManager() : PropStockManager("RevoItemManager") {}
};
class TapItemManager : public PropStockManager<TapItemData> {
public:
    TapItemManager() : PropStockManager("TapItemManager") {}
};
class TipItemManager : public PropStockManager<MainFunPropData> {
public:
    TipItemManager() : PropStockManager("TipItemManager") {}
};
class AddCupManager : public PropStockManager<AddCupItemData> {
public:
    AddCupManager() : PropStockManager("AddCupManager") {}
};
class RearrItemManager : public PropStockManager<MainFunPropData> {
public:
    RearrItemManager() : PropStockManager("RearrItemManager") {}
};

}  // namespace watersort
