/*
 * Runs the level in play on behalf of the current mode. A mode supplies the level's configuration,
 * its saved board and the names of its screens; this class turns them into a board, counts the
 * steps and opens the screens for winning, losing and running out of steps. Most methods cope with
 * there being no current mode. Level keys combine mode and number, so that lists in the save can
 * hold levels of different modes side by side.
 */
#include "watersort/player/levels/level_control.h"

#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/ui_module.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/screens/normal_effect.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/lists.h"
#include "watersort/global_event_type.h"
#include "watersort/player/items/prop_data.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/levels/setbacks.h"
#include "watersort/player/levels/shinming_levels.h"
#include "watersort/player/progress/level_manager.h"
#include "watersort/player/progress/restart_counts.h"
#include "watersort/player/skins/new_skin_control.h"
#include "watersort/player/tips/tip_ui.h"

#include <algorithm>
#include <numeric>

namespace watersort {

namespace {
constexpr int keysPerMode = 10'000'000;
// A mode with the number 2 has keys from 20,000,000, so its level 15 gets the key 20,000,015.
// Levels of NormalModel keep their plain numbers.
int FirstKeyOf(LevelModelType mode) { return mode == LevelModelType::NormalModel ? 0 : int(mode) * keysPerMode; }
}  // namespace

void LevelControl::AddMode(Owned<LevelMode> mode) {
    // An empty pointer is ignored, and a second mode of the same type replaces the first.
    if (mode) modes[mode->levelModelType] = std::move(mode);
}

LevelMode* LevelControl::Mode(LevelModelType type) const {
    const auto found = modes.find(type);
    return found == modes.end() ? nullptr : found->second.get();
}

void LevelControl::OnInit() {
    CurLevelModelType = LevelModelType::None;
    levelLoadCom = isDemoShown = isSkipped = false;
    // The reports are connected before the modes are initialised, so changes that a mode makes in
    // its OnInit() are reported and saved as well.
    ItemChanges::Instance().onChange.Add({this, &GameReports::ReportItem});
    SkinChanges::Instance().onWon.Add({this, &GameReports::ReportWonSkin});
    SkinChanges::Instance().onUsed.Add({this, &GameReports::ReportUsedSkin});
    ItemChanges::Instance().onChange.Add({this, [](const ItemChange&) { DataManagerPool::Instance().SaveSoon(); }});
    for (const auto& [type, mode] : modes) mode->OnInit();
    ShinmingLevels::Instance().CheckShinmingIsUnlock();
}

void LevelControl::OnDispose() {
    // The timer goes first, since its callback uses the current mode and the board, which are
    // cleared next.
    reliveTimer.RemoveTimeCount();
    modes.clear();
    board = {};
}

LevelData& LevelControl::Data() const { return SavedProgress(); }

// ---- the running mode

void LevelControl::PlayLevel(int level) {
    LevelData& data = Data();
    // Replaying an earlier level must not lower the highest one: after reaching level 20, playing
    // level 5 leaves the maximum at 20.
    data.curMaxLevelIndex = std::max(ReachedLevel(), level);
    data.curleveIndex = std::max(level, 1);
    // NormalModel must have been added before, since the result of Mode() is used without a check.
    Mode(LevelModelType::NormalModel)->EnterModel();
}

/// Looks for an unfinished level in the other modes first, since the player may have entered one from a level of the
/// path.
bool LevelControl::ContinueLevel() {
    const auto found =
        std::find_if(modes.rbegin(), modes.rend(), [](const auto& mode) { return mode.second->HasSavedBoard(); });
    if (found == modes.rend()) return false;
    found->second->EnterModel();
    return true;
}

void LevelControl::ExitModel(LevelExit exit, bool levelUp) {
    if (LevelMode* mode = CurMode()) mode->ExitModel(exit, levelUp);
}

void LevelControl::CheckModelUnlocks() {
    for (const auto& [type, mode] : modes) mode->CheckModelUnlock();
}

void LevelControl::ShowSettlement() {
    const std::string_view screen = CurMode() ? CurMode()->style.won : "";
    if (screen.empty()) return;
    // Tips are hidden only once it is certain that a screen will open.
    HideTips();
    UIModule::Open(screen);
}

// ---- the level

void LevelControl::TakeLevelConfig() {
    const LevelConfig* level = CurMode() ? CurMode()->GetModelLevelConfig() : nullptr;
    // Without a level the configuration is reset, so nothing of the previous level remains.
    curLevelConfig = level ? *level : LevelConfig();
}

int LevelControl::CurModelLevelIndex() const { return CurMode() ? CurMode()->GetLevelReportIndex() : CurLevelIndex(); }

int LevelControl::CurLevelKey() const { return FirstKeyOf(CurLevelModelType) + CurModelLevelIndex(); }

bool LevelControl::IsLevelOf(LevelModelType mode, int levelKey) {
    constexpr int lowest = -1;  // number of the endless board
    // The shift by one keeps the number -1 in its own mode. For mode 2 that key is 19,999,999:
    // plus 1 and divided by 10,000,000 it gives 2, but without the shift it would give 1.
    return (levelKey - lowest) / keysPerMode == FirstKeyOf(mode) / keysPerMode;
}

bool LevelControl::CurIsMaskLevel() const {
    return Features().isOpenWaterMask && CurMode() && CurMode()->IsMaskLevel();
}

std::optional<std::vector<Tube>> LevelControl::ReadLevelTubes() const {
    // Mixing and reading must use the same cycle, so it is fetched once. Callers make sure that a
    // mode is running.
    const int cycle = CurMode()->CurCirMixParam();
    const TubeFormat format{.capacity = curLevelConfig.cupWaterNum, .colours = CurMode()->Colours(), .cycle = cycle};
    return ReadTubes(MixTubes(curLevelConfig.Board(), cycle), format);
}

std::optional<Board> LevelControl::LoadBoard() {
    LevelMode* mode = CurMode();
    if (!mode) return std::nullopt;
    // A saved board is returned as it is. Hiding the water or adding the extra tubes again would
    // change a game that is already under way.
    if (std::optional<Board> saved = mode->TakeSavedBoard()) {
        ShinmingLevels::Instance().ChooseShinmingColors(saved->Tubes());
        return saved;
    }

    auto tubes = ReadLevelTubes();
    if (!tubes || tubes->empty()) return std::nullopt;
    // The colours are chosen before the tubes are moved into the board, because the list must not
    // be read after that.
    ShinmingLevels::Instance().ChooseShinmingColors(*tubes);
    Board board(std::move(*tubes));
    // Hide() comes before the extra tubes, so it works only on those of the level.
    if (CurIsMaskLevel()) board.Hide();
    for (int extra = ExtraTubes(); extra > 0; --extra) board.AddTube(CurCupWaterNum());
    return board;
}

int LevelControl::ExtraTubes() const {
    const int level = CurLevelKey();
    // Each list counts for one tube, so the result is 0, 1 or 2.
    return Has(Data().ReplayAddCupLevels, level) +
           Has(DataManagerPool::Of<AddCupManager>().data.useAddCupLevels, level);
}

void LevelControl::SaveCurLevelCups() const {
    if (CurMode()) CurMode()->SaveCurLevelCups();
}

bool LevelControl::IsLevelCom() const { return IsComplete(board.Tubes()) && !Endless(); }

std::vector<int> LevelControl::Cups(int count) const {
    // Two rows, with the odd tube in the first: 7 tubes give 4 and 3.
    if (Endless()) return {(count + 1) / 2, count / 2};
    std::vector<int> lines = curLevelConfig.cups;
    if (lines.empty()) lines.push_back(0);
    // The last row takes up the difference to the configuration: rows of 4 and 4 with 9 tubes
    // become 4 and 5. With 3 tubes the last row would be -1, so it stops at 0.
    lines.back() = std::max(0, lines.back() + count - std::accumulate(lines.begin(), lines.end(), 0));
    return lines;
}

void LevelControl::InitLevel() {
    levelLoadCom = false;
    curComEffectId = GetRandomComEffectId();
    InitStepData();
    GameReports::ReportStartLeve();
}

void LevelControl::InitStepData() {
    // A pending GameRelive() from the previous attempt would otherwise end the new one.
    reliveTimer.RemoveTimeCount();
    SetCurLevelcomCupNum(0);
    curStep = curLevelConfig.StepBudget();
    step_NoItemNum = 0;
}

void LevelControl::StepOperate(int delta) {
    if (!CurMode() || !CurMode()->style.countsSteps) return;
    curStep += delta;
    // Only exactly 0 starts the timer. GameRelive() then sets -1, so further steps down don't
    // start it again.
    if (curStep == 0 && !IsLevelCom())
        reliveTimer.AddTimeCount(TimeModule::CompleteHandler(this, [this](auto&&...) { GameRelive(); }));
}

void LevelControl::GameRelive() {
    reliveTimer.RemoveTimeCount();
    // The call comes from a timer, so the level may have been completed or the mode left since the
    // last step.
    if (IsLevelCom() || !CurMode()) return;
    GameReports::ReportLevelFail();
    Setbacks::Instance().onSetback();
    curStep = -1;
    if (const std::string_view screen = CurMode()->style.usedUp; Screens::Find(screen)) UIModule::Open(screen);
}

void LevelControl::Relive() {
    // Replaces the -1 that GameRelive() has set, so the player gets the full number of steps from
    // the settings.
    curStep = Setting().reliveAddStep;
    SaveCurLevelCups();
    GameReports::ReportLevelRelive();
}

void LevelControl::GameFail() {
    if (!CurMode()) return;
    // Only a failure on the path costs the player the mark for passing at the first try.
    if (CurLevelModelType == LevelModelType::NormalModel) Data().isOncePassLv = false;
    const std::string_view screen = CurMode()->style.lost;
    if (screen.empty())
        ExitModel(LevelExit::Home);
    else if (Screens::Find(screen))
        UIModule::Open(screen);
}

std::string LevelControl::GetStepTexShow() const {
    // The -1 after the last step is shown as 0.
    return LangModule::GetFormat("mainFUNUI_Step", {std::to_string(std::max(curStep, 0))});
}

void LevelControl::SetCurLevelcomCupNum(int count) {
    curLevelcomCupNum = count;
    // Sent after the new count is stored, so that receivers can read it.
    MsgDispatcher::SendMessage(GlobalEventType::RefreshComCupNumInChamp);
}

// Steps left plus two points per tube: 12 steps and 10 tubes give 32.
int LevelControl::CurLvGetScore() const { return curStep + 2 * int(board.Tubes().size()); }

// ---- attempts

void LevelControl::AddInOnceComLv(int level) { AddOnce(Data().oncePassLvs, level); }

bool LevelControl::ShouldShowOnceFlag() const {
    return CurMaxLevelIndex() >= Setting().oncePassFlagShow && Data().isOncePassLv;
}

void LevelControl::RecodeCurRestartNum() {
    // Restarts are counted only while skipping is offered, but each one is a setback.
    if (Features().isOpenSkipLevel) RestartCounts(Data().restartNumRecod).Add(CurLevelIndex());
    Setbacks::Instance().onSetback();
}

bool LevelControl::CheckIsShowSkip() const {
    // At least one restart is required, even if the setting is 0.
    return Features().isOpenSkipLevel && CurLevelModelType == LevelModelType::NormalModel &&
           RestartCounts(Data().restartNumRecod).Of(CurLevelIndex()) >= std::max(1, Setting().skipLvShowCon);
}

void LevelControl::SkipLevel() {
    RestartCounts(Data().restartNumRecod).Forget(CurLevelIndex());
    // Set before the settlement opens, so that its screen can already tell a skipped level from a
    // won one.
    isSkipped = true;
    ShowSettlement();
}

ItemType LevelControl::GetReplayProp() const {
    const bool hadTube = Has(Data().ReplayAddCupLevels, CurLevelKey());
    // A level that already had its replay tube gets AddTap without a draw, since ExtraTubes()
    // counts that list only once. Otherwise a draw of 1 gives AddTap and 2 gives AddCup.
    return hadTube || RandomHelper::Random(1, 2) == 1 ? ItemType::AddTap : ItemType::AddCup;
}

}  // namespace watersort
