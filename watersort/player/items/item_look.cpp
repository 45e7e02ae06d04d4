/*
 * Turns an item type into the key of its name and into its picture and atlas. NameOfItem()
 * translates the key, and ShowItem() puts the picture on an image. An item without a key or
 * picture yields an empty string, which both functions check before they go on.
 */
#include "watersort/player/items/item_look.h"

#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "framework/screens/pictures.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"

namespace watersort {

namespace {
// The views point to string literals, so they stay valid in every ItemLook that stores them.
std::string_view NameKeyOf(ItemType item) {
    switch (item) {
        case ItemType::Coin: return "itemName_Coin";
        case ItemType::Revoca: return "itemName_Revo";
        case ItemType::AddTap: return "itemName_Tap";
        case ItemType::TipItem: return "itemName_Tip";
        case ItemType::AddCup: return "itemName_AddCup";
        case ItemType::RearrItem: return "EndlessRestartUI_T";
        case ItemType::Skin: break;
    }
    return "";
}

/// Returns the icon in the table, except for two variants of the game.
std::string PictureOfProp(ItemType item) {
    const AdjustToolMono& variant = AdjustToolMono::Instance();
    const ProcessControl& process = ProcessControl::Instance();
    // The two exceptions come before the table lookup, so they win over IconImgName even if the
    // prop has a row.
    if (item == ItemType::AddCup && variant.isOpenIOS_CSK) return std::string(variant.AddItemIconName());
    if (item == ItemType::RearrItem && !Features().isUseNewResReaIcon) return std::string(process.RearrIconName());
    const ItemConfig* prop = GetItemConfigByItemType(item);
    return prop ? prop->IconImgName : "";
}
}  // namespace

ItemLook LookOf(ItemType item) {
    // Coins need neither the table nor the atlas of the variant; their picture name is fixed and
    // their atlas name is empty.
    if (item == ItemType::Coin) return {NameKeyOf(item), "coin", ""};
    return {NameKeyOf(item), PictureOfProp(item), std::string(AdjustToolMono::Instance().MainFunAtlas())};
}

std::string NameOfItem(ItemType item) {
    const std::string_view name = NameKeyOf(item);
    return name.empty() ? "" : LangModule::Get(name);
}

void ShowItem(const Ref<Image>& image, ItemType item) {
    const ItemLook look = LookOf(item);
    if (look.picture.empty()) return CLog::Error(fmt::format("there is no image for {}", ToName(item)));
    SetSprite(image, look.picture, look.atlas, true);
}

}  // namespace watersort
