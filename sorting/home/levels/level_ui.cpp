/*
 * Fills a list of drawers that wind upwards or downwards in rows of five, and starts the level
 * that the player clicks. LevelAt turns a list index into a level, and Render draws the drawer
 * from the saved progress.
 */
#include "sorting/home/levels/level_ui.h"

#include "common/base/button_extension.h"
#include "common/widgets/dynamic_list.h"
#include "common/widgets/state_component.h"
#include "engine/ui/text.h"
#include "framework/screens/clicks.h"
#include "sorting/level/flow/level_control.h"
#include "sorting/player/progress/level_path.h"

namespace sorting {

namespace {

constexpr int columns = 5, rowsAhead = 10;

/// Returns the level at an index of the list. Every other row runs from right to left.
int LevelAt(int index) {
    const int row = index / columns, column = index % columns;
    // Index 5 is row 1, column 0, and gives 5 + 4 + 1 = level 10; index 9 gives level 6. Row 0
    // simply holds levels 1 to 5.
    return row * columns + (row % 2 == 0 ? column : columns - 1 - column) + 1;
}

}  // namespace

void LevelUI::OnCreate() {
    AddClick(Get<Button>("btnBack"), Bind<&LevelUI::CloseSelf>(this));
    const Ref<DynamicList> list = Get<DynamicList>("dynamicList");
    // Shows ten full rows after the one with the last open level. If level 12 is open, that is 11
    // / 5 + 10 + 1 = 13 rows, or 65 drawers.
    const int rows = (Progress().unlockLevel - 1) / columns + rowsAhead + 1;
    list->Show<UIObject>(rows * columns, [this](UIObject& drawer, int index) { Render(drawer, index); });
    // This index ignores the reversed rows but lies in the right one: level 6 gives index 5,
    // though its drawer has index 9.
    list->CenteredWithIndex(Progress().CurrentLevel - 1);
}

void LevelUI::Render(UIObject& drawer, int index) {
    const LevelData& progress = Progress();
    const int level = LevelAt(index);
    const bool isOpen = level <= progress.unlockLevel, isNow = level == progress.CurrentLevel;
    const std::string kind = IsRewardLevel(level) ? "reward" : "normal";
    auto& state = *drawer.Get<StateComponent>("State").Get();
    const auto best = progress.levelScoreDic.find(std::to_string(level));
    // A closed level, or the newest open one without a result, shows no stars. An earlier level
    // without a result shows "star0".
    state.SetState(!isOpen || (best == progress.levelScoreDic.end() && level == progress.unlockLevel) ? "noStar"
                   : best == progress.levelScoreDic.end()                                             ? "star0"
                                                          : "star" + std::to_string(best->second));
    // Gives names such as "rewardChoosed", "normalBlock" or just "normal". The current level takes
    // precedence over a closed one.
    state.SetState(kind + (isNow ? "Choosed" : !isOpen ? "Block" : ""));

    Text& number = *drawer.Get<Text>("txtLV").Get();
    number.SetWords(std::to_string(level));
    number.SetColor(*Color::Parse(isNow ? "#FB650A" : isOpen ? "#0E6ED0" : "#3E5A66"));
    AddRemoveListener(drawer.Get<Button>("btnChooseLevel")->clicked,
                      {this, [this, level] { OnChooseLevelClick(level); }});
}

void LevelUI::OnChooseLevelClick(int level) {
    // A click on the current level only closes the screen and doesn't start the level again.
    if (level != Progress().CurrentLevel) LevelControl::Instance().SkipLevel(level);
    CloseSelf();
}

}  // namespace sorting
