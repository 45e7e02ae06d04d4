/*
 * Finds the configuration of the current level for the normal mode and keeps a snapshot of its
 * board. OnInit() must run first, because the lookups use the table it fills. Level numbers come
 * from LevelControl, and cirStartLevel is passed along with each lookup.
 */
#include "watersort/modes/normal/normal_level_control.h"

#include "engine/content/content.h"
#include "watersort/config/config_mgr.h"
#include "watersort/flow/process_control.h"
#include "watersort/levels/level_control.h"
#include "watersort/tubes/cup_ctrl.h"

namespace watersort {

void NormalLevelControl::OnInit() {
    const ConfigMgr& config = ConfigMgr::Instance();
    // Starts from a copy of the default table, so reading another one leaves that of ConfigMgr
    // unchanged.
    dicLevel = config.dicLevel;
    const std::string table = PathOf(ProcessControl::Instance().curDyProcessConfig.useLevelConfig);
    // The default table is already loaded, so only a different path is read. If its content can't
    // be read, empty text is parsed instead.
    if (table != PathOf(LevelConfigType::DefaultLevel))
        ReadLevelTable(Content::Instance().Read(table).value_or(""), table, dicLevel);
}

const LevelConfig* NormalLevelControl::GetRealLvConfig(int level) const {
    return FindLevel(dicLevel, level, ConfigMgr::Instance().settingConfig.cirStartLevel);
}

const LevelConfig* NormalLevelControl::GetModelLevelConfig() const { return GetRealLvConfig(GetLevelReportIndex()); }

int NormalLevelControl::GetLevelReportIndex() const { return LevelControl::Instance().CurLevelIndex(); }

int NormalLevelControl::CurCirMixParam() const {
    const LevelCycle cycle{int(dicLevel.size()), ConfigMgr::Instance().settingConfig.cirStartLevel};
    return cycle.NumberOf(GetLevelReportIndex());
}

bool NormalLevelControl::IsMaskLevel() const {
    const LevelConfig* level = GetModelLevelConfig();
    // A level without a configuration counts as not masked.
    return level && level->Difficult == int(DiffType::Mask);
}

void NormalLevelControl::ExitModel(bool backHome, bool levelUp) {
    snapshot.reset();
    LevelMode::ExitModel(backHome, levelUp);
}

void NormalLevelControl::RecordCurLevelData() {
    // Outside the mode or without cups, the earlier snapshot is kept instead of being replaced by
    // an empty one.
    if (isInModelState && !CupCtrl::Instance().Cups().empty()) snapshot = CupCtrl::Instance().Record();
}

}  // namespace watersort
