/*
 * Connects the board, the props and the level screen. Events from the board save the level and
 * cancel a search that has become outdated; once everything is at rest, CheckCurLevelIsHaveWay()
 * starts a new search, whose answer arrives in OnSolutionResult(). That either clears the warning
 * or tells the player that the level is lost. With the quick finish on, the same check plays a
 * free hint instead, and the pour of that hint leads back to the check. Restarting and closing
 * both cancel the search and reset the props.
 */
#include "watersort/level/hud/main_fun_ui_ctrl.h"

#include "engine/ui/input_block.h"
#include "framework/log/c_log.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/screens/utility_helper.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/speed/quick_pass.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/ads/ad_control.h"
#include "watersort/player/items/item_config.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/levels/level_control.h"

#include <fmt/format.h>

#include <algorithm>

namespace watersort {

// The handlers belong to the controller and not to a screen, so those that need the screen ask
// View() and must cope with nullptr.
MainFunUICtrl::MainFunUICtrl() {
    CupCtrl& board = CupCtrl::Instance();
    board.onPour.Add(Bind<&MainFunUICtrl::OnPour>(this));
    board.onCupCompleted.Add(Bind<&MainFunUICtrl::OnCupCompleted>(this));
    board.onArrived.Add(Bind<&MainFunUICtrl::OnBoardChanged>(this));
    board.onRest.Add(Bind<&MainFunUICtrl::OnRest>(this));
    QuickPass::Instance().onSwitched.Add(Bind<&MainFunUICtrl::OnQuickPass>(this));
}

// The cast isn't checked at run time, so LevelScreen() must return a MainFunUI or nullptr.
MainFunUI* MainFunUICtrl::View() const { return static_cast<MainFunUI*>(UtilityHelper::LevelScreen()); }

// ---- props

MainFunPropControl* MainFunUICtrl::Prop(ItemType type) {
    const auto found = std::ranges::find(props, type, &MainFunPropControl::propType);
    return found == props.end() ? nullptr : *found;
}

std::vector<MainFunPropControl*> MainFunUICtrl::PropsOnBar() {
    std::vector<MainFunPropControl*> onBar;
    for (ItemType type : MainfunItemSortList()) {
        // In some variants the shuffle replaces the tap.
        if (Features().isUseReTap && type == ItemType::RearrItem) continue;
        // Comes after the test that skips the shuffle's own place, so the shuffle appears once, in
        // the place of the tap. The next test then no longer applies to it, and it is offered even
        // on boards without taps.
        if (Features().isUseReTap && type == ItemType::AddTap) type = ItemType::RearrItem;
        if (type == ItemType::AddTap && !CupCtrl::Instance().HasTaps()) continue;
        MainFunPropControl* prop = Prop(type);
        if (!prop) continue;
        prop->CheckUnlockItem();
        if (prop->IsUnlock()) onBar.push_back(prop);
    }
    return onBar;
}

// Call it after the board has been reset or cleared: UseOver() of the tap and of the extra tube
// doesn't just clear their flags, but reads them again from the board and the player's record.
void MainFunUICtrl::InitMainFunProItem() {
    canPopEndUI = true;
    isBoardNew = false;
    search.Cancel();
    for (MainFunPropControl* prop : props) prop->UseOver();
}

void MainFunUICtrl::OnBoardChanged() {
    isBoardNew = true;
    // The search was started for the previous arrangement, so its answer would no longer fit.
    search.Cancel();
    LevelControl::Instance().SaveCurLevelCups();
    if (MainFunUI* view = View()) view->ShowComCupPro();
    CheckCurLevelIsHaveWay();
}

void MainFunUICtrl::ShowBenchText(const std::string& text, bool isBrief) {
    if (MainFunUI* view = View()) view->RefreshLvStateTip(!text.empty(), text, isBrief);
}
void MainFunUICtrl::PlayReRankEff() {
    if (MainFunUI* view = View()) view->PlayReRankEff();
}

// ---- the board

void MainFunUICtrl::OnPour(const Step& step) {
    isBoardNew = true;
    search.Cancel();
    if (step.type == PushWaterType::TapPush) tapItemControl.UseOver();
    LevelControl& levels = LevelControl::Instance();
    // Pours made by a hint aren't counted, and neither are those in modes without a limit on
    // pours.
    if (!tipItemControl.isStartUse && levels.CurMode() && levels.CurMode()->style.countsSteps) ++levels.step_NoItemNum;
    levels.SaveCurLevelCups();
    QuickPass::Instance().CheckCanPassLevelCom();
}

void MainFunUICtrl::OnQuickPass() {
    if (MainFunUI* view = View()) view->RefreshQuickMask();
    // Starts the first free hint. Each further one follows when the previous pour has ended and
    // OnBoardChanged() checks again.
    if (QuickPass::Instance().startQuickPass) CheckCurLevelIsHaveWay();
}

/// An ad may be shown, or the gift for completed tubes.
void MainFunUICtrl::OnCupCompleted() {
    const CupCtrl& board = CupCtrl::Instance();
    AdControl& ads = AdControl::Instance();
    ads.CheckShowMvxGamingInsertControlInsertAD(board.CompletedCups(), board.NeededCups());
    ads.ShowMvxGamingInsertControlInsertAD();
    if (MainFunUI* view = View()) view->ShowComCupPro();
    if (!board.IsLevelCom()) ads.ShowCupComInsertADByTime();
}

void MainFunUICtrl::OnRest() {
    if (CupCtrl::Instance().IsLevelCom()) return QuickPass::Instance().StopQuickPass();
    // Catches up on a check that was refused while water was flowing. Without the flag, an
    // unchanged board would be searched again at every rest.
    if (isBoardNew) CheckCurLevelIsHaveWay();
}

// ---- restart

void MainFunUICtrl::RestartLevel(Delegate<void()> done, bool withAd) {
    // Sets the flag and tests its old value in one go, so a second press during the wait for the
    // ad does nothing. Restart() or CloseMainFunUIBefore() clears it.
    if (std::exchange(isStartRestart, true)) return;
    tasks.Run(&MainFunUICtrl::Restart, this, std::move(done), withAd);
}

Task<> MainFunUICtrl::Restart(Delegate<void()> done, bool withAd) {
    constexpr float untilAdStands = .5f;
    LevelControl& levels = LevelControl::Instance();
    AdControl& ads = AdControl::Instance();
    if (levels.CurLevelModelType == LevelModelType::NormalModel) {
        levels.RecodeCurRestartNum();
        levels.Data().isOncePassLv = false;
    }
    GameReports::ReportGameQuit();
    if (withAd) {
        const InputBlock block;  // so that the player doesn't spend a prop on a board that is about to be reset
        ads.ShowInsertAD(true, false);
        co_await RealSeconds(untilAdStands);
    }
    // Looked up only after the wait, during which the screen may have gone.
    MainFunUI* view = View();
    if (!view) co_return;

    CLog::Log(fmt::format("开始重置:{}", isStartRestart));
    CupCtrl::Instance().ResetAllCups();
    InitMainFunProItem();
    levels.InitStepData();
    levels.SaveCurLevelCups();
    ads.CountLevelStart();
    view->OnRestarted();
    onRestarted();
    // Cleared before `done`, since RestartLevel() and the check for a solution both refuse to work
    // while it is set.
    isStartRestart = false;
    done();
    GameReports::ReportStartLeve();  // only here, since `done` closes the pop-up that has paused the game
}

void MainFunUICtrl::Relive() {
    // The pours have to be added first: with none left, the check below would only offer more
    // again.
    LevelControl::Instance().Relive();
    QuickPass::Instance().CheckCanPassLevelCom();  // the game may have been closed while this was offered
    CheckCurLevelIsHaveWay();
}

// ---- whether the level can still be won

bool MainFunUICtrl::IsReadyToLook() const {
    const LevelControl& levels = LevelControl::Instance();
    const CupCtrl& board = CupCtrl::Instance();
    // The order matters: IsSettled() dereferences the mode, which is tested for null before it.
    return View() && levels.CurMode() && levels.levelLoadCom && startAnimaCom && !isStartRestart &&
           !board.IsLevelCom() && board.CheckWaterOperateIsOver() && !board.IsReplacementDue() && !IsItemStartUsing() &&
           !levels.isDemoShown && !IsSettled();
}

/// Whether the level has already ended. The player may have skipped it while water flowed or during the search.
bool MainFunUICtrl::IsSettled() const { return UIModule::GetUI(LevelControl::Instance().CurMode()->style.won); }

void MainFunUICtrl::CheckCurLevelIsHaveWay() {
    if (!IsReadyToLook()) return;
    // Cleared only once the check really goes ahead, so that a refused one is repeated at the next
    // rest.
    isBoardNew = false;
    LevelControl& levels = LevelControl::Instance();
    if (levels.curStep == 0 && levels.CurMode()->style.countsSteps) return levels.GameRelive();
    AdControl::Instance().ShowMvxTimingInsertControlInsertAD();
    if (QuickPass::Instance().startQuickPass) return tipItemControl.UseFree();
    CupCtrl::Instance().FindWay(search, Bind<&MainFunUICtrl::OnSolutionResult>(this));
}

void MainFunUICtrl::OnSolutionResult(const Way& way) {
    MainFunUI* view = View();
    LevelMode* mode = LevelControl::Instance().CurMode();
    if (!view || !mode || IsSettled()) return;
    // A board that can be won again, for example after an undo, allows the pop-up to appear once
    // more.
    canPopEndUI |= way.isFound;
    view->HideRestartTip();
    // With an empty tube the player can still try something, and isn't told that the level is lost. On an endless board
    // a useful pour is needed.
    const bool hasEmpty = std::ranges::any_of(CupCtrl::Instance().Tubes(), &Tube::IsEmpty);
    if (way.isFound || (hasEmpty && !CupCtrl::Instance().IsEndless())) return view->RefreshLvStateTip(false, "", false);
    if (AdjustToolMono::Instance().IsRandomPassTest() && !CupCtrl::Instance().IsEndless())
        return RestartLevel({}, false);  // no player is there to restart it
    ShowNoWayTip();
    // The first lost result opens a pop-up and uses up the flag; a second one without a solution
    // in between goes to OnStuck(). An endless board goes there every time and leaves the flag
    // alone.
    if (CupCtrl::Instance().IsEndless() || !std::exchange(canPopEndUI, false)) return mode->OnStuck();
    // If the first pop-up is switched on but its screen isn't found, the second gets its chance.
    // With neither, the text at the bench is all the player sees.
    if (Features().isOpenNewPop && Screens::Find("GameEndPopUI"))
        UIModule::Open("GameEndPopUI");
    else if (Features().isOpenDeadReplay && Screens::Find("DeadReplayUI"))
        UIModule::Open("DeadReplayUI");
}

void MainFunUICtrl::ShowNoWayTip() {
    CLog::Log("显示无解提示");
    if (const LevelMode* mode = LevelControl::Instance().CurMode()) ShowBenchText(mode->NoWayTip(), false);
}

// ---- the player has to wait

bool MainFunUICtrl::IsItemStartUsing() const { return std::ranges::any_of(props, &MainFunPropControl::IsBlocking); }

bool MainFunUICtrl::IsFullMask() const {
    const LevelControl& levels = LevelControl::Instance();
    const bool isUsedUp = levels.curStep <= 0 && levels.CurMode() && levels.CurMode()->style.countsSteps;
    const bool isRunOver = levels.Endless() && levels.Endless()->IsOver();
    const bool isPropStarting =
        IsItemStartUsing() && !QuickPass::Instance().startQuickPass;  // the quick finish has a cover of its own
    return !startAnimaCom || isUsedUp || isRunOver || isPropStarting || CupCtrl::Instance().IsLevelCom();
}

// With a range of {1, 3}, the text appears only in level 1, and the marks of IsShowPutTip() in
// levels 1 to 3. A single entry gives the text without marks.
bool MainFunUICtrl::IsShowPutTipText() const {
    const std::vector<int>& levels = Setting().OpTipShowLvRange;
    const LevelControl& level = LevelControl::Instance();
    return !levels.empty() && level.CurLevelModelType == LevelModelType::NormalModel &&
           level.CurLevelIndex() == levels.front();
}

bool MainFunUICtrl::IsShowPutTip() const {
    const std::vector<int>& levels = Setting().OpTipShowLvRange;
    const LevelControl& level = LevelControl::Instance();
    return levels.size() > 1 && level.CurLevelModelType == LevelModelType::NormalModel &&
           level.CurLevelIndex() >= levels[0] && level.CurLevelIndex() <= levels[1];
}

void MainFunUICtrl::CloseMainFunUIBefore() {
    // Comes first, so that a waiting restart can't resume on a board that is being cleared. As it
    // then never reaches its own reset of isStartRestart, the next line does that.
    tasks.Cancel();
    isStartRestart = startAnimaCom = false;
    QuickPass::Instance().StopQuickPass();
    onLevelOver();
    CupCtrl::Instance().RecycleCups();
    InitMainFunProItem();
}

}  // namespace watersort
