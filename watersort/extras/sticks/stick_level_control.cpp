/*
 * Keeps the progress of the bead garden and fits the mode into the level system. Two saved numbers
 * carry it, the level selected for play and the highest one reached, with 1 <= selected <=
 * highest. OnInit restores this rule after loading, and Select, PlayLevel and ComOneLevel keep it.
 * The selected number also determines the table row, the colour mix and the subtitle.
 */
#include "watersort/extras/sticks/stick_level_control.h"

#include "common/tables/table.h"
#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "framework/screens/ui_module.h"
#include "watersort/extras/sticks/stick_config.h"
#include "watersort/extras/sticks/stick_item_ctrl.h"
#include "watersort/extras/sticks/stick_model_level_ui.h"
#include "watersort/extras/sticks/stick_tip.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/levels/level_control.h"

#include <algorithm>

namespace watersort {

StickLevelControl::StickLevelControl()
    : SideMode(LevelModelType::StickLevel,
               {.level = "MainFun_StickModelUI", .comfort = "StickLevel_FShowTip01", .exit = "TrophyGBack_btn"}) {}

// Dereferences what LevelControl finds, so the mode must have been added there first, as
// RegisterSticks does at the start.
StickLevelControl& StickLevelControl::Instance() {
    return static_cast<StickLevelControl&>(*LevelControl::Instance().Mode(LevelModelType::StickLevel));
}

StickLevelData& StickLevelControl::Data() { return DataManagerPool::Of<StickLevelManager>().data; }

void StickLevelControl::OnInit() {
    SideMode::OnInit();
    CupCtrl::Instance().AddKind(std::make_unique<StickKind>());
    StickTip::Instance();
    StickLevelData& data = Data();
    // The order matters, since the second line builds on the first: saved values of 0 and 0 become
    // 1 and 1, and 7 selected with 5 reached becomes 7 and 7.
    data.curSelectLevelIndex = std::max(data.curSelectLevelIndex, 1);
    data.curMaxLevelIndex = std::max(data.curMaxLevelIndex, data.curSelectLevelIndex);
}

void StickLevelControl::Select(int level) { Data().curSelectLevelIndex = std::clamp(level, 1, CurMaxLevelIndex()); }

void StickLevelControl::PlayLevel(int level) {
    // Raised before Select, which would otherwise clamp a new level to the old maximum.
    Data().curMaxLevelIndex = std::max(CurMaxLevelIndex(), level);
    Select(level);
    EnterModel();
}

void StickLevelControl::EndGuide() {
    Data().isComGuide = true;
    SaveState();
}

// ---- the level

const LevelConfig* StickLevelControl::GetModelLevelConfig() const {
    return FindLevel(levels.Rows(), CurSelectLevelIndex(), Setting().stickCirStartLv);
}

int StickLevelControl::CurCirMixParam() const {
    const LevelCycle cycle{int(levels.Rows().size()), Setting().stickCirStartLv};
    return cycle.NumberOf(CurSelectLevelIndex());
}

int StickLevelControl::Colours() const { return TableOf<StickResConfig>().Count(); }

std::string StickLevelControl::Subtitle() const {
    return LangModule::GetFormat("MainFunUI_Level", {std::to_string(CurSelectLevelIndex())});
}

void StickLevelControl::ComOneLevel() {
    StickLevelData& data = Data();
    ++data.curSelectLevelIndex;
    // Compared before the maximum is raised, as afterwards the selected level can't exceed it.
    // Winning level 5 as the newest gives 6 > 5, a rise; winning level 3 again gives 4, none.
    // PaysForLevel reads the flag too, so it is set before the base class goes on.
    isLevelUp = data.curSelectLevelIndex > data.curMaxLevelIndex;
    data.curMaxLevelIndex = std::max(data.curMaxLevelIndex, data.curSelectLevelIndex);
    SideMode::ComOneLevel();
}

/// Opens the screen with the levels of the bead garden instead of home.
void StickLevelControl::OpenHome(PageType, bool) { UIModule::Show<StickModelLevelUI>(true); }

}  // namespace watersort
