#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// Shows the coins won by completing a closet within a time limit. Opened with their number. No level uses it yet.
class TimeChallengeUI : public BaseUI {
public:
    TimeChallengeUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
};

/// Offers the player more time in exchange for watching a video. No level uses it yet.
class ReviveUI : public BaseUI {
public:
    ReviveUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OnVideoResult(bool isWatched);
};

}  // namespace sorting
