#pragma once
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

/// The kinds of things that the player can own and win: coins, props, skins.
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

/// The table row of a prop.
struct ItemConfig {
    int ItemID = 0;
    watersort::ItemType ItemType = watersort::ItemType::Coin;
    int rawIndex01 = 0,
        rawIndex02 = 0;  ///< position in the row of props below the level, from 0; ProcessDyConfig chooses the column
    std::string IconImgName, IconImgAtlasName;
    int InitItemNum = 0;  ///< number that a new player has
    int AddNumByAD = 0;   ///< number that a rewarded video adds
    int VideoID = 0;
    int UnlockLv = 0;

    int UniqueID() const { return ItemID; }
};
DESCRIBE(ItemConfig, ItemID, ItemType, rawIndex01, rawIndex02, IconImgName, IconImgAtlasName, InitItemNum, AddNumByAD,
         VideoID, UnlockLv)

const ItemConfig* GetItemConfigByItemType(ItemType type);
/// Returns the props in the order in which they are shown below the level.
std::vector<ItemType> MainfunItemSortList();

}  // namespace watersort
