#include "sorting/home/shop/shop_ui.h"

#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"
#include "sorting/base/sound/audio_help.h"
#include "sorting/home/shop/shop_item.h"
#include "sorting/home/title/title_ui.h"
#include "sorting/level/flow/level_control.h"
#include "sorting/player/skins/skin_control.h"

namespace sorting {

void ShopUI::OnCreate() {
    constexpr int most = 2;  ///< of those that were tried on
    const std::vector<int> tried = SkinControl::Instance().TryoutSkinList();
    const std::vector<int> surprises = SkinControl::Instance().ShopRandomSkinId();
    const char* rows[] = {"shoptem1", "shoptem2", "shoptem3"};
    size_t next = 0;
    for (int i = 0; i < 3; ++i) {
        ShopItem& row = *Get<ShopItem>(rows[i]).Get();
        if (i < most && i < int(tried.size()))
            row.InitItem(tried[size_t(i)], false, i != 0 || tried.size() == 1);
        else if (next < surprises.size())
            row.InitItem(surprises[next++], true, false);
        else
            row.object.SetActive(false);
    }
    AddClick(Get<Button>("btnClose"), Bind<&ShopUI::OnCloseShop>(this));
    ShowLevelName(false);
}

void ShopUI::ShowLevelName(bool isShown) const {
    if (const TitleUI* title = UIModule::GetUI<TitleUI>(); title && title->isInstance) title->ShowLevelName(isShown);
}

void ShopUI::OnCloseShop() {
    AudioHelp::PlayClickAudio();
    LevelControl::Instance().levelState = LevelControl::LevelState::inGame;
    ShowLevelName(true);
    CloseSelf();
}

}  // namespace sorting
