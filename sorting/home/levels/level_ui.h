#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// Lets the player choose a level, on a cupboard with a drawer for each. Every other row runs from right to left.
class LevelUI : public BaseUI {
public:
    LevelUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void Render(UIObject& drawer, int index);
    void OnChooseLevelClick(int level);
};

}  // namespace sorting
