// What the player has won on the way: coins, the jar, first tries, and the levels that glitter or finish themselves.
#include "framework/data/data_manager_pool.h"
#include "framework/screens/ui_module.h"
#include "framework/tools/random_helper.h"
#include "watersort/ads/ad_control.h"
#include "watersort/config/config_mgr.h"
#include "watersort/flow/process_control.h"
#include "watersort/home/home_pop_ups.h"
#include "watersort/hud/main_fun_ui.h"
#include "watersort/hud/main_fun_ui_ctrl.h"
#include "watersort/levels/level_control.h"
#include "watersort/levels/restart_counts.h"
#include "watersort/settlement/game_settle_ui_ctrl.h"
#include "watersort/tasks/task_control.h"
#include "watersort/tools/lists.h"
#include "watersort/tubes/cup_ctrl.h"

#include <algorithm>

namespace watersort {

namespace {
const SettingConfig& Settings() { return ConfigMgr::Instance().settingConfig; }
const CurProcessData& Process() { return ProcessControl::Instance().curProcessData; }
}  // namespace

LevelData& LevelControl::Data() const { return DataManagerPool::Of<LevelManager>().data; }

// ---- coins and the jar

void LevelControl::AddCoin(int amount) {
    Data().coinNum += amount;
    // Only coins gained count for the task; UseCoin() doesn't lower its count.
    TaskControl::Instance().AddCount(TaskType::GetCoinTask, amount);
    AdControl::Instance().ReportItemGet(ItemType::Coin, amount, Data().coinNum);
}

bool LevelControl::UseCoin(int amount) {
    // Checked before anything changes, so a refused payment is neither deducted nor reported.
    // Spending the exact balance is allowed and leaves 0.
    if (Data().coinNum < amount) return false;
    Data().coinNum -= amount;
    AdControl::Instance().ReportItemCost(ItemType::Coin, amount, Data().coinNum);
    return true;
}

bool LevelControl::AddSavePortCoin(int amount) {
    // What exceeds the limit is lost: with a limit of 1000, adding 80 to 950 gives 1000. The
    // result is true on every call while the jar is full, not just on the one that fills it.
    Data().savePortCoin = std::min(Data().savePortCoin + amount, Settings().savePortFillV);
    return SavePortIsFill();
}

bool LevelControl::SavePortIsFill() const { return Data().savePortCoin >= Settings().savePortFillV; }

void LevelControl::CheckUnlockSavePort() const {
    // The flag is only read here, so each call adds the pop-up again until other code sets it.
    if (!Data().isUnlockSavePort && CurLevelIndex() > Settings().SavePortUnlockLevel)
        HomePopUps::Instance().AddInPopUI(PopUIType::SavePortUnlockUI);
}

// ---- tries

void LevelControl::AddInOnceComLv(int level) { AddOnce(Data().oncePassLvs, level); }

bool LevelControl::ShouldShowOnceFlag() const {
    return CurMaxLevelIndex() >= Settings().oncePassFlagShow && Data().isOncePassLv;
}

void LevelControl::RecodeCurRestartNum() {
    if (Process().isOpenSkipLevel) RestartCounts(Data().restartNumRecod).Add(CurLevelIndex());
}

// Counts the restarts that RecodeCurRestartNum() stored for this level. The minimum of 1 means
// that even a setting of 0 requires one restart before skipping is offered.
bool LevelControl::CheckIsShowSkip() const {
    return Process().isOpenSkipLevel && CurLevelModelType == LevelModelType::NormalModel &&
           RestartCounts(Data().restartNumRecod).Of(CurLevelIndex()) >= std::max(1, Settings().skipLvShowCon);
}

void LevelControl::SkipLevel() {
    // A level that is skipped starts again with no restarts, so the skip isn't offered at once
    // when it is replayed.
    RestartCounts(Data().restartNumRecod).Forget(CurLevelIndex());
    // Must be set before ShowSettlement(), so that the settlement can tell a skip from a win.
    GameSettleUICtrl::Instance().isSkipLevel = true;
    ShowSettlement();
}

ItemType LevelControl::GetReplayProp() const {
    const bool hadTube = Has(Data().ReplayAddCupLevels, CurLevelKey());
    // The `||` binds more tightly than `?:`, so a level listed in ReplayAddCupLevels always gets
    // AddTap, and the others draw between the two.
    return hadTube || RandomHelper::Random(1, 2) == 1 ? ItemType::AddTap : ItemType::AddCup;
}

// ---- glittering levels

void LevelControl::CheckShinmingIsUnlock() {
    LevelData& data = Data();
    if (data.isAlreadyShinming || CurLevelIndex() < Settings().shinmingShowS) return;
    data.isAlreadyShinming = true;
    // Starts with the whole gap already passed, so ChooseShinmingColors() needn't wait for further
    // levels after the unlock.
    data.curShinmingLevelGap = Settings().shinmingShowGap;
}

void LevelControl::ChooseShinmingColors(const std::vector<Tube>& tubes) {
    if (CurLevelModelType != LevelModelType::NormalModel) return curShinmingColorIds.clear();
    if (isCurShinmingLevel) return;  // played again, it keeps its colours
    curShinmingColorIds.clear();
    // Levels with five units per tube are looked up as kind 5, whatever their difficulty.
    const int kind = curLevelConfig.cupWaterNum == 5 ? 5 : curLevelConfig.diffType;
    if (!Process().isOpenShinmingLevel || !Data().isAlreadyShinming ||
        Data().curShinmingLevelGap < Settings().shinmingShowGap || !Has(Settings().shnimingShowL, kind))
        return;

    // Each colour is listed once, however many units have it, so the share below is one of colours
    // and not of water.
    std::vector<Colour> colours;
    for (const Tube& tube : tubes)
        for (const Unit& unit : tube.units) AddOnce(colours, unit.colour);
    // Limited to 100 so that the loop can't draw more colours than there are, which would leave it
    // picking from an empty list.
    const int share = std::clamp(Settings().shnimingShowN, 0, 100);
    // Rounds down: 30 percent of 9 colours gives 2. Erasing each drawn colour prevents it from
    // being drawn twice.
    for (size_t left = colours.size() * size_t(share) / 100; left > 0; --left) {
        const int place = RandomHelper::Random(0, int(colours.size()) - 1);
        curShinmingColorIds.push_back(colours[place]);
        colours.erase(colours.begin() + place);
    }
    isCurShinmingLevel = true;
}

void LevelControl::AddShinmingLevelGap() {
    LevelData& data = Data();
    if (!Process().isOpenShinmingLevel || !data.isAlreadyShinming || CurLevelModelType != LevelModelType::NormalModel)
        return;
    // The glittering level itself counts as the first of the new gap. With shinmingShowGap 3 the
    // value goes to 1, then 2, then 3, so two ordinary levels lie between glittering ones if this
    // is called once per level.
    if (std::exchange(isCurShinmingLevel, false)) data.curShinmingLevelGap = 0;
    ++data.curShinmingLevelGap;
}

// ---- quick pass

bool LevelControl::IsOpenQuickPassLv() const {
    // Three conditions must hold together: the feature is switched on for this process, the player
    // has unlocked it, and the player's own setting is on.
    return Process().openQuickPassLv && Data().isAlreadyUnlockPassLv && Data().isOpenQuickPassLv;
}

void LevelControl::CheckIsUnlockQuickPass() {
    LevelData& data = Data();
    if (!Process().openQuickPassLv || data.isAlreadyUnlockPassLv) return;
    // With QuickPassUnlockLevel 20, level 21 is the first to unlock it. Once true it stays so, as
    // the check above returns early.
    data.isAlreadyUnlockPassLv = CurLevelIndex() > Settings().QuickPassUnlockLevel;
    data.isFirstUnlockQucikPass = true;
}

// Returns true when the pop-up was opened or the guide is due. The pop-up takes precedence, so
// both don't come in the same call.
bool LevelControl::CheckQuickPassLvGuide() {
    LevelData& data = Data();
    if (CurLevelModelType != LevelModelType::NormalModel || !Process().openQuickPassLv || !data.isAlreadyUnlockPassLv)
        return false;
    // Reading the flag also clears it, so the pop-up opens only once.
    if (std::exchange(data.isFirstUnlockQucikPass, false)) {
        UIModule::Open("QuickPassPopUI");
        return true;
    }
    // The guide is limited to the newest level and to a range after the unlock: with
    // QuickPassUnlockLevel 20 and quickGuideLvNum 3, up to level 23.
    return !data.isComQucikPassGuide && CurMaxLevelIndex() == CurLevelIndex() &&
           CurLevelIndex() - Settings().QuickPassUnlockLevel <= Settings().quickGuideLvNum;
}

// Starts the quick pass once the board is decided but not yet completed. Checking startQuickPass
// first keeps repeated calls from raising the speed or resetting the taps again.
void LevelControl::CheckCanPassLevelCom() {
    CupCtrl& board = CupCtrl::Instance();
    if (startQuickPass || !IsOpenQuickPassLv() || CurLevelModelType == LevelModelType::EndlessTimeLevel ||
        board.IsLevelCom() || !IsDecided(board.Tubes()))
        return;
    startQuickPass = true;
    quickPassTapNum = 0;
    board.AddCupPushSpRatio(Settings().QuickPassAddRatio);
    // The view may not be open, so the pointer is checked; the quick pass runs without it.
    if (MainFunUI* view = UIModule::GetUI<MainFunUI>()) view->RefreshQuickMask();
    MainFunUICtrl::Instance().CheckCurLevelIsHaveWay();
}

void LevelControl::HurryQuickPass() {
    constexpr int patience = 2, faster = 2;
    // The first two taps change nothing; from the third on, the higher speed is requested. Taps
    // outside a quick pass aren't counted.
    if (startQuickPass && ++quickPassTapNum > patience)
        CupCtrl::Instance().AddCupPushSpRatio(Settings().QuickPassAddRatio + faster);
}

void LevelControl::StopQuickPass() {
    // Clears the flag and leaves if it wasn't set, so the speed is only reset when a quick pass
    // was running.
    if (!std::exchange(startQuickPass, false)) return;
    CupCtrl::Instance().ResetCupPushSpRatio();
    if (MainFunUI* view = UIModule::GetUI<MainFunUI>()) view->RefreshQuickMask();
}

}  // namespace watersort
