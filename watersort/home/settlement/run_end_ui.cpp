/*
 * Runs a result screen from the payment to the exit. OnCreate books the reward before ShowReward,
 * which reads the amounts from Paid(). The clicks are connected after the opening animation, and
 * both the buttons and a paid video end in LeaveOnce.
 */
#include "watersort/home/settlement/run_end_ui.h"

#include "engine/ui/image.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/home/menu/home_menu_ui_ctrl.h"
#include "watersort/home/settlement/game_settle_ui_ctrl.h"
#include "watersort/player/levels/level_control.h"

#include <fmt/format.h>

namespace watersort {

void RunEndUI::InitializeComponent() {
    obj = Get("obj");
    btnRatioCoinAD = Get<UIVideoBtn>("btnRatioCoinAD");
}

void RunEndUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    AudioCtrl::CloseBgAudio();
    AudioCtrl::PlayAudio(AudioDefine::passLevelSound);
    Book();
    ShowReward();
}

bool RunEndUI::Has(std::string_view name) const { return sceneObject->FindBelow(name); }

void RunEndUI::ShowReward() {
    const GameSettleUICtrl::Payment& paid = Settlement().Paid();
    if (const std::string tip = Tip(); !tip.empty()) Get<Text>("texTip")->SetWords(tip);
    Get<Text>("texCoinNum")->SetWords(fmt::format("+{}", paid.coins));
    Get("objbtnRatioCoinAD")->SetActive(paid.coins > 0);
    if (Has("texRatioCoin")) {
        // This is the new total, not the extra: 50 coins with a ratio of 2 show +100.
        Get<Text>("texRatioCoin")->SetWords(fmt::format("+{}", paid.coins * Ratio()));
        Get<Text>("texRatio")->SetWords(LangModule::GetFormat("GameSettleUI_Get", {std::to_string(Ratio())}));
    }
    // Templates without the jar are finished here.
    if (!Has("imgPig")) return;
    SetSprite(Get<Image>("imgPig"), paid.isJarFull ? "icon-jar-full" : "icon-jar");
    Get<Text>("texPigCoinNum")
        ->SetWords(paid.isJarFull ? LangModule::Get("GameSettleUI_SavePortFill") : fmt::format("+{}", paid.jarCoins));
}

void RunEndUI::AfterOpenAnim() {
    AddClick(Get<Button>(buttons.next), Bind<&RunEndUI::OnNextClick>(this));
    AddClick(Get<Button>(buttons.close), Bind<&RunEndUI::OnNextClick>(this));
    btnRatioCoinAD->playCallbacks.Add(Bind<&GameSettleUICtrl::OnRatioVideo>(&Settlement()));
    Settlement().pickedRatio = Ratio();
    Settlement().onRatioVideoOver = Bind<&RunEndUI::OnVideoOver>(this);
}

void RunEndUI::OnNextClick() { LeaveOnce(Get("objCoin")); }

// After an unpaid video the screen stays, so the player can still go on with the coins already
// booked.
void RunEndUI::OnVideoOver(bool isPaid) {
    if (isPaid) LeaveOnce(&btnRatioCoinAD->object);
}

/// Leaves the screen. At home, the coins fly to the counter from the position of `coinSource`.
void RunEndUI::LeaveOnce(const Ref<Object>& coinSource) {
    // The flag is set and its old value tested in one step, so a click and a finished video can't
    // both leave.
    if (std::exchange(isLeaving, true)) return;
    // wonCoins must be set before Leave goes home; without a gain it isn't touched.
    if (Settlement().Paid().coins > 0)
        HomeMenuUICtrl::Instance().wonCoins = {Settlement().Paid().before, coinSource->transform.WorldPosition()};
    Leave();
}

void RunEndUI::Leave() { LevelControl::Instance().ExitModel(LevelExit::Home); }

}  // namespace watersort
