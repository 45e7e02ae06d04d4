#pragma once
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

/// What can be owned and won: coins, the props of a level, skins.
enum class ItemType { Coin = 0, Revoca = 1, AddTap = 2, TipItem = 3, AddCup = 4, RearrItem = 5, Skin = 7 };
constexpr NameTable<ItemType, 7> NamesOf(ItemType) {
    using enum ItemType;
    return {{{Coin, "Coin"},
             {Revoca, "Revoca"},
             {AddTap, "AddTap"},
             {TipItem, "TipItem"},
             {AddCup, "AddCup"},
             {RearrItem, "RearrItem"},
             {Skin, "Skin"}}};
}

/// A prop.
struct ItemConfig {
    int ItemID = 0;
    watersort::ItemType ItemType = watersort::ItemType::Coin;
    int rawIndex01 = 0, rawIndex02 = 0;  ///< place on the bar, from 0; ProcessDyConfig says which column holds
    std::string IconImgName, IconImgAtlasName;
    int InitItemNum = 0;  ///< what a new player has
    int AddNumByAD = 0;   ///< what a rewarded video brings
    int VideoID = 0;
    int UnlockLv = 0;

    int UniqueID() const { return ItemID; }
};
DESCRIBE(ItemConfig, ItemID, ItemType, rawIndex01, rawIndex02, IconImgName, IconImgAtlasName, InitItemNum, AddNumByAD,
         VideoID, UnlockLv)

const ItemConfig* GetItemConfigByItemType(ItemType type);
/// The props as they stand on the bar.
std::vector<ItemType> MainfunItemSortList();

}  // namespace watersort
