#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "watersort/player/items/item_config.h"

namespace watersort {

/// So many coins or props have come to the player, or have left him.
struct ItemChange {
    ItemType type;
    int amount;
    int left;  ///< what he has now
};

/// For those who count or report them.
struct ItemChanges : SingleClass<ItemChanges> {
    Handlers<const ItemChange&> onChange;
};

}  // namespace watersort
