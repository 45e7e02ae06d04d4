#pragma once
#include "engine/core/describe.h"
#include "sorting/sorting.h"

#include <string>
#include <vector>

namespace sorting {

/// The looks of a kind of thing. Everybody has the first one in itemNumber.
struct ItemSkinConfig {
    int id = 0;
    std::vector<int> itemNumber, SkinNumber, price;
    std::string TypeLang;
    int isOthers = 0;  ///< listed under "Others" in the handbook

    int UniqueID() const { return id; }
};
DESCRIBE(ItemSkinConfig, id, itemNumber, SkinNumber, price, TypeLang, isOthers)

}  // namespace sorting
