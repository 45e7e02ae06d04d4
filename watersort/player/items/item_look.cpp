#include "watersort/player/items/item_look.h"

#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "framework/screens/pictures.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"

namespace watersort {

namespace {
struct Look {
    std::string_view name, picture;
};
Look LookOf(ItemType item) {
    switch (item) {
        case ItemType::Coin: return {"itemName_Coin", "coin"};
        case ItemType::Revoca: return {"itemName_Revo", "mvx_yx_ch"};
        case ItemType::AddTap: return {"itemName_Tap", "mvx_yx_slt"};
        case ItemType::TipItem: return {"itemName_Tip", "mvx_yx_ts"};
        case ItemType::AddCup: return {"itemName_AddCup", AdjustToolMono::Instance().AddItemIconName()};
        case ItemType::RearrItem: return {"EndlessRestartUI_T", ProcessControl::Instance().RearrIconName()};
        default: return {};
    }
}
}  // namespace

std::string NameOfItem(ItemType item) {
    const std::string_view name = LookOf(item).name;
    return name.empty() ? "" : LangModule::Get(name);
}

void ShowItem(const Ref<Image>& image, ItemType item) {
    const std::string_view picture = LookOf(item).picture;
    if (picture.empty()) return CLog::Error(fmt::format("there is no picture for {}", ToName(item)));
    SetSprite(image, picture, item == ItemType::Coin ? "" : AdjustToolMono::Instance().MainFunAtlas(), true);
}

}  // namespace watersort
