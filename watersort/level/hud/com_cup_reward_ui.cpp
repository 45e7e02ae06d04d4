/*
 * Pays and shows coins for completed tubes while a PauseHold keeps the level paused. Payment
 * happens in OnCreate, so the flight of the coins is only for show and may be cut off without
 * loss. On the path, NComCupRewardUI pays, waits for a possible ad and hands over to
 * ComCupRewardGetUI. In an endless run, ComCupRewardUI does it all and asks for the ad last.
 */
#include "watersort/level/hud/com_cup_reward_ui.h"

#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/pause/pause_hold.h"
#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"
#include "sdk/ads/ads_manager.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/levels/level_control.h"

#include <fmt/format.h>

namespace watersort {

void TubeGiftUI::OnCreate() { WhileOpen<PauseHold>(); }

void TubeGiftUI::ShowTubes() const {
    const LevelControl& levels = LevelControl::Instance();
    const int tubes = levels.Endless() ? levels.Endless()->CompletedTubes() : levels.CurLevelcomCupNum();
    Get<Text>("texTipCom")->SetWords(LangModule::GetFormat("InsertUI_comCupTip", {std::to_string(tubes)}));
}

void TubeGiftUI::ShowCoins(int coins) const { Get<Text>("texCoinNum")->SetWords(fmt::format("+{}", coins)); }

void TubeGiftUI::FlyCoins() {
    // Further presses do nothing, so the coins fly and OnCoinsFlown runs just once.
    if (std::exchange(isPressed, true)) return;
    const MainFunUI* level = MainFunUICtrl::Instance().View();
    // Without the level's screen the coins have nowhere to fly to, so the end is reached at once.
    if (!level) return OnCoinsFlown();
    flight.emplace(*Get("objFlyCoins").Get(), *level->Get("btnSetting").Get(), Bind<&TubeGiftUI::OnCoinsFlown>(this));
    flight->StartFlyCoin();
}

// ---- on the path

void NComCupRewardUI::OnCreate() {
    TubeGiftUI::OnCreate();
    ShowTubes();
    Purse::AddCoin(GetArg<int>());  // already paid here, in case the player leaves during the ad
}

void NComCupRewardUI::OpenLater() {
    AddClick(Get("imgMask"), Delegate<void()>(this, [this] {
                 if (!std::exchange(isPressed, true)) tasks.Run(&NComCupRewardUI::GoOn, this);
             }));
}

Task<> NComCupRewardUI::GoOn() {
    AdsManager& ads = AdsManager::Instance();
    const std::string placement = GetArg<std::string>();
    if (!placement.empty() && ads.IsCanShowTimerInters()) {
        // Measured in real time, since the game is paused.
        const double patience = Frame::Current().realTime + 4;  // in case the platform never answers
        // Connected before the ad is requested, so that an immediate answer isn't missed.
        ads.InterstPlayCallBack.Add({this, [this](bool hasOpened) { (hasOpened ? isAdOpen : isAdOver) = true; }});
        ads.InterstCloseCallBack.Add({this, [this] { isAdOver = true; }});
        constexpr bool pausesGame = false;
        ads.ShowTimerInterst(placement, pausesGame);
        // If the request is made at second 100, the wait ends after 104 unless the ad has opened.
        // Once it has, only its closing counts.
        co_await Until([=, this] { return isAdOver || (!isAdOpen && Frame::Current().realTime > patience); });
    }
    // This screen closes after the wait, so its pause overlaps that of the next screen.
    co_await UIModule::Show<ComCupRewardGetUI>(GetArg<int>()).Await();
    CloseSelf();
}

void ComCupRewardGetUI::OnCreate() {
    TubeGiftUI::OnCreate();
    ShowCoins(GetArg<int>());
}

void ComCupRewardGetUI::OpenLater() { AddClick(Get<Button>("btnContinue"), Bind<&ComCupRewardGetUI::FlyCoins>(this)); }

// ---- in an endless run

void ComCupRewardUI::OnCreate() {
    TubeGiftUI::OnCreate();
    ShowTubes();
    ShowCoins(GetArg<int>());
    Purse::AddCoin(GetArg<int>());
}

void ComCupRewardUI::OpenLater() {
    AddClick(Get("imgMask"), Delegate<void()>(this, [this] {
                 // Must come before FlyCoins, which sets isPressed; later taps stay silent.
                 if (!isPressed) AudioCtrl::PlayAudio(AudioDefine::btnSound);
                 FlyCoins();
             }));
}

void ComCupRewardUI::OnCoinsFlown() {
    constexpr bool pausesGame = false;
    AdsManager::Instance().ShowTimerInterst(GetArg<std::string>(), pausesGame);
    CloseSelf();
}

}  // namespace watersort
