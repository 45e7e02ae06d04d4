// Parts of the in-level screen beside the board: the progress towards a gift, the pour speed, and hints.
#include "engine/platform/input.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/speed/three_ratio_ui_control.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/ads/ad_control.h"
#include "watersort/player/levels/level_control.h"

#include <fmt/format.h>

namespace watersort {

// ---- completed tubes

void MainFunUI::RefreshInitComCupShow() {
    AdControl& ads = AdControl::Instance();
    const int needed = CupCtrl::Instance().NeededCups();
    ads.CheckShowMvxGamingInsertControlInsertAD(CupCtrl::Instance().CompletedCups(), needed);
    objComPro->SetActive(ads.CheckIsShowPro());
    Get<Text>("texInsertCupNum")->SetWords(fmt::format("X{}", ads.CompletedTubes().tubes));
    Get<Text>("texAllCupNum")->SetWords(fmt::format("X{}", needed));
    ShowComCupPro();
}

/// The bar is half full when the gift is reached, and full at the end of the level.
void MainFunUI::ShowComCupPro() {
    constexpr float fullWidth = 482, seconds = .2f;
    const CupCtrl& board = CupCtrl::Instance();
    const int gift = AdControl::Instance().CompletedTubes().tubes, all = board.NeededCups();
    if (!objComPro->IsActive() || gift <= 0 || gift >= all) return;
    const int completed = board.CompletedCups();
    const float share = completed <= gift ? .5f * float(completed) / float(gift)
                                          : .5f + .5f * float(completed - gift) / float(all - gift);
    KillTween(filling);
    if (completed == 0)
        imgComProV->transform.SetWidth(0);
    else
        filling = WidthTo(*imgComProV.Get(), share * fullWidth, seconds).Eased(Ease::Linear);
    imgInsertCupNumLig->SetAlpha(completed >= gift ? 1 : 0);
    imgAllCupNumLig->SetAlpha(completed >= all ? 1 : 0);
}

// ---- pouring faster for a while

void MainFunUI::RefreshThreeRatioShow() {
    constexpr size_t patience = 2;  // pours
    const ThreeRatioUIControl& speed = ThreeRatioUIControl::Instance();
    const int left = speed.CurTimeCount();
    const bool isOffered = speed.IsUnlock() && CupCtrl::Instance().Record().Steps().size() <= patience;
    objThreeRatio->SetActive(left > 0 || isOffered);
    if (left == std::exchange(shownBoost, left)) return;
    Get("btnThreeRatio")->SetActive(left == 0);
    Get("objThreeTimeCount")->SetActive(left > 0);
    Get<Text>("texThreeRatTimeCount")->SetWords(GetMinSecStr(left, false));
}

void MainFunUI::btnThreeRatio_Click() {
    if (!CupCtrl::Instance().CheckWaterOperateIsOver()) return;
    UIModule::Open("ThreeRatioPopUI");
}

// ---- hint to restart a lost board

void MainFunUI::ShowRestartTip(std::string_view bubble, float delay, float pause) {
    HideRestartTip();
    restartTip.Run(&MainFunUI::PointAtRestart, this, std::string(bubble), delay, pause);
}

/// A bubble that is shown only once stays until the player presses anything.
Task<> MainFunUI::PointAtRestart(std::string bubble, float delay, float pause) {
    constexpr float shown = 2;
    co_await Seconds(delay);
    do {
        Get(bubble)->SetActive(true);
        if (pause > 0)
            co_await Seconds(shown);
        else
            co_await Until([] { return Input::Instance().WentDown(); });
        Get(bubble)->SetActive(false);
        co_await Seconds(pause);
    } while (pause > 0);
}

void MainFunUI::HideRestartTip() {
    restartTip.Cancel();
    for (const std::string_view bubble : {"objRestartTip", "objRestartGuideTip"}) Get(bubble)->SetActive(false);
}

// ---- the ring around the settings button

void MainFunUI::StartQuickPassGuide() { objSettingGuide->SetActive(true); }

void MainFunUI::StopQuickPassGuide() {
    if (!objSettingGuide->IsActive()) return;
    objSettingGuide->SetActive(false);
    LevelControl::Instance().Data().isComQucikPassGuide = true;
}

}  // namespace watersort
