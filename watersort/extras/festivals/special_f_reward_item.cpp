/*
 * Fills one gift's tile in a festival screen. SetData() stores the festival and the index, then
 * draws the parts that stay the same; RefreshGetState() can be called again alone after a gift is
 * taken, but needs SetData() first.
 */
#include "watersort/extras/festivals/special_f_reward_item.h"

#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/pictures.h"
#include "watersort/player/items/item_look.h"

namespace watersort {

void SpecialFRewardItem::SetData(Festival& newFestival, int newVisit) {
    festival = &newFestival;
    visit = newVisit;
    const bool isWinter = festival->levelModelType == LevelModelType::NewYearLevel;
    // The index is not checked here, so `visit` must be below the number of gifts.
    const Festival::Gift gift = festival->Gifts()[size_t(visit)];
    SetSprite(Get<Image>("imBg"), isWinter ? "mvx_xnhd_djd" : "mvx_qrjhd_djd", "FestivalActivityUI");
    Get<Text>("texDay")->SetColor(isWinter ? Color{1, .847f, .549f, 1} : Color{1, .722f, .773f, 1});
    Get<Text>("texDay")->SetWords(LangModule::GetFormat("NewYearActi_Day01", {std::to_string(visit + 1)}));
    Get<Text>("texNum")->SetWords(std::to_string(gift.amount));
    ShowItem(Get<Image>("imgItemIcon"), gift.type);
    RefreshGetState();
}

void SpecialFRewardItem::RefreshGetState() const {
    const int taken = festival->LoadGetRewardNum();
    // Gifts are taken in order. With 2 taken, gifts 0 and 1 show as taken, gift 2 is highlighted
    // if it can be taken now, and gift 3 shows neither mark.
    Get("imgSelect")->SetActive(visit == taken && festival->CheckIsCanGetLoadReward());
    Get("imgAlreadyGet")->SetActive(visit < taken);
}

}  // namespace watersort
