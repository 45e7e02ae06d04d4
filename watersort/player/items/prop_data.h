#pragma once
#include "engine/core/describe.h"
#include "framework/data/record_manager.h"
#include "watersort/player/items/item_config.h"
#include "watersort/watersort.h"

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
/// The player gets so many of it.
void AddProp(ItemType prop, int amount);

class RevoItemManager : public RecordManager<MainFunPropData> {
public:
    RevoItemManager() : RecordManager("RevoItemManager") {}
};
class TapItemManager : public RecordManager<TapItemData> {
public:
    TapItemManager() : RecordManager("TapItemManager") {}
};
class TipItemManager : public RecordManager<MainFunPropData> {
public:
    TipItemManager() : RecordManager("TipItemManager") {}
};
class AddCupManager : public RecordManager<AddCupItemData> {
public:
    AddCupManager() : RecordManager("AddCupManager") {}
};
class RearrItemManager : public RecordManager<MainFunPropData> {
public:
    RearrItemManager() : RecordManager("RearrItemManager") {}
};

}  // namespace watersort
