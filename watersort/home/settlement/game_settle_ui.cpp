/*
 * Extends the common result screen with the ranks, the gain in the championship and a task banner.
 * OnCreate() lets the base class book the level and then chooses the parts of the panel from the
 * booked result. FitPanel() shortens the panel before the opening animation, and OnEntered()
 * starts what has to wait for its end. The screen is left either through the base class or through
 * the task banner, and both ways share `isLeaving`.
 */
#include "watersort/home/settlement/game_settle_ui.h"

#include "framework/language/lang_module.h"
#include "framework/screens/pictures.h"
#include "sdk/services/app_user_manager.h"
#include "watersort/base/screens/utility_helper.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/home/menu/home_menu_ui_ctrl.h"
#include "watersort/home/settlement/game_settle_ui_ctrl.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/ads/ad_control.h"
#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/levels/level_control.h"

namespace watersort {

void GameSettleUI::InitializeComponent() {
    LevelEndUI::InitializeComponent();
    objRankScroll = Get("objRankScroll");
    objCatEff = Get("objCatEff");
    objChampionshipGet = Get("objChampionshipGet");
    imgFrameBg = Get<Image>("imgFrameBg");
    texChampionGetNum = Get<Text>("texChampionGetNum");
    objRankContent = Get<CircleListCtrlMono>("objRankContent");
}

void GameSettleUI::OnCreate() {
    // Asked before the base class books the level, which moves the level index on. OnEntered()
    // uses the answer later.
    asksForRating = AdControl::Instance().IsEvaluateLevel();
    LevelEndUI::OnCreate();
    // This and the next call read the results of the booking, so they must follow
    // LevelEndUI::OnCreate().
    ChoosePanel();
    ShowChampionGain();
    banner.onGotoTask = Bind<&GameSettleUI::OnGotoTaskClick>(this);
    banner.BindObject(*sceneObject.Get());
}

/// Shows the ranks, or completed tubes in their place.
void GameSettleUI::ChoosePanel() {
    constexpr float withRanks = 1586, withoutRanks = 1460;
    const bool isRankShown = Settlement().IsRankShown();
    objRankScroll->SetActive(isRankShown);
    objCatEff->SetActive(!isRankShown);
    if (const std::string_view done = CupCtrl::Instance().Done().some; !done.empty())
        SetSpriteNow(Get<Image>("imgDone"), done);
    // This is the height with coins and video offer. FitPanel() subtracts what isn't shown.
    obj->transform.SetHeight(isRankShown ? withRanks : withoutRanks);
    if (Settlement().WasSkipped()) Get<Text>("texTitle")->SetWords(LangModule::Get("GameSettle_Skipped"));
    if (imgFrameBg) imgFrameBg->object.SetActive(!isRankShown && Settlement().Paid().coins > 0);
    if (isRankShown) climb.InitRankList(*objRankContent.Get(), Settlement().RankClimb());
}

void GameSettleUI::ShowChampionGain() {
    const bool isShown = LevelControl::Instance().CurLevelModelType == LevelModelType::NormalModel &&
                         Settlement().HasPassed() &&
                         ActivityLevelFactory::Instance().IsRunning(ActivityLevelType::ChampionshipLevel);
    texChampionGetNum->SetWords("+" + std::to_string(CupCtrl::Instance().NeededCups()));
    objChampionshipGet->SetActive(isShown);
}

/// An old level pays nothing. Then the panel is only as high as the rest needs.
void GameSettleUI::FitPanel() {
    constexpr float title = 190, buttons = 510, coinsHeight = 178, offerHeight = 280;
    const float coins = objCoin->IsActive() ? 0 : coinsHeight;
    const float offer = objbtnRatioCoinAD->IsActive() ? 0 : offerHeight;
    // Relies on the coins and the offer having been switched on or off already, and must run once
    // per opening, as it subtracts from the current height. Without ranks, coins and offer, 1460
    // becomes 1460 - 178 - 280 = 1002, and the lower offset of the inner panel drops from 510 to
    // 230.
    obj->transform.SetHeight(obj->transform.Height() - coins - offer);
    objPanel->transform.SetOffsets({0, buttons - offer}, {0, -title});
}

void GameSettleUI::OnEntered() {
    climb.StartMove();
    if (asksForRating) AppUserManager::Instance().ShowEvaluate_M();
    const Transform& panel = obj->transform;
    // The room between the upper edge of the panel and that of the screen. On a screen 1920 high,
    // a panel of 1460 at y = 0 leaves 960 - 0 - 730 = 230.
    const float above = UtilityHelper::UIScreenHeight() / 2 - panel.AnchoredPosition().y - panel.Height() / 2;
    constexpr float ownHeight = 400;
    if (Features().isOpenArchieve && LevelControl::Instance().CurLevelModelType == LevelModelType::NormalModel)
        banner.ShowTaskBanner(above + ownHeight);
    // Comes last because the base class may leave the screen at once when quick passing is tested.
    LevelEndUI::OnEntered();
}

void GameSettleUI::OnGotoTaskClick() {
    // LeaveToHome() sets the same flag, so a tap on the banner and one on a button can't both end
    // the level.
    if (std::exchange(isLeaving, true)) return;
    LevelControl::Instance().ExitModel(LevelExit::Ranks, Settlement().HasPassed());
}

void GameSettleUI::CloseBefore() {
    // Home gets the position only if the gain was shown. Otherwise the previous value stays.
    if (objChampionshipGet->IsActive())
        HomeMenuUICtrl::Instance().championshipPosInGs = objChampionshipGet->transform.WorldPosition();
    LevelEndUI::CloseBefore();
    banner.HideTaskBanner();
}

}  // namespace watersort
