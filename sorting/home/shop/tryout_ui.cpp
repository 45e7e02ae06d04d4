/*
 * Shows the skins from TryoutSkinList() beside their default looks, and sets the level to inGame
 * on closing. It sells and grants nothing itself.
 */
#include "sorting/home/shop/tryout_ui.h"

#include "common/tables/table.h"
#include "engine/ui/button.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "sorting/base/tables/thing_config.h"
#include "sorting/level/flow/level_control.h"
#include "sorting/player/skins/skin_config.h"
#include "sorting/player/skins/skin_control.h"

namespace sorting {

void TryoutItem::SetIcon(int skin) {
    const auto& looks = TableOf<ShopItemConfig>();
    const ShopItemConfig& look = *looks.Find(skin);
    // The default look is the first item number of the kind to which the skin belongs. The skin
    // must therefore be in the table of things, not a room.
    SetSprite(imgOri, looks.Find(TableOf<ItemSkinConfig>().Find(look.skinNumber)->itemNumber[0])->ImgPath, "ItemIcon");
    SetSprite(imgSkin, look.ImgPath, "ItemIcon");
}

void TryoutUI::OnCreate() {
    const std::vector<int>& looks = SkinControl::Instance().TryoutSkinList();
    const char* rows[] = {"TryoutItem1", "TryoutItem2"};
    for (size_t i = 0; i < 2; ++i) {
        TryoutItem& row = *Get<TryoutItem>(rows[i]).Get();
        row.object.SetActive(i < looks.size());
        if (i < looks.size()) row.SetIcon(looks[i]);
    }
    constexpr float rowHeight = 300;
    Transform& panel = Get("obj")->transform;
    // A single skin leaves the second row hidden, so a panel of 900 shrinks to 600. This subtracts
    // from the current height and must run only once.
    if (looks.size() < 2) panel.SetHeight(panel.Height() - rowHeight);
    AddClick(Get<Button>("btnClose"), Bind<&TryoutUI::OnCloseTryout>(this));
}

void TryoutUI::OnCloseTryout() {
    LevelControl::Instance().levelState = LevelControl::LevelState::inGame;
    LevelControl::Instance().ShowInsert();
    CloseSelf();
}

}  // namespace sorting
