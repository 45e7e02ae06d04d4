#pragma once
#include "engine/core/describe.h"
#include "sorting/sorting.h"

#include <string>
#include <vector>

namespace sorting {

/// The looks of a kind of thing. The first number is what everybody has.
struct ItemSkinConfig {
    int id = 0;
    std::vector<int> itemNumber, SkinNumber, price;
    std::string TypeLang;
    int isOthers = 0;  ///< stands among all sorts in the list of looks

    int UniqueID() const { return id; }
};
DESCRIBE(ItemSkinConfig, id, itemNumber, SkinNumber, price, TypeLang, isOthers)

}  // namespace sorting
