/*
 * Runs the break for an ad as two screens: the first shows stars and progress and goes on by
 * itself, the second pays coins and waits for a click.
 */
#include "sorting/extras/inserts/insert_ui.h"

#include "engine/ui/button.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"
#include "sdk/ads/ads_manager.h"
#include "sorting/base/tables/setting_config.h"
#include "sorting/level/placing/move_control.h"
#include "sorting/player/coins/item_manager.h"

namespace sorting {

void PreInsertUI::OnCreate() {
    const ClosetBoard* board = MoveControl::Instance().Board();
    const int stars = GetArg<int>();
    // One star shows the first image and two stars show both. With 0 or 3 stars, all three stay
    // hidden.
    Get("imgFirstStar")->SetActive(stars >= 1 && stars <= 2);
    Get("imgSecondStar")->SetActive(stars == 2);
    Get("imgThirdStar")->SetActive(false);
    // Without a board the text says 0 percent.
    const int percent = board ? board->score.Percent() : 0;
    Get<Text>("txtProcess")->SetWords(LangModule::GetFormat("HaveOrganized", {std::to_string(percent)}));
}

void PreInsertUI::OpenLater() { tasks.Run(&PreInsertUI::Break, this); }

// The ad is optional, but both ways lead to AfterInters, so the player gets to the coins even if
// no ad can be shown.
Task<> PreInsertUI::Break() {
    co_await Seconds(2);
    AdsManager& ads = AdsManager::Instance();
    if (ads.IsCanShowInters()) {
        ads.ShowInterstNew("", true);
        co_await Seconds(.5);  // this time doesn't run while the ad is shown
    }
    AfterInters();
    CloseSelf();
}

void PreInsertUI::AfterInters() { UIModule::Show<PostInsertUI>(); }

void PostInsertUI::OnCreate() {
    Get<Text>("txtRewardGold")->SetWords("+" + std::to_string(Setting().InterstReward));
    AddClick(Get<Button>("btnContinue"), Bind<&PostInsertUI::CloseSelf>(this));
}

// Pays when the screen opens, not on the click, so the coins don't depend on btnContinue.
void PostInsertUI::OpenLater() { ItemManager::Instance().AddGoldCount(Setting().InterstReward); }

}  // namespace sorting
