/*
 * Runs what the game modes share around a level: entering it, keeping its unfinished board and
 * leaving it. EnterModel() makes the mode current in LevelControl, has the table row copied and
 * then refreshes or opens the screen. While isInModelState is set, changes of the board can be
 * written to the mode's record; a win clears both the flag and the record. Leaving ends either at
 * home, with no current mode, or in EnterModel() again for the next or repeated level.
 */
#include "watersort/player/levels/level_mode.h"

#include "common/tables/table.h"
#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "framework/screens/ui_module.h"
#include "sdk/report/report_manager.h"
#include "watersort/base/board/water_colors.h"
#include "watersort/base/screens/utility_helper.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/player/items/prop_data.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/progress/level_manager.h"
#include "watersort/player/skins/backdrop.h"
#include "watersort/player/skins/bg_skin_control.h"

namespace watersort {

int LevelMode::Colours() const { return TableOf<WaterColorConfig>().Count(); }

std::string LevelMode::Title() const { return style.countsSteps ? LevelControl::Instance().GetStepTexShow() : ""; }

std::string LevelMode::NoWayTip() const { return LangModule::Get("NoWayTip"); }

// ---- unfinished boards

std::optional<Board> LevelMode::TakeSavedBoard() {
    // Ask before the flag is cleared, because HasSavedBoard() reads isInterrupted. The flag is
    // cleared even if the board then can't be read, so a damaged one is tried only once.
    const bool isWanted = HasSavedBoard();
    isInterrupted = false;
    return isWanted ? KeptBoard()->Resume() : std::nullopt;
}

void LevelMode::SaveCurLevelCups() {
    // After a win the flag is false, so a late call can't store the won board under the number of
    // the next level. A board without tubes has not been created yet and must not replace a kept
    // one.
    if (!isInModelState || !KeptBoard() || LevelControl::Instance().board.Tubes().empty()) return;
    *KeptBoard() = SavedBoard::Current(GetLevelReportIndex());
    SaveState();
}

void LevelMode::SaveState() const { DataManagerPool::Instance().SaveSoon(); }

void LevelMode::ComOneLevel() {
    isInModelState = false;
    ForgetBoard();
}

void LevelMode::ForgetBoard() {
    // Also covers modes without a record, for which KeptBoard() is null and must not be
    // dereferenced.
    if (!HasKeptBoard()) return;
    *KeptBoard() = {};
    SaveState();
}

void LevelMode::ForgetLevels() {
    ForgetBoard();
    // Both lists mix the keys of all modes, so only the keys that belong to this mode may go.
    const auto isOwn = [this](int key) { return LevelControl::IsLevelOf(levelModelType, key); };
    std::erase_if(DataManagerPool::Of<AddCupManager>().data.useAddCupLevels, isOwn);
    std::erase_if(LevelControl::Instance().Data().ReplayAddCupLevels, isOwn);
}

// ---- entering and leaving

namespace {
/// Returns the screen for the level. In the variant for videos it depends on the background: with the bead workshop,
/// all levels have the screen of the stick mode.
std::string_view ScreenOf(const LevelMode& mode) {
    constexpr int workshop = 12;
    if (!AdjustToolMono::Instance().isVideoStickModel) return mode.Screen();
    // With other backgrounds each mode gets the default screen of the path, whatever its own
    // Screen() returns.
    return BgSkinControl::Instance().CurResId() == workshop ? "MainFun_StickModelUI" : LevelStyle().level;
}
}  // namespace

void LevelMode::EnterModel() {
    LevelControl& levels = LevelControl::Instance();
    // After a side mode, the path continues at its newest level. Modes with an exit of their own return to the level
    // from which they were entered, which may be an older one.
    if (levelModelType != LevelModelType::NormalModel && !style.hasOwnExit) levels.Data().curleveIndex = ReachedLevel();
    isInModelState = true;
    levels.CurLevelModelType = levelModelType;
    CLog::Log(fmt::format("当前关卡模式:{}", ToName(levelModelType)));
    // Must follow the assignment of CurLevelModelType, which decides whose level is looked up.
    levels.TakeLevelConfig();
    ReportModelStart();
    const std::string_view screen = ScreenOf(*this);
    // When play goes on in the same mode, its screen is usually still open and only needs the new
    // level.
    if (BaseUI* board = UIModule::GetUI(screen)) return UIModule::Refresh(*board);
    if (BaseUI* other = UtilityHelper::LevelScreen()) UIModule::Close(*other);
    Backdrop::Instance().Show();
    UIModule::Open(screen);
    UIModule::CloseForName("HomeMenuUI");
}

void LevelMode::ExitModel(LevelExit exit, bool levelUp) {
    if (exit == LevelExit::Home) return ExitModel_BackHomePage(HomePage(), levelUp);
    if (exit == LevelExit::Ranks) return ExitModel_BackHomePage(PageType::RankPage, levelUp);
    // By default this drops the kept board, so that EnterModel() doesn't begin with a board that
    // the player has left.
    OnLeave();
    EnterModel();
}

void LevelMode::ExitModel_BackHomePage(PageType page, bool levelUp) {
    LevelControl& levels = LevelControl::Instance();
    // Runs while this is still the current mode, so overrides can ask LevelControl about the level
    // being left.
    OnLeave();
    isInModelState = false;
    levels.CurLevelModelType = LevelModelType::None;
    ReportManager::Instance().NewReportGameQuit();  // nobody plays it at home
    ReportManager::Instance().StartGameModel(MineGameModel::None);
    Backdrop::Instance().Show();
    // Has to come before OpenHome(), or the new home screen would be closed as well.
    UIModule::CloseAll();
    OpenHome(page, levelUp);
}

void LevelMode::OpenHome(PageType page, bool levelUp) {
    if (!UIModule::GetUI("HomeMenuUI")) UIModule::Open("HomeMenuUI", Args(levelUp, page));
}

}  // namespace watersort
