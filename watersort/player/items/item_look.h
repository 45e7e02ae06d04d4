#pragma once
#include "engine/ui/image.h"
#include "watersort/player/items/item_config.h"

#include <string>
#include <string_view>

namespace watersort {

/// How coins and props are called and what stands for them, wherever they appear. Skins have pictures of their own.
struct ItemLook {
    std::string_view nameKey;
    std::string picture, atlas;
};
ItemLook LookOf(ItemType item);

/// In the player's language.
std::string NameOfItem(ItemType item);
/// The picture at its own size.
void ShowItem(const Ref<Image>& image, ItemType item);

}  // namespace watersort
