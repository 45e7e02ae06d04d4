#pragma once
#include "engine/core/describe.h"
#include "sorting/base/placing/things.h"

#include <string>

namespace sorting {

/// A kind of thing, whatever it looks like.
struct ThingConfig {
    int id = 0;
    int wide = 1, high = 1, deep = 1, hang = 1;
    std::string basket;  ///< the model that it comes in

    int UniqueID() const { return id; }
    ThingSize Size() const { return {wide, high, deep, hang}; }
};
DESCRIBE(ThingConfig, id, wide, high, deep, hang, basket)

/// One look of a kind of thing.
struct ShopItemConfig {
    int id = 0;
    std::string ImgPath, ResPath;  ///< its picture and its model
    sorting::ItemType ItemType = ItemType::Simple;
    std::string AniResPath;
    int Prize = 1;       ///< its gold in treasure levels
    int skinNumber = 0;  ///< the kind

    int UniqueID() const { return id; }
};
DESCRIBE(ShopItemConfig, id, ImgPath, ResPath, ItemType, AniResPath, Prize, skinNumber)

}  // namespace sorting
