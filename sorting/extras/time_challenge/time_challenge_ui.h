#pragma once
#include "engine/ui/button.h"
#include "framework/screens/base_ui.h"
#include "framework/screens/clicks.h"
#include "sorting/sorting.h"

namespace sorting {

/// What a closet put away against the clock is worth. No such closet is offered yet.
class TimeChallengeUI : public BaseUI {
public:
    TimeChallengeUI() : BaseUI(EUINode::UIWindow) {}
};

/// More time for a video. No closet asks for it yet.
class ReviveUI : public BaseUI {
public:
    ReviveUI() : BaseUI(EUINode::UIWindow) {}

private:
    void OpenLater() override { AddClick(Get<Button>("btnLose"), Bind<&ReviveUI::CloseSelf>(this)); }
};

}  // namespace sorting
