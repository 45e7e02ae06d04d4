#pragma once
#include "engine/core/describe.h"
#include "sorting/base/placing/things.h"

#include <string>

namespace sorting {

/// Table row for a kind of thing: its size in cells, and its basket. All skins of the kind share them.
struct ThingConfig {
    int id = 0;
    int wide = 1, high = 1, deep = 1, hang = 1;
    std::string basket;  ///< name of the basket's model

    int UniqueID() const { return id; }
    ThingSize Size() const { return {wide, high, deep, hang}; }
};
DESCRIBE(ThingConfig, id, wide, high, deep, hang, basket)

/// Table row for a skin of a kind of thing.
struct ShopItemConfig {
    int id = 0;
    std::string ImgPath, ResPath;  ///< names of the skin's image and model
    sorting::ItemType ItemType = ItemType::Simple;
    std::string AniResPath;
    int Prize = 1;       ///< coins for putting the thing away in a treasure level
    int skinNumber = 0;  ///< kind of thing that has this skin, an id in ThingConfig

    int UniqueID() const { return id; }
};
DESCRIBE(ShopItemConfig, id, ImgPath, ResPath, ItemType, AniResPath, Prize, skinNumber)

}  // namespace sorting
