#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// The seed cupboard: a drawer for each level, in rows that run to and fro.
class LevelUI : public BaseUI {
public:
    LevelUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void Render(UIObject& drawer, int index);
    void OnChooseLevelClick(int level);
};

}  // namespace sorting
