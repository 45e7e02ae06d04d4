#pragma once
#include "engine/ui/image.h"
#include "watersort/player/items/item_config.h"

#include <string>
#include <string_view>

namespace watersort {

/// The name and the icon of coins and props, wherever they appear. Skins have their own images.
struct ItemLook {
    std::string_view nameKey;
    std::string picture, atlas;
};
ItemLook LookOf(ItemType item);

/// Returns the name of a coin or prop in the player's language.
std::string NameOfItem(ItemType item);
/// Shows the icon of a coin or prop in its original size.
void ShowItem(const Ref<Image>& image, ItemType item);

}  // namespace watersort
