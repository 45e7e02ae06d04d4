/*
 * Plays the opening of the offer and passes the answer on. OpenLater unrolls the band and drops
 * the title onto it, then starts ShowPanel, which swaps the band for the panel and shows the
 * buttons last. Both steps keep their running tween in opening, so that closing the pop-up can
 * stop it.
 */
#include "watersort/extras/balms/lipstick_start_pop_ui.h"

#include "framework/screens/clicks.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/seconds.h"
#include "watersort/extras/balms/balm_series_buttons.h"
#include "watersort/extras/balms/lipstick_level_control.h"

namespace watersort {

void LipstickStartPopUI::InitializeComponent() {
    objTip = Get("objTip");
    objShow = Get("objShow");
    imgTitle = Get("imgTitle");
    imgTipTex = Get("imgTipTex");
    btnHelp = Get<Button>("btnHelp");
    texNo = Get<Button>("texNo");
}

void LipstickStartPopUI::OnCreate() {
    // The buttons stay hidden until ShowPanel has finished, so the offer can't be answered during
    // the animation.
    btnHelp->object.SetActive(false);
    texNo->object.SetActive(false);
}

void LipstickStartPopUI::OpenLater() {
    constexpr float large = 4;
    AddClick(btnHelp, Bind<&LipstickStartPopUI::OnEnterClick>(this));
    AddClick(texNo, Bind<&LipstickStartPopUI::OnDeclineClick>(this));
    const float step = ToSeconds(Setting().tipAnimT);
    // Flat in height only, so the band unrolls vertically at its full width.
    objTip->transform.SetScale({1, 0, 1});
    Sequence way;
    way.Append(ScaleTo(*objTip.Get(), 1, step).Eased(Ease::InOutQuart));
    way.Call({this, [this] {
                  imgTitle->SetActive(true);
                  // The title appears at four times its size and shrinks into place.
                  imgTitle->transform.SetScale(large);
              }});
    way.Append(ScaleTo(*imgTitle.Get(), 1, step).Eased(Ease::InOutQuart));
    opening = way.Run(*this).Then({this, [this] { tasks.Run(&LipstickStartPopUI::ShowPanel, this); }});
}

Task<> LipstickStartPopUI::ShowPanel() {
    constexpr float unrolling = .5f;
    co_await RealSeconds(ToSeconds(Setting().tipAnimHideDelay));
    objTip->SetActive(false);
    objShow->SetActive(true);
    opening = ScaleTo(*imgTipTex.Get(), 1, unrolling).Eased(Ease::Linear);
    // The unrolling isn't awaited, so this delay runs alongside it: with 2 seconds, the buttons
    // come 1.5 seconds after the panel is fully open.
    co_await RealSeconds(ToSeconds(Setting().lipModelBtnDelyT));
    btnHelp->object.SetActive(true);
    texNo->object.SetActive(true);
}

void LipstickStartPopUI::OnEnterClick() {
    CloseSelf();
    LipstickLevelControl::Instance().EnterFromPath();
}

/// The player can still enter the series by the door on the level screen.
void LipstickStartPopUI::OnDeclineClick() {
    BalmSeriesButtons::Instance().Refresh();
    CloseSelf();
}

}  // namespace watersort
