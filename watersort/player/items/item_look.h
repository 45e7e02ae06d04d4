#pragma once
#include "engine/ui/image.h"
#include "watersort/player/items/item_config.h"

#include <string>

namespace watersort {

/// What coins and props are called in lists of rewards.
std::string NameOfItem(ItemType item);
/// Their picture, at its own size. Skins have pictures of their own.
void ShowItem(const Ref<Image>& image, ItemType item);

}  // namespace watersort
