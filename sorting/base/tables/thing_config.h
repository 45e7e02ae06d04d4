#pragma once
#include "engine/core/describe.h"
#include "sorting/base/placing/things.h"

#include <string>

namespace sorting {

/// A kind of thing, independent of its look.
struct ThingConfig {
    int id = 0;
    int wide = 1, high = 1, deep = 1, hang = 1;
    std::string basket;  ///< name of the basket's model

    int UniqueID() const { return id; }
    ThingSize Size() const { return {wide, high, deep, hang}; }
};
DESCRIBE(ThingConfig, id, wide, high, deep, hang, basket)

/// One look of a kind of thing.
struct ShopItemConfig {
    int id = 0;
    std::string ImgPath, ResPath;  ///< its image and its model
    sorting::ItemType ItemType = ItemType::Simple;
    std::string AniResPath;
    int Prize = 1;       ///< its gold in treasure levels
    int skinNumber = 0;  ///< its kind, a row of ThingConfig

    int UniqueID() const { return id; }
};
DESCRIBE(ShopItemConfig, id, ImgPath, ResPath, ItemType, AniResPath, Prize, skinNumber)

}  // namespace sorting
