#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// What a closet put away against the clock is worth: opened with the coins. No such closet is offered yet.
class TimeChallengeUI : public BaseUI {
public:
    TimeChallengeUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
};

/// More time for a video. No closet asks for it yet.
class ReviveUI : public BaseUI {
public:
    ReviveUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OnVideoResult(bool isWatched);
};

}  // namespace sorting
