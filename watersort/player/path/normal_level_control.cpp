#include "watersort/player/path/normal_level_control.h"

#include "common/tables/table.h"
#include "engine/content/content.h"
#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "watersort/base/board/tube_text.h"
#include "watersort/base/board/water_colors.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/path/normal_board.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>

namespace watersort {

namespace {
NormalBoardManager& Saved() { return DataManagerPool::Of<NormalBoardManager>(); }

/// How much there is of each colour, whichever it is: a level may have got another board since.
std::vector<int> AmountsOf(const std::vector<Tube>& tubes) {
    std::map<Colour, int> colours;
    for (const Tube& tube : tubes)
        for (const Unit& unit : tube.units) ++colours[unit.colour];
    std::vector<int> amounts;
    for (const auto [colour, amount] : colours) amounts.push_back(amount);
    std::ranges::sort(amounts);
    return amounts;
}
}  // namespace

NormalLevelControl& NormalLevelControl::Instance() {
    return static_cast<NormalLevelControl&>(*LevelControl::Instance().Mode(LevelModelType::NormalModel));
}

void NormalLevelControl::OnInit() {
    isInterrupted = Saved().data.level > 0;
    const auto read = [this](const std::string& table) {
        ReadLevelTable(Content::Instance().Read(table).value_or(""), table, dicLevel);
    };
    const std::string standard = PathOf(LevelConfigType::DefaultLevel);
    const std::string chosen = PathOf(ProcessControl::Instance().curDyProcessConfig.useLevelConfig);
    read(standard);
    if (chosen != standard) read(chosen);
}

const LevelConfig* NormalLevelControl::GetRealLvConfig(int level) const {
    return FindLevel(dicLevel, level, Setting().cirStartLevel);
}

const LevelConfig* NormalLevelControl::GetModelLevelConfig() const { return GetRealLvConfig(GetLevelReportIndex()); }

int NormalLevelControl::GetLevelReportIndex() const { return LevelControl::Instance().CurLevelIndex(); }

int NormalLevelControl::CurCirMixParam() const {
    const LevelCycle cycle{int(dicLevel.size()), Setting().cirStartLevel};
    return cycle.NumberOf(GetLevelReportIndex());
}

bool NormalLevelControl::IsMaskLevel() const {
    const LevelConfig* level = GetModelLevelConfig();
    return level && level->Difficult == int(DiffType::Mask);
}

void NormalLevelControl::ReportModelStart() { ActivityLevelFactory::Instance().StartActivityLevel(); }

std::string NormalLevelControl::Subtitle() const {
    return LangModule::GetFormat("MainFunUI_Level", {std::to_string(GetLevelReportIndex())});
}

// ---- a board that is wanted again

bool NormalLevelControl::HasSavedBoard() const { return isInterrupted && Saved().data.level == GetLevelReportIndex(); }

std::optional<Board> NormalLevelControl::TakeSavedBoard() {
    if (snapshot) return std::exchange(snapshot, std::nullopt);
    const bool isWanted = HasSavedBoard();
    isInterrupted = false;
    return isWanted ? ReadSavedBoard() : std::nullopt;
}

std::optional<Board> NormalLevelControl::ReadSavedBoard() const {
    LevelControl& levels = LevelControl::Instance();
    const NormalBoard& saved = Saved().data;
    const TubeFormat format{
        .capacity = levels.CurCupWaterNum(), .colours = TableOf<WaterColorConfig>().Count(), .isSaved = true};
    auto tubes = ReadTubes(saved.levelDataStr, format);
    const auto fresh = levels.ReadLevelTubes();
    if (!tubes || !fresh) return std::nullopt;
    if (AmountsOf(*tubes) != AmountsOf(*fresh)) {
        CLog::Error(fmt::format("the saved board of level {} does not fit the level", saved.level));
        return std::nullopt;
    }
    auto board = Board::Resume(std::move(*tubes), saved.stepRecoder);
    if (!board) return std::nullopt;
    Board start(*fresh);
    if (levels.CurIsMaskLevel()) start.Hide();
    board->SetStart(start.Tubes());
    board->isTapReady = saved.isTapReady;
    levels.curStep = std::max(saved.curStep, 0);
    return board;
}

void NormalLevelControl::SaveCurLevelCups() {
    const LevelControl& levels = LevelControl::Instance();
    const Board& board = levels.board;
    if (!isInModelState || board.Tubes().empty()) return;
    NormalBoard& saved = Saved().data;
    saved = {.level = GetLevelReportIndex(),
             .stepRecoder = board.WriteSteps(),
             .curStep = levels.curStep,
             .isTapReady = board.isTapReady};
    std::ranges::transform(board.Tubes(), std::back_inserter(saved.levelDataStr), WriteSavedTube);
    Saved().OnSave();
}

/// What still ends on the won board must not be kept as that of the next level.
void NormalLevelControl::ComOneLevel() {
    isInModelState = false;
    ForgetBoard();
}

void NormalLevelControl::ForgetBoard() {
    snapshot.reset();
    Saved().data = {};
    Saved().OnSave();
}

void NormalLevelControl::RecordCurLevelData() {
    const Board& board = LevelControl::Instance().board;
    if (isInModelState && !board.Tubes().empty()) snapshot = board;
}

}  // namespace watersort
