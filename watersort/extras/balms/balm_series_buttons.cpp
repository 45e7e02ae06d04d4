/*
 * Controls the doors between the main path and the balm series, and the progress bar of the
 * series. Refresh puts everything into its resting state for the current mode and attaches the
 * click handlers. A click goes to GoThrough, which plays the door animation and then either
 * changes the level or calls Refresh to restore the door.
 */
#include "watersort/extras/balms/balm_series_buttons.h"

#include "engine/ui/text.h"
#include "framework/screens/clicks.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/extras/balms/lipstick_level_control.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/player/levels/level_control.h"

#include <fmt/format.h>

namespace watersort {

namespace {
constexpr float doorWidth = 200;

/// Shows the balm on the door to the series, pulsing or still.
void ShowBalm(const MainFunUI& screen, bool isAlive) {
    screen.Get("imgEnterLipE")->SetActive(!isAlive);
    screen.Get("imgEnterLipS")->SetActive(isAlive);
}
}  // namespace

BalmSeriesButtons::BalmSeriesButtons() {
    MainFunUICtrl::Instance().onLevelShown.Add(Bind<&BalmSeriesButtons::Refresh>(this));
}

void BalmSeriesButtons::Refresh() {
    // The screen may not exist yet when the series changes.
    if (!MainFunUICtrl::Instance().View()) return;
    const MainFunUI& screen = *MainFunUICtrl::Instance().View();
    const LipstickLevelControl& series = LipstickLevelControl::Instance();
    const LevelModelType mode = LevelControl::Instance().CurLevelModelType;
    const bool isInSeries = mode == LevelModelType::LipstickLevel;
    // Has to come before the widths are reset, or a running animation would go on changing them.
    KillTween(shutting);
    ShowBalm(screen, false);

    const auto show = [&](std::string_view name, bool isShown, void (*there)()) {
        const Ref<Object> button = screen.Get(name);
        button->SetActive(isShown);
        button->transform.SetWidth(doorWidth);
        // The handler keeps `name` as a view, so it must refer to text that outlives the button,
        // such as the literals below.
        AddClick(button, Delegate<void()>(this, [this, name, there] { GoThrough(name, there); }));
    };
    // The way in is offered only from the normal path, and only once the series has started.
    show("btnEnterLipModel", series.IsAlreadyStart() && mode == LevelModelType::NormalModel,
         [] { LipstickLevelControl::Instance().EnterFromPath(); });
    show("btnExitLipModel", isInSeries, [] { LevelControl::Instance().ExitModel(LevelExit::Home); });

    constexpr float fullWidth = 482;
    // The current level is not finished yet, so it is not counted. On level 4 of 10 the text is
    // "3/10" and the bar is 144.6 wide. The minimum of 1 avoids a division by zero.
    const int done = series.CurLevelIndex() - 1, all = std::max(series.LevelNum(), 1);
    screen.Get("objLipstickPro")->SetActive(isInSeries);
    screen.Get("imgComLipstickProV")->transform.SetWidth(fullWidth * float(done) / float(all));
    screen.Get<Text>("texLipstickLevelPro")->SetWords(fmt::format("{}/{}", done, all));
}

void BalmSeriesButtons::GoThrough(std::string_view button, void (*there)()) {
    // Ignores further clicks on either door, so the level can't be switched twice.
    if (shutting.IsRunning()) return;
    constexpr float wide = 250, seconds = .25f;
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    const MainFunUI& screen = *MainFunUICtrl::Instance().View();
    Object& door = *screen.Get(button).Get();
    ShowBalm(screen, true);
    // The door grows from 200 to 250 and then shrinks to 0, in half a second altogether.
    Sequence way;
    way.Append(WidthTo(door, wide, seconds).Eased(Ease::InExpo));
    way.Append(WidthTo(door, 0, seconds).Eased(Ease::InExpo));
    // The player stays if the level was won or ran out of pours during the animation.
    shutting =
        way.Run(door).Then({this, [this, there] { MainFunUICtrl::Instance().IsFullMask() ? Refresh() : there(); }});
}

}  // namespace watersort
