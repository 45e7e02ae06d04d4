/*
 * Fills the rows of the shop with the offers from SkinControl and hands control back to the level
 * on closing. The level display of the title is hidden while the shop is open, and OnCloseShop()
 * must bring it back.
 */
#include "sorting/home/shop/shop_ui.h"

#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"
#include "sorting/base/switches/process_control.h"
#include "sorting/home/shop/shop_item.h"
#include "sorting/home/title/title_ui.h"
#include "sorting/level/flow/level_control.h"
#include "sorting/player/skins/skin_control.h"

namespace sorting {

void ShopUI::OnCreate() {
    const std::vector<ShopOffer> offers = SkinControl::Instance().ShopOffers();
    const char* rows[] = {"shoptem1", "shoptem2", "shoptem3"};
    for (size_t i = 0; i < std::size(rows); ++i) {
        ShopItem& row = *Get<ShopItem>(rows[i]).Get();
        // With two offers, the third row is hidden and never initialized.
        row.object.SetActive(i < offers.size());
        if (i < offers.size()) row.InitItem(offers[i]);
    }
    AddClick(Get<Button>("btnClose"), Bind<&ShopUI::OnCloseShop>(this));
    ShowLevel(false);
}

void ShopUI::ShowLevel(bool isShown) const {
    // The title screen may be absent, and then there is nothing to switch.
    if (const TitleUI* title = UIModule::GetUI<TitleUI>(); title && title->isInstance) title->ShowLevel(isShown);
}

void ShopUI::OnCloseShop() {
    LevelControl::Instance().levelState = LevelControl::LevelState::inGame;
    ShowLevel(true);
    if (ProcessControl::Instance().IsNewShopRule()) LevelControl::Instance().AskForRating();
    LevelControl::Instance().ShowInsert();
    CloseSelf();
}

}  // namespace sorting
