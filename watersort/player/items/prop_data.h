#pragma once
#include "engine/core/describe.h"
#include "framework/data/record_manager.h"
#include "watersort/player/items/item_config.h"
#include "watersort/watersort.h"

#include <algorithm>
#include <string>
#include <vector>

namespace watersort {

// The save records of the player's props.

struct MainFunPropData {
    bool isUnlock = false;
    int curHaveNum = 0;
};
DESCRIBE(MainFunPropData, isUnlock, curHaveNum)

struct TapItemData : MainFunPropData {
    int showGuideTime = 2;  ///< how many more times the prop is demonstrated when the player uses it
};
DESCRIBE(TapItemData, isUnlock, curHaveNum, showGuideTime)

struct AddCupItemData : MainFunPropData {
    std::vector<int> useAddCupLevels;  ///< levels to which the player has added a tube, by LevelControl::CurLevelKey()
};
DESCRIBE(AddCupItemData, isUnlock, curHaveNum, useAddCupLevels)

/// Returns the record of a prop, or nullptr if the item isn't a prop.
MainFunPropData* PropStock(ItemType prop);
/// Returns whether the player has unlocked a prop. Returns true for all other items.
bool IsKnown(ItemType item);
/// Adds props to the player's stock, or removes them if the amount is negative.
void AddProp(ItemType prop, int amount);

/// Base class of the save managers for props. Negative numbers in a save count as 0.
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
