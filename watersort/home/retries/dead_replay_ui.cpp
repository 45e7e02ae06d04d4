/*
 * Offers one prop for a board that is stuck, next to a restart and an exit. OnCreate picks the
 * prop and hands its price and the function that grants it to SecondChance, which the coin and
 * video buttons then use. Restart and exit both withdraw the offer first, so a video that ends
 * later gives nothing.
 */
#include "watersort/home/retries/dead_replay_ui.h"

#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/home/retries/restart_pop_ups.h"
#include "watersort/home/retries/second_chance.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/items/item_look.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/levels/level_control.h"

namespace watersort {

namespace {
// Needs only the level's controls and not the pop-up, so it also works after the pop-up has
// closed. Whatever isn't AddTap adds a cup.
void GrantProp(ItemType prop) {
    GameReports::ReportActivityReward(ActivityLevelType::DeadReplay, int(prop));
    MainFunUICtrl& level = MainFunUICtrl::Instance();
    if (prop == ItemType::AddTap)
        level.tapItemControl.UseDirect(1, false);
    else
        level.addCupItemControl.AddOneCup(true);
}

/// Returns the prop to offer. A tap is only useful if the board has taps and none is open yet.
ItemType PropForBoard() {
    // Without taps, or with a tap already open, the answer is AddCup. Only a board with taps that
    // are all closed leaves the choice to LevelControl.
    const CupCtrl& board = CupCtrl::Instance();
    return board.HasTaps() && !board.IsTapReady() ? LevelControl::Instance().GetReplayProp() : ItemType::AddCup;
}
}  // namespace

void DeadReplayUI::InitializeComponent() {
    obj = Get("obj");
    imgIcon = Get<Image>("imgIcon");
    imageCoin = Get<Image>("ImageCoin");
    texCoinNum = Get<Text>("texCoinNum");
    coinNum = Get<Text>("coinNum");
    replayText = Get<Text>("replayText");
    btnCoinGet = Get<Button>("btnCoinGet");
    btnExit = Get<Button>("btnExit");
    btnAdGet = Get<UIVideoBtn>("btnAdGet");
}

void DeadReplayUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    // Chosen once and copied into the help, so that the icon and the prop granted later agree even
    // if the board changes meanwhile.
    const ItemType prop = PropForBoard();
    SecondChance& chance = SecondChance::Instance();
    chance.Offer(Setting().replayAddPropCoinPrice, {&chance, [prop] { GrantProp(prop); }});

    SetSprite(imgIcon, MainFunUICtrl::Instance().Prop(prop)->IconName(), LookOf(prop).atlas);
    // Has to follow Offer, because CanAfford compares the coins with the price set there.
    ShowPrice();
}

void DeadReplayUI::ShowPrice() {
    texCoinNum->SetWords(std::to_string(Purse::CurCoinNum()));
    coinNum->SetWords(std::to_string(Setting().replayAddPropCoinPrice));
    // Having exactly the price is enough: at a price of 100, 100 coins keep the button as it is,
    // and 99 turn it gray and deaf to taps.
    if (SecondChance::Instance().CanAfford()) return;
    Image* button = btnCoinGet->object.Get<Image>();
    SetSprite(button, "mvx_bth_05", "PublickBtn");
    SetSprite(imageCoin, "jb_d2", "PublickBK");
    button->takesTaps = false;
}

void DeadReplayUI::AfterOpenAnim() {
    BindOffer(btnCoinGet, btnAdGet);
    AddClick(replayText, Bind<&DeadReplayUI::OnReplayClick>(this));
    AddClick(btnExit, Bind<&DeadReplayUI::OnExitClick>(this));
}

void DeadReplayUI::OnReplayClick() {
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    SecondChance::Instance().Withdraw();  // so that the player can't pay for the old board until it is reset
    constexpr bool withAd = true;
    // The pop-up stays open until the restart reports back through OnRestarted, which replaces it
    // with a short message.
    MainFunUICtrl::Instance().RestartLevel(Bind<&DeadReplayUI::OnRestarted>(this), withAd);
}

void DeadReplayUI::OnRestarted() {
    CloseSelf();
    UIModule::Show<ContinueGameUI>();
}

void DeadReplayUI::OnExitClick() {
    SecondChance::Instance().Withdraw();
    MainFunUICtrl::Instance().ShowNoWayTip();
    CloseSelf();
}

}  // namespace watersort
