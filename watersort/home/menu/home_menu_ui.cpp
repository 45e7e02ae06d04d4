/*
 * Runs the home screen, from opening to the start of a level. OnCreate() prepares HomeMenuUICtrl
 * and connects buttons and messages; OpenLater() opens the first page and loads the path, whose
 * callback ShowReadyParts() sets isReady. From then on, turned pages, closed pop-ups, peeking and
 * a new day lead to CheckShowPopUI(), which picks what the player sees next. Coins go their own
 * way: Refresh() or a message starts them, and CountCoins() brings the counter to the number in
 * the purse.
 */
#include "watersort/home/menu/home_menu_ui.h"

#include "engine/ui/looks.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"
#include "sdk/tools/sdk_tool_manager.h"
#include "watersort/base/screens/ui_name.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/tools/days.h"
#include "watersort/global_event_type.h"
#include "watersort/home/menu/home_menu_ui_ctrl.h"
#include "watersort/home/settings/setting_ui.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/notices/home_pop_ups.h"
#include "watersort/player/skins/bg_skin_control.h"
#include "watersort/player/skins/new_skin_ui.h"
#include "watersort/player/skins/new_skin_ui_control.h"
#include "watersort/player/tasks/achievement_ui.h"
#include "watersort/player/tasks/task_control.h"

#include <algorithm>

