// What the player has won on the way: coins, the jar, first tries, and the levels that glitter or finish themselves.
#include "engine/core/text.h"
#include "framework/data/data_manager_pool.h"
#include "framework/screens/ui_module.h"
#include "framework/tools/random_helper.h"
#include "watersort/ads/ad_control.h"
#include "watersort/config/config_mgr.h"
#include "watersort/flow/process_control.h"
#include "watersort/hud/main_fun_ui.h"
#include "watersort/levels/level_control.h"
#include "watersort/settlement/game_settle_ui_ctrl.h"
#include "watersort/tasks/task_control.h"
#include "watersort/tubes/cup_ctrl.h"

#include <fmt/format.h>

#include <algorithm>

namespace watersort {

namespace {
const SettingConfig& Settings() { return ConfigMgr::Instance().settingConfig; }
const CurProcessData& Process() { return ProcessControl::Instance().curProcessData; }

bool Has(const std::vector<int>& list, int value) { return std::ranges::find(list, value) != list.end(); }

/// Restarts of a level, in a list of "level_count".
std::string* FindRestarts(std::vector<std::string>& list, int level) {
    const auto found = std::ranges::find_if(
        list, [&](const std::string& entry) { return entry.starts_with(fmt::format("{}_", level)); });
    return found == list.end() ? nullptr : &*found;
}
int CountIn(const std::string* entry) {
    return entry ? ParseNumber<int>(entry->substr(entry->find('_') + 1)).value_or(0) : 0;
}
}  // namespace

LevelData& LevelControl::Data() const { return DataManagerPool::Instance().GetModel<LevelManager>()->data; }

// ---- coins and the jar

void LevelControl::AddCoin(int amount) {
    Data().coinNum += amount;
    TaskControl::Instance().AddCount(TaskType::GetCoinTask, amount);
    AdControl::Instance().ReportItemGet(ItemType::Coin, amount, Data().coinNum);
}

bool LevelControl::UseCoin(int amount) {
    if (Data().coinNum < amount) return false;
    Data().coinNum -= amount;
    AdControl::Instance().ReportItemCost(ItemType::Coin, amount, Data().coinNum);
    return true;
}

bool LevelControl::AddSavePortCoin(int amount) {
    Data().savePortCoin = std::min(Data().savePortCoin + amount, Settings().savePortFillV);
    return SavePortIsFill();
}

bool LevelControl::SavePortIsFill() const { return Data().savePortCoin >= Settings().savePortFillV; }

bool LevelControl::SavePortIsDue() const {
    return !Data().isUnlockSavePort && CurLevelIndex() > Settings().SavePortUnlockLevel;
}

// ---- tries

void LevelControl::AddInOnceComLv(int level) {
    if (!Has(Data().oncePassLvs, level)) Data().oncePassLvs.push_back(level);
}

bool LevelControl::ShouldShowOnceFlag() const {
    return CurMaxLevelIndex() >= Settings().oncePassFlagShow && Data().isOncePassLv;
}

void LevelControl::RecodeCurRestartNum() {
    if (!Process().isOpenSkipLevel) return;
    std::vector<std::string>& list = Data().restartNumRecod;
    std::string* known = FindRestarts(list, CurLevelIndex());
    if (!known) known = &list.emplace_back();
    *known = fmt::format("{}_{}", CurLevelIndex(), CountIn(known) + 1);
}

bool LevelControl::CheckIsShowSkip() const {
    const std::string* restarts = FindRestarts(Data().restartNumRecod, CurLevelIndex());
    return Process().isOpenSkipLevel && CurLevelModelType == LevelModelType::NormalModel && restarts &&
           CountIn(restarts) >= Settings().skipLvShowCon;
}

void LevelControl::SkipLevel() {
    std::erase_if(Data().restartNumRecod,
                  [&](const std::string& entry) { return entry.starts_with(fmt::format("{}_", CurLevelIndex())); });
    GameSettleUICtrl::Instance().isSkipLevel = true;
    ShowSettlement();
}

ItemType LevelControl::GetReplayProp() const {
    const bool hadTube = Has(Data().ReplayAddCupLevels, CurLevelKey());
    return hadTube || RandomHelper::Random(1, 2) == 1 ? ItemType::AddTap : ItemType::AddCup;
}

// ---- glittering levels

void LevelControl::CheckShinmingIsUnlock() {
    LevelData& data = Data();
    if (data.isAlreadyShinming || CurLevelIndex() < Settings().shinmingShowS) return;
    data.isAlreadyShinming = true;
    data.curShinmingLevelGap = Settings().shinmingShowGap;
}

void LevelControl::ChooseShinmingColors(const std::vector<Tube>& tubes) {
    if (CurLevelModelType != LevelModelType::NormalModel) return curShinmingColorIds.clear();
    if (isCurShinmingLevel) return;  // played again, it keeps its colours
    curShinmingColorIds.clear();
    const int kind = curLevelConfig.cupWaterNum == 5 ? 5 : curLevelConfig.diffType;
    if (!Process().isOpenShinmingLevel || !Data().isAlreadyShinming ||
        Data().curShinmingLevelGap < Settings().shinmingShowGap || !Has(Settings().shnimingShowL, kind))
        return;

    std::vector<Colour> colours;
    for (const Tube& tube : tubes)
        for (const Unit& unit : tube.units)
            if (!Has(colours, unit.colour)) colours.push_back(unit.colour);
    const int share = std::clamp(Settings().shnimingShowN, 0, 100);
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
    if (std::exchange(isCurShinmingLevel, false)) data.curShinmingLevelGap = 0;
    ++data.curShinmingLevelGap;
}

// ---- quick pass

bool LevelControl::IsOpenQuickPassLv() const {
    return Process().openQuickPassLv && Data().isAlreadyUnlockPassLv && Data().isOpenQuickPassLv;
}

void LevelControl::CheckIsUnlockQuickPass() {
    LevelData& data = Data();
    if (!Process().openQuickPassLv || data.isAlreadyUnlockPassLv) return;
    data.isAlreadyUnlockPassLv = CurLevelIndex() > Settings().QuickPassUnlockLevel;
    data.isFirstUnlockQucikPass = true;
}

void LevelControl::CheckCanPassLevelCom() {
    CupCtrl& board = CupCtrl::Instance();
    if (startQuickPass || !IsOpenQuickPassLv() || CurLevelModelType == LevelModelType::EndlessTimeLevel ||
        board.IsLevelCom() || !IsDecided(board.Tubes()))
        return;
    startQuickPass = true;
    quickPassTapNum = 0;
    board.AddCupPushSpRatio(Settings().QuickPassAddRatio);
    if (MainFunUI* view = UIModule::GetUI<MainFunUI>()) view->RefreshQuickMask();
}

void LevelControl::HurryQuickPass() {
    constexpr int patience = 2, faster = 2;
    if (startQuickPass && ++quickPassTapNum > patience)
        CupCtrl::Instance().AddCupPushSpRatio(Settings().QuickPassAddRatio + faster);
}

void LevelControl::StopQuickPass() {
    if (!std::exchange(startQuickPass, false)) return;
    CupCtrl::Instance().ResetCupPushSpRatio();
    if (MainFunUI* view = UIModule::GetUI<MainFunUI>()) view->RefreshQuickMask();
}

}  // namespace watersort
