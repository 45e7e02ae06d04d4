/*
 * Shows the results of endless runs and pays for them, and lets the player shuffle a board. Both
 * result screens work in the same order: Book() takes the tube count from the running mode, keeps
 * it in `tubes` and pays the coins, and Tip() later builds its text from that member. Tip()
 * therefore needs Book() to have run first. Which kind of run is over is decided by whose
 * Running() returns something.
 */
#include "watersort/extras/endless/endless_screens.h"

#include "common/widgets/banner.h"
#include "framework/language/lang_module.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/pause/pause_hold.h"
#include "framework/screens/clicks.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/extras/endless/endless_forms.h"
#include "watersort/global_event_type.h"
#include "watersort/home/menu/home_menu_ui_ctrl.h"
#include "watersort/home/settlement/game_settle_ui_ctrl.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/levels/level_control.h"

namespace watersort {

namespace {
// Without a completed tube there is no number to fill in, so a separate text replaces the given
// one.
std::string TipOf(int tubes, std::string_view words) {
    return tubes > 0 ? LangModule::GetFormat(words, {std::to_string(tubes)}) : LangModule::Get("EndlessGS_TipZ");
}
}  // namespace

// ---- a run with a clock

void GameSettle_EndLessUI::Book() {
    EndLessTLevelControl& mode = *EndLessTLevelControl::Running();
    tubes = mode.ComCups();
    GameReports::ReportLevelSucceed();
    const int jarCoins = mode.FinishRun();
    GameSettleUICtrl::Instance().PayRun(tubes * Setting().endlessLevelCoinP, jarCoins);
}
int GameSettle_EndLessUI::Ratio() const { return Setting().endlessLevelCoinRatio; }
std::string GameSettle_EndLessUI::Tip() const { return TipOf(tubes, "EndlessGS_Tip"); }

// ---- a run without a clock, or all runs with one

void EndLessEndUI::OnCreate() {
    RunEndUI::OnCreate();
    Banner::Instance().ShowWith(sceneObject);
}

// Runs without a clock are tested first and have their own price per tube. If neither mode is
// running, `tubes` stays 0 and so does the payment. With a price of 5, for example, 12 tubes pay
// 60 coins.
void EndLessEndUI::Book() {
    int coinsPerTube = Setting().endlessLevelLimTCoinP;
    if (EndlessLevelControl* run = EndlessLevelControl::Running()) {
        tubes = run->ComCups();
        run->ForgetRun();
    } else if (EndLessTLevelControl* runs = EndLessTLevelControl::Running()) {
        tubes = runs->TakeUnpaidTubes();
        coinsPerTube = Setting().endlessEndCoinP;
    }
    GameSettleUICtrl::Instance().PayRun(tubes * coinsPerTube, 0);
}

// Makes the same choice as Book(), so that price and ratio belong to the same kind of run. Change
// both together.
int EndLessEndUI::Ratio() const {
    return EndlessLevelControl::Running() ? Setting().endlessLevelLimTCoinRatio : Setting().endlessEndCoinRatio;
}
std::string EndLessEndUI::Tip() const { return TipOf(tubes, "EndlessEnd_Tip"); }

/// After runs with a clock, the screen is already shown at home.
void EndLessEndUI::Leave() {
    if (EndlessLevelControl* run = EndlessLevelControl::Running()) {
        if (!run->TakeRestart()) return RunEndUI::Leave();
        HomeMenuUICtrl::Instance().wonCoins.reset();  // the coins don't fly home
        CloseSelf();
        return LevelControl::Instance().ExitModel(LevelExit::PlayOn);
    }
    HomeMenuUICtrl::Instance().wonCoins.reset();  // the player is already at home
    MsgDispatcher::SendMessage(GlobalEventType::RefreshCoinShow);
    AudioCtrl::PlayBgAudio();
    CloseSelf();
}

// ---- shuffling

void EndlessRestartPopUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    WhileOpen<PauseHold>();
    // The pop-up needs an active run without a clock, both here and in Shuffle().
    const int left = EndlessLevelControl::Running()->CurRestartTimes();
    Get<Text>("texTimeTip")->SetWords(LangModule::GetFormat("EndlessRestartUI_DescT", {std::to_string(left)}));
    // This is the only check of the remaining shuffles on this screen, since Shuffle() doesn't
    // count them.
    Get<Button>("btnRestart")->SetUsable(left > 0);
}

void EndlessRestartPopUI::AfterOpenAnim() {
    AddClick(Get<Button>("btnClose"), Bind<&EndlessRestartPopUI::CloseSelf>(this));
    AddClick(Get<Button>("btnBackGame"), Bind<&EndlessRestartPopUI::CloseSelf>(this));
    AddClick(Get<Button>("btnRestart"), Bind<&EndlessRestartPopUI::Shuffle>(this));
}

void EndlessRestartPopUI::Shuffle() {
    CloseSelf();
    EndlessLevelControl::Running()->Shuffle();
}

}  // namespace watersort
