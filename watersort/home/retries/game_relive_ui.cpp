/*
 * Offers more pours for coins or a video before the level counts as lost. OnCreate makes the
 * offer, listens for coin changes and lays out the tip, while Refresh fills in numbers and
 * pictures. Two coin buttons share one place in the logic: RefreshCoinShow shows the one that fits
 * the player's coins. Taking the offer closes the pop-up through the base class, and the exit
 * withdraws it and fails the level.
 */
#include "watersort/home/retries/game_relive_ui.h"

#include "framework/language/lang_module.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/global_event_type.h"
#include "watersort/home/retries/second_chance.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/skins/new_skin_ui.h"
#include "watersort/player/skins/new_skin_ui_control.h"
#include "watersort/player/tips/tip_ui.h"

#include <iterator>

namespace watersort {

namespace {

/// Returns the x position of the image in the sentence, and the y position of the text.
Vec2 TipPlace(ELangType language) {
    // Indexed by the value of the language, so the entries must keep the order of ELangType. A new
    // language in the middle needs its entry at the same position.
    constexpr Vec2 places[] = {
        {410, 26}, {410, 26}, {410, 16}, {380, 18}, {380, 16}, {400, 18}, {360, 18}, {420, 18},  // ZH_CN to Fr
        {376, 16}, {446, 16}, {410, 20}, {376, 16}, {430, 17}, {270, 18}, {450, 18}, {360, 16},  // Po to Th
    };
    constexpr Vec2 others{410, 20};
    // Value 3 gives {380, 18}, while 16 is past the end and gives {410, 20}. A negative value
    // becomes a huge size_t and also ends up with the default.
    return size_t(language) < std::size(places) ? places[size_t(language)] : others;
}
}  // namespace

void GameReliveUI::InitializeComponent() {
    obj = Get("obj");
    objTip = Get("objTip");
    imgIcon = Get("imgIcon");
    texAddStep = Get<Text>("texAddStep");
    texCupNum = Get<Text>("texCupNum");
    texCupTipLeft = Get<Text>("texCupTipLeft");
    texNeedCoinNum = Get<Text>("texNeedCoinNum");
    texNeedCoinNumGray = Get<Text>("texNeedCoinNumGray");
    texCoinNum = Get<Text>("texCoinNum");
    btnRelive = Get<Button>("btnRelive");
    btnReliveNoCoin = Get<Button>("btnReliveNoCoin");
    btnExit = Get<Button>("btnExit");
    btnReliveAD = Get<UIVideoBtn>("btnReliveAD");
}

void GameReliveUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    SecondChance::Instance().Offer(Setting().reliveStepCoinNum,
                                   Bind<&MainFunUICtrl::Relive>(&MainFunUICtrl::Instance()));
    // The pop-up stays open when OnNoCoinClick shows the skin screen, so coins gained there reach
    // it through this message.
    MsgDispatcher::AddEventListener(GlobalEventType::RefreshCoinShow,
                                    {this, [this](const Args*) { RefreshCoinShow(); }});
    FitTip();
}

/// Lays out a sentence with an image in it. The two halves of the text get the width that the image leaves.
void GameReliveUI::FitTip() const {
    const Vec2 place = TipPlace(LangModule::LangType());
    Transform& icon = imgIcon->transform;
    icon.SetAnchoredPosition({place.x, icon.AnchoredPosition().y});
    for (const Ref<Text>& words : {texCupNum, texCupTipLeft}) words->transform.SetAnchoredPosition({0, place.y});
    // The x of the icon is taken as its middle. With x at 410, an icon 80 wide and a tip 800 wide,
    // the left text gets 370 and the right one 800 - 370 - 80 = 350, which fills the tip exactly.
    const float left = place.x - icon.Width() / 2;
    texCupNum->transform.SetWidth(left);
    texCupTipLeft->transform.SetWidth(objTip->transform.Width() - left - icon.Width());
}

void GameReliveUI::Refresh() {
    const CupCtrl& board = CupCtrl::Instance();
    // With 12 cups needed and 9 completed, the tip asks for 3 more.
    const int missing = board.NeededCups() - board.CompletedCups();
    texCupNum->SetWords(LangModule::GetFormat("ReliveUI_cupTip", {std::to_string(missing)}));
    // An empty name means there is no picture to show, and the icon keeps its current one.
    if (const std::string_view done = board.Done().one; !done.empty()) SetSpriteNow(Get<Image>("imgIcon"), done);
    const std::string price = std::to_string(Setting().reliveStepCoinNum);
    texNeedCoinNum->SetWords(price);
    texNeedCoinNumGray->SetWords(price);
    texAddStep->SetWords("+" + std::to_string(Setting().reliveAddStep));
    RefreshCoinShow();
}

void GameReliveUI::RefreshCoinShow() {
    const bool canAfford = SecondChance::Instance().CanAfford();
    texCoinNum->SetWords(std::to_string(Purse::CurCoinNum()));
    // Exactly one of the two is visible. CanAfford uses the price from Offer, so OnCreate has to
    // run before this.
    btnRelive->object.SetActive(canAfford);
    btnReliveNoCoin->object.SetActive(!canAfford);
}

void GameReliveUI::AfterOpenAnim() {
    AddClick(btnExit, Bind<&GameReliveUI::OnExitClick>(this));
    BindOffer(btnRelive, btnReliveAD);
    AddClick(btnReliveNoCoin, Bind<&GameReliveUI::OnNoCoinClick>(this));
}

void GameReliveUI::OnExitClick() {
    // Withdrawn before the level fails, so that a video ending late can't revive a lost level.
    SecondChance::Instance().Withdraw();
    CloseSelf();
    LevelControl::Instance().GameFail();
}

/// Opens the skin screen, which has a video for coins, unless the player has all skins that cost coins.
void GameReliveUI::OnNoCoinClick() {
    NewSkinUIControl& skins = NewSkinUIControl::Instance();
    if (skins.IsUnlockAllCoinSkin()) return ShowTips(LangModule::Get("SkinUI_LackCoinTip"));
    // The skin screen gets its page through this shared field, so it is set before the screen is
    // shown.
    skins.curShowSkinType = skins.PageWithOffers();
    constexpr bool hasOwnBackground = true;
    UIModule::Show<NewSkinUI>(nullptr, nullptr, hasOwnBackground);
}

}  // namespace watersort
