#pragma once
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

namespace watersort {

/// One reward: coins, a prop or a skin. Opened by RewardPops with the fields of a RewardGetPop.
class GetTaskRewardUI : public BaseUI {
public:
    GetTaskRewardUI() : BaseUI(EUINode::UIStory) {}

private:
    void OnCreate() override;
    void OpenLater() override;
    void CloseBefore() override;

    void ShowProp() const;
    void ShowSkin() const;
};

}  // namespace watersort
