/*
 * Runs the numbered path as one of the level modes. OnInit() fills dicLevel, and from then on the
 * current level number of LevelControl decides which row, screen, subtitle and colour mix apply.
 * Since the path goes on after the last row, rows are looked up through FindLevel(), which is
 * given cirStartLevel for that case. The unfinished board lives in the record of
 * NormalBoardManager.
 */
#include "watersort/player/path/normal_level_control.h"

#include "engine/content/content.h"
#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "watersort/base/level_tables/path_editions.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/path/normal_board.h"

namespace watersort {

namespace {
NormalBoardManager& Saved() { return DataManagerPool::Of<NormalBoardManager>(); }
}  // namespace

NormalLevelControl& NormalLevelControl::Instance() {
    // The cast is unchecked and the pointer is used at once, so a NormalLevelControl must be
    // registered as NormalModel before the first call.
    return static_cast<NormalLevelControl&>(*LevelControl::Instance().Mode(LevelModelType::NormalModel));
}

void NormalLevelControl::OnInit() {
    LevelMode::OnInit();
    const auto read = [this](LevelConfigType type) {
        ReadLevelTable(Content::Instance().Read(PathOf(type)).value_or(""), PathOf(type), dicLevel);
    };
    constexpr LevelConfigType standard = LevelConfigType::LevelDConfig;
    const LevelConfigType chosen = ProcessControl::Instance().curDyProcessConfig.useLevelConfig;
    read(standard);
    // The standard table has to be read first, because ApplyEdition() is given its rows in
    // dicLevel. Only if it returns false is the chosen table read as well, into the same dicLevel.
    if (!ApplyEdition(chosen, dicLevel) && chosen != standard) read(chosen);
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

std::string_view NormalLevelControl::Screen() const {
    const LevelConfig* level = GetModelLevelConfig();
    // Needs the feature switch as well as a row of that difficulty. Without a row, the usual
    // screen of the mode opens.
    const bool hasSticks = Features().isAddStickModelInL && level && level->Difficult == int(DiffType::Stick);
    return hasSticks ? "MainFun_StickModelUI" : LevelMode::Screen();
}

void NormalLevelControl::ReportModelStart() { ActivityLevelFactory::Instance().StartActivityLevel(); }

std::string NormalLevelControl::Subtitle() const {
    return LangModule::GetFormat("MainFunUI_Level", {std::to_string(GetLevelReportIndex())});
}

// ---- unfinished boards

SavedBoard* NormalLevelControl::KeptBoard() const { return &Saved().data; }

bool NormalLevelControl::HasSavedBoard() const {
    // The record holds a single board, which may belong to another level: one kept from level 12
    // must not be continued in level 13.
    return LevelMode::HasSavedBoard() && KeptBoard()->level == GetLevelReportIndex();
}

void NormalLevelControl::RecordCurLevelData() {
    isInterrupted = HasKeptBoard();
    isInModelState = false;
}

}  // namespace watersort
