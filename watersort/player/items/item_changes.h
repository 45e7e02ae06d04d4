#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "watersort/player/items/item_config.h"

namespace watersort {

/// A change of the player's coins or props. The amount is negative when they are spent.
struct ItemChange {
    ItemType type;
    int amount;
    int left;  ///< number that the player has after the change
};

/// Calls its listeners whenever the player wins or spends coins or props.
struct ItemChanges : SingleClass<ItemChanges> {
    Handlers<const ItemChange&> onChange;
};

}  // namespace watersort
