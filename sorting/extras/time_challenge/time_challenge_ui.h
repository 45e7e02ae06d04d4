#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// Shows the reward for a closet put away against the clock. Opened with the coins. No level uses it yet.
class TimeChallengeUI : public BaseUI {
public:
    TimeChallengeUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
};

/// Offers more time for a video. No level uses it yet.
class ReviveUI : public BaseUI {
public:
    ReviveUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OnVideoResult(bool isWatched);
};

}  // namespace sorting