namespace watersort {

void HomeMenuUI::InitializeComponent() {
    btnStart = Get<Button>("btnStart");
    btnSetting = Get<Button>("btnSetting");
    btnAddCoin = Get<Button>("btnAddCoin");
    imgIcon = Get("imgIcon");
    objFlyCoins = Get("objFlyCoins");
    imgfullMask = Get("imgfullMask");
    path.BindObject(*sceneObject.Get());
    pages.BindObject(*sceneObject.Get());
    entries.BindObject(*sceneObject.Get());
}

void HomeMenuUI::OnCreate() {
    // Comes first, since OpenLater() and the flowers read the page and the levels that it sets.
    HomeMenuUICtrl::Instance().OnInit(GetArg<bool>(0), GetArg<PageType>(1));
    GameFrameEntry::EnterHomeUI();
    imgfullMask->SetActive(true);  // until the screen is ready

    AddClick(btnStart, Bind<&HomeMenuUI::StartLevel>(this));
    AddClick(btnSetting, Bind<&HomeMenuUI::OpenSettings>(this));
    AddClick(btnAddCoin, Bind<&HomeMenuUI::OfferCoins>(this));
    HomePopUps::Instance().onGone.Add({this, [this] { CheckShowPopUI(false); }});
    NewSkinUIControl::Instance().onOfferShown.Add(Bind<&HomeMenuUI::RefreshCoinBtn>(this));
    tasks.Run(&HomeMenuUI::GreetEachDay, this);
    pages.onTurned = Bind<&HomeMenuUI::OnPageTurned>(this);
    path.onPeeked = {this, [this] { CheckShowPopUI(false); }};
    BgSkinControl::Instance().ShowOn(*Get<RawImage>("imgBg").Get(), *sceneObject.Get());
    MsgDispatcher::AddEventListener(GlobalEventType::RefreshCoinShow, Bind<&HomeMenuUI::RefreshCoinShow>(this));
    ShowDotOn("objSkinRedEff", GlobalEventType::RrfreshSkinRedPointShow);
    ShowDotOn("AchiTaskRedReportDotObj", GlobalEventType::RrfreshTaskRedPointShow);
}

void HomeMenuUI::Refresh() {
    entries.Refresh();
    NewSkinUIControl::Instance().CheckSkinUnlockRedPoint();
    TaskControl::Instance().CheckTaskRedPoint();
    // Taken out of the controller, so that a later Refresh() doesn't repeat the flight. With 100
    // coins before and 120 now, the counter shows 100 and runs to 120 when the flight calls
    // CountCoins().
    const std::optional<HomeMenuUICtrl::WonCoins> won = std::exchange(HomeMenuUICtrl::Instance().wonCoins, {});
    coins.Show(Get<Text>("texCoinNum"), won ? won->before : Purse::CurCoinNum());
    if (won) FlyCoins(won->from);
}

void HomeMenuUI::OpenLater() {
    pages.Open(HomeMenuUICtrl::Instance().directOpenPage);
    path.Load(Bind<&HomeMenuUI::ShowReadyParts>(this));
}

void HomeMenuUI::CloseBefore() {
    path.Close();
    pages.Close();
    entries.Dispose();
}

void HomeMenuUI::ShowReadyParts() {
    sceneObject->Get<WaitFrameShow>()->ShowOperaObjs(true);
    constexpr float appearing = .2f, breath = 1.2f, widest = 1.025f;
    if (!HomeMenuUICtrl::Instance().isPassLevelBack)  // after a won level the settlement uncovers them
        for (const std::string_view part : {"objLeft", "objRightLayout", "objLevelItems"})
            FadeTo(*Get(part).Get(), 0, appearing).From();
    ScaleTo(btnStart->object, widest, breath).Eased(Ease::InOutSine).Yoyo();
    // Must be set before the call below, which does nothing while it is false.
    isReady = true;
    CheckShowPopUI(false);
}

// ---- guides and pop-ups

/// Shows only one thing at a time: a guide, otherwise a waiting pop-up, otherwise a shaking jar.
void HomeMenuUI::CheckShowPopUI(bool force) {
    if (!isReady) return;
    HomePopUps& popUps = HomePopUps::Instance();
    const std::vector<BaseUI*> screens = UIModule::UIList();
    const bool isCovered = std::ranges::any_of(screens, [](const BaseUI* each) {
        return each->UINode > EUINode::UIWindow && each->UINode < EUINode::UIStory;
    });
    // `force` replaces only the test of the page; a covering screen, peeking or an open pop-up
    // still holds back guides and further pop-ups.
    const bool isHere = force || (pages.CurPage() == PageType::HomePage && !pages.IsTurning());
    const bool isFree = isHere && !isCovered && !path.IsPeeking() && !popUps.IsShowing();
    const bool isTest = AdjustToolMono::Instance().IsQuickPassTest();
    // A guide ends the choice here, and the mask goes away so that the guided button can be
    // pressed. Quick tests skip guides.
    if (isFree && !isTest && entries.ShowGuide()) return imgfullMask->SetActive(false);
    if (isFree) popUps.ShowPopUI();
    // IsShowing() is asked again, since ShowPopUI() may have opened something. While a pop-up is
    // up, the mask stays; onGone leads back here for the next one.
    imgfullMask->SetActive(popUps.IsShowing());
    if (popUps.IsShowing()) return;
    entries.CheckSavePortShake();
    if (isTest) StartLevel();
}

/// Festivals and seasons begin with a day, also while home is open.
Task<> HomeMenuUI::GreetEachDay() {
    for (Day greeted = Today();; co_await RealSeconds(1)) {
        // `continue` still runs the wait in the loop head. With day 10 greeted, a clock set back
        // to 9 brings no new greeting until day 11.
        if (Today() <= greeted) continue;  // also if the clock was set back
        greeted = Today();
        // Unlocks come first, so that the refreshed buttons already include them. CheckShowPopUI()
        // comes last, to show a pop-up that waits after the greeting.
        LevelControl::Instance().CheckModelUnlocks();
        entries.Refresh();
        HomePopUps::Instance().Greet();
        CheckShowPopUI(false);
    }
}

void HomeMenuUI::OnPageTurned() {
    if (NewSkinUI* skins = UIModule::GetUI<NewSkinUI>()) skins->HideHint();
    RefreshCoinBtn();
    CheckShowPopUI(false);
}

void HomeMenuUI::ShowCollection(CollectionSide side) {
    pages.Show(PageType::RankPage);
    // The last page may hold the ranking list instead, and then there is no such screen to tell.
    if (AchievementUI* screen = UIModule::GetUI<AchievementUI>()) screen->ShowCollection(side);
}

/// Shows a dot on an element while the message says that something there needs attention.
void HomeMenuUI::ShowDotOn(std::string_view name, std::string_view message) {
    const auto show = [dot = Get(name)](const Args* args) { dot->SetActive(args->Get<bool>()); };
    MsgDispatcher::AddEventListener(message, {this, show});
}

// ---- coins

void HomeMenuUI::RefreshCoinShow(const Args*) {
    // While coins fly, coinFly is set and the counter waits for them. CountCoins() then takes the
    // purse's current number, so changes in the meantime aren't lost.
    if (!coinFly && coins.Shown() != Purse::CurCoinNum()) CountCoins();
}

/// Lets the counter run after coins were spent or have arrived.
void HomeMenuUI::CountCoins() {
    constexpr float pulse = .16f, widest = 1.12f;
    coins.RunTo(Purse::CurCoinNum());
    // A pulse that was cut short would leave the icon enlarged, so it starts from 1 again.
    StopTweensOf(*imgIcon.Get());
    imgIcon->transform.SetScale(1);
    ScaleTo(*imgIcon.Get(), widest, pulse).Yoyo(2);
    coinFly.reset();
}

void HomeMenuUI::FlyCoins(Vec3 from) {
    objFlyCoins->transform.SetWorldPosition(from);
    coinFly.emplace(*objFlyCoins.Get(), *imgIcon.Get(), Bind<&HomeMenuUI::CountCoins>(this));
    coinFly->StartFlyCoin();
    tasks.Run(&HomeMenuUI::RingCoins, this);
}

/// Plays the sound when the first coin arrives.
Task<> HomeMenuUI::RingCoins() {
    // The time is read before the wait, so it doesn't matter if CountCoins() has reset coinFly by
    // the end of it.
    co_await RealSeconds(coinFly->minFlyTime);
    AudioCtrl::PlayAudio(AudioDefine::coinsSound);
}

/// The button leads to skins that cost coins. It is hidden if the player has all of them, or is already on a page with
/// some.
void HomeMenuUI::RefreshCoinBtn() {
    const NewSkinUIControl& skins = NewSkinUIControl::Instance();
    const bool isThere = pages.CurPage() == PageType::SkinPage && skins.NextKindToBuy(skins.curShowSkinType);
    btnAddCoin->object.Get<Image>()->SetEnabled(!isThere && !skins.IsUnlockAllCoinSkin());
}

void HomeMenuUI::OfferCoins() {
    NewSkinUIControl& skins = NewSkinUIControl::Instance();
    const SkinUIPageType offer = skins.PageWithOffers();
    // Both values describe the moment of the press, so they are read before Show() opens the
    // screen and curShowSkinType changes.
    const bool isThere = pages.CurPage() == PageType::SkinPage && skins.curShowSkinType == offer;
    const bool isOpen = UIModule::GetUI<NewSkinUI>();
    if (!pages.Show(PageType::SkinPage)) return;
    if (!isOpen) skins.curShowSkinType = offer;  // the screen opens on that page
    if (!isThere) MsgDispatcher::SendMessage(GlobalEventType::GotoAddCoin, offer);
}

// ---- leaving home

void HomeMenuUI::StartLevel() { HomeMenuUICtrl::Instance().StartGame(); }

void HomeMenuUI::OpenSettings() { UIModule::Show<SettingUI>(UI_Name::HomeMenuUI); }

}  // namespace watersort
