/*
 * Explains the sticks in a bubble that disappears after a set time. Each time a level is shown,
 * Refresh hides the bubble and asks TakeTip, which also records that the tip was used. Only then
 * does Show run, and the end of the level cancels it.
 */
#include "watersort/extras/sticks/stick_tip.h"

#include "engine/ui/text.h"
#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/sticks/stick_item_ctrl.h"
#include "watersort/extras/sticks/stick_level_control.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/player/levels/level_control.h"

namespace watersort {

namespace {
bool IsOnPath() { return LevelControl::Instance().CurLevelModelType == LevelModelType::NormalModel; }
}  // namespace

StickTip::StickTip() {
    MainFunUICtrl::Instance().onLevelShown.Add(Bind<&StickTip::Refresh>(this));
    MainFunUICtrl::Instance().onLevelOver.Add({this, [this] { tip.Cancel(); }});
}

void StickTip::Refresh() {
    const MainFunUI* screen = MainFunUICtrl::Instance().View();
    if (!screen) return;
    // A cancelled Show doesn't reach its last line, so a bubble left from the level before is
    // hidden here.
    screen->Get("objStickModelTip")->SetActive(false);
    // The order matters: TakeTip uses up the tip, so it must not be called for a level without
    // sticks.
    if (StickKind().IsWanted() && TakeTip()) tip.Run(&StickTip::Show, this);
}

bool StickTip::TakeTip() {
    if (IsOnPath()) {
        // The exchange sets the flag and returns its old value. The first call gets false and goes
        // on to save; later calls get true and stop here.
        if (std::exchange(LevelControl::Instance().Data().isHaveShowStickModel, true)) return false;
        DataManagerPool::Instance().SaveSoon();
        return true;
    }
    if (!StickLevelControl::Instance().IsGuiding()) return false;
    // Ending the guide makes this the only tip in the bead garden.
    StickLevelControl::Instance().EndGuide();
    return true;
}

Task<> StickTip::Show() {
    const MainFunUI& screen = *MainFunUICtrl::Instance().View();
    screen.Get<Text>("texStickModel")
        ->SetWords(LangModule::Get(IsOnPath() ? "StickLevel_FShowTip01" : "StickLevel_FShowTip02"));
    const Ref<Object> bubble = screen.Get("objStickModelTip");
    bubble->SetActive(true);
    co_await RealSeconds(Setting().afterHideStickTip);
    bubble->SetActive(false);
}

}  // namespace watersort
