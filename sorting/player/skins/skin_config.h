#pragma once
#include "engine/core/describe.h"
#include "sorting/sorting.h"

#include <string>
#include <vector>

namespace sorting {

/// Table row with the skins of a kind of thing. The first one in `itemNumber` is the default skin, which everybody has;
/// those in `SkinNumber` are for sale.
struct ItemSkinConfig {
    int id = 0;
    std::vector<int> itemNumber, SkinNumber, price;
    std::string TypeLang;
    int isOthers = 0;  ///< listed under "Others" in the handbook

    int UniqueID() const { return id; }
};
DESCRIBE(ItemSkinConfig, id, itemNumber, SkinNumber, price, TypeLang, isOthers)

}  // namespace sorting
