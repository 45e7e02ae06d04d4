/*
 * Runs a series of extra levels beside the main path. Wins and pours on the path arrive as events
 * and are counted; when both counts and the day's limits allow it, CheckModelStart draws the
 * levels, marks the series as started and shows the pop-up. EnterFromPath and ExitModel switch
 * between path and series, and BookLevel pays for a win and moves curLevelIndex on. Progress lives
 * in the saved LipstickLevelData, while stepCount is held only in memory. OnInit adds the
 * handlers, so nothing is counted or offered before it has run.
 */
#include "watersort/extras/balms/lipstick_level_control.h"

#include "framework/data/data_manager_pool.h"
#include "framework/screens/ui_module.h"
#include "framework/tools/random_helper.h"
#include "sdk/report/report_manager.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/lists.h"
#include "watersort/base/tools/today.h"
#include "watersort/extras/balms/balm_series_buttons.h"
#include "watersort/extras/balms/balm_tube.h"
#include "watersort/extras/balms/lipstick_start_pop_ui.h"
#include "watersort/home/settlement/game_settle_ui_ctrl.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/level/speed/quick_pass.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/path/normal_level_control.h"
#include "watersort/player/progress/level_manager.h"

#include <algorithm>

namespace watersort {

namespace {
bool IsOnPath() { return LevelControl::Instance().CurLevelModelType == LevelModelType::NormalModel; }
}  // namespace

// The result of Mode() is dereferenced and cast without a check, so this mode must have been added
// to LevelControl under LipstickLevel before the first call.
LipstickLevelControl& LipstickLevelControl::Instance() {
    return static_cast<LipstickLevelControl&>(*LevelControl::Instance().Mode(LevelModelType::LipstickLevel));
}

LipstickLevelData& LipstickLevelControl::Data() { return DataManagerPool::Of<LipstickLevelManager>().data; }

void LipstickLevelControl::OnInit() {
    LevelMode::OnInit();
    // With the feature switched off no handler is added, so nothing is counted or offered, and
    // IsAlreadyStart() is false even if a series was saved.
    if (!Features().isOpenLipstickM) return;
    CupCtrl::Instance().AddKind(std::make_unique<BalmKind>());
    BalmSeriesButtons::Instance();
    GameSettleUICtrl::Instance().onBooked.Add(Bind<&LipstickLevelControl::OnLevelBooked>(this));
    MainFunUICtrl::Instance().onLevelReady.Add(Bind<&LipstickLevelControl::OnLevelReady>(this));
    CupCtrl::Instance().onPour.Add(Bind<&LipstickLevelControl::OnPour>(this));
    CupCtrl::Instance().onUndone.Add(Bind<&LipstickLevelControl::OnUndone>(this));
    // Carries on the saved count, which BookLevel raises further.
    QuickPass::Instance().levelsWonOffPath = Data().quickPassShowOff;
    CheckOverDay();
}

// The saved flag alone isn't enough: a series without drawn levels, or one whose level table is
// empty, couldn't be played.
bool LipstickLevelControl::IsAlreadyStart() const {
    return Features().isOpenLipstickM && Data().isAlreadyStart && LevelNum() > 0 && !levels.Rows().empty();
}

// ---- the day

/// An earlier date counts as a new day too. Otherwise a player whose clock was ahead would have to wait until that day.
void LipstickLevelControl::CheckOverDay() {
    const LipstickLevelData& data = Data();
    const bool isToday = IsToday(data.getDayLimitTimeSpam_Min, data.getDayLimitTimeSpam_Max);
    // While the player is inside the series it isn't ended, even past midnight. The check is
    // repeated at the next event after ExitModel has cleared isInModelState.
    if (!isInModelState && data.isAreadyUnlock && !isToday) ResetTodayData();
}

/// Resets the offers. A series that is still in progress ends with its day.
void LipstickLevelControl::ResetTodayData() {
    LipstickLevelData& data = Data();
    data.normalLevelIndex_today.clear();
    data.curLevelIndex = 1;
    data.isAlreadyStart = false;
    data.todayComLevelNum = data.todayStartNum = stepCount = 0;
    // Without the new bounds CheckOverDay would find the old day again and reset at each call.
    KeepToday(data.getDayLimitTimeSpam_Min, data.getDayLimitTimeSpam_Max);
    ForgetBoard();
    SaveState();
    BalmSeriesButtons::Instance().Refresh();
}

// ---- the offer

void LipstickLevelControl::OnLevelBooked() {
    CheckOverDay();
    // Wins count only between series. CheckOverDay comes first, so a win after midnight counts for
    // the new day.
    if (IsOnPath() && Data().isAreadyUnlock && !Data().isAlreadyStart) ++Data().todayComLevelNum;
}

void LipstickLevelControl::OnLevelReady() {
    LipstickLevelData& data = Data();
    if (!data.isAreadyUnlock && ReachedLevel() >= Setting().lipstickLevelUnlockLv) {
        // The reset has to come first, because it sets todayComLevelNum to 0 and would wipe out
        // the value given below.
        ResetTodayData();
        data.isAreadyUnlock = true;
        data.todayComLevelNum = Setting().lipstickLevelShowR;  // the first offer comes at once
    }
    CheckModelStart();
}

void LipstickLevelControl::OnPour(const Step&) {
    if (!IsOnPath()) return;
    ++stepCount;
    CheckModelStart();
}

// Takes back the count of the pour, so pouring and undoing the same step brings no offer nearer.
void LipstickLevelControl::OnUndone() {
    if (IsOnPath()) --stepCount;
}

/// Offers a series if one is due. The level must be played with tubes of water, since its board is left for a while.
void LipstickLevelControl::CheckModelStart() {
    CheckOverDay();
    const LevelControl& path = LevelControl::Instance();
    LipstickLevelData& data = Data();
    if (!IsOnPath() || !CupCtrl::Instance().HasTaps() || path.IsLevelCom() || !data.isAreadyUnlock ||
        data.isAlreadyStart)
        return;
    const SettingConfig& setting = Setting();
    const int allowed = path.curLevelConfig.comStepNum, most = setting.lipstickLevelStartCom;
    // Each level gets at most one offer a day, and lipstickLevelShowD limits the day's total. The
    // pours needed depend on the level: with lipstickLevelStartCom at 10, a level with a
    // comStepNum of 30 needs 10 pours, but one with 8 needs only 4, so that short levels can get
    // an offer too.
    if (Has(data.normalLevelIndex_today, path.CurLevelIndex()) || data.todayStartNum >= setting.lipstickLevelShowD ||
        data.todayComLevelNum < setting.lipstickLevelShowR || stepCount < (allowed < most ? allowed / 2 : most) ||
        levels.Rows().empty())
        return;
    ++data.todayStartNum;
    data.normalLevelIndex_today.push_back(path.CurLevelIndex());
    // The series starts before the player has answered. Declining the pop-up therefore leaves it
    // in progress, and no further offer comes until it is finished or the day ends.
    StartSeries();
    UIModule::Show<LipstickStartPopUI>();
}

void LipstickLevelControl::StartSeries() {
    std::vector<int> rows;
    for (const auto& [id, level] : levels.Rows()) rows.push_back(id);
    LipstickLevelData& data = Data();
    data.curLevelIndexs = RandomHelper::RandomGetNum(std::move(rows), Setting().lipstickLevelNum);
    data.curLevelIndex = 1;
    data.isAlreadyStart = true;
    // Both counts start over, so the next offer needs new wins and new pours.
    data.todayComLevelNum = stepCount = 0;
    ForgetLevels();
    SaveState();
}

// ---- the levels of the series

const LevelConfig* LipstickLevelControl::GetModelLevelConfig() const {
    const std::vector<int>& ids = Data().curLevelIndexs;
    // Past the last level, or with an index of 0, which wraps to a huge unsigned number, the place
    // is out of range and row 0 is looked up instead.
    const auto place = size_t(CurLevelIndex() - 1);
    return levels.Find(place < ids.size() ? ids[place] : 0);
}

void LipstickLevelControl::ReportModelStart() {
    ReportManager::Instance().StartGameModel(Setting().LipstickLevelModelName);
}

// A board left by ExitModel still exists but is waiting, so it doesn't count as saved here until
// EnterFromPath clears the flag.
bool LipstickLevelControl::HasSavedBoard() const {
    return IsAlreadyStart() && !Data().isBoardWaiting && LevelMode::HasSavedBoard();
}

void LipstickLevelControl::EnterFromPath() {
    // The path's board is recorded before the mode changes.
    NormalLevelControl::Instance().RecordCurLevelData();
    Data().isBoardWaiting = false;
    isInterrupted = HasKeptBoard();
    EnterModel();
}

LipstickLevelControl::Won LipstickLevelControl::BookLevel() {
    LipstickLevelData& data = Data();
    const SettingConfig& setting = Setting();
    // The slot is taken before curLevelIndex goes up. In a series of three, the third win gives
    // slot 3 of 3, so the box is full, its extra coins are added and the series ends.
    Won won{.slot = data.curLevelIndex, .coins = LevelControl::Instance().CurPassLvCoin(), .slots = LevelNum()};
    if (won.IsBoxFull()) {
        won.boxCoins = setting.lipsticklevelComCoin;
        data.isAlreadyStart = false;
    }
    ++data.curLevelIndex;
    if (QuickPass::Instance().IsHintPending()) QuickPass::Instance().levelsWonOffPath = ++data.quickPassShowOff;
    Purse::AddCoin(won.coins + won.boxCoins);
    ComOneLevel();
    DataManagerPool::Instance().SaveData();
    return won;
}

/// LevelExit::Home leads back to the level of the path from which the player came. A half played board is kept, a lost
/// one isn't.
void LipstickLevelControl::ExitModel(LevelExit exit, bool levelUp) {
    if (exit == LevelExit::PlayOn) return LevelMode::ExitModel(exit, levelUp);
    Data().isBoardWaiting = true;
    // A negative curStep marks the lost board, which is dropped so that the level begins afresh
    // next time.
    if (LevelControl::Instance().curStep < 0) ForgetBoard();
    isInModelState = false;
    ReportManager::Instance().StartGameModel(MineGameModel::None);
    NormalLevelControl::Instance().EnterModel();
}

}  // namespace watersort
