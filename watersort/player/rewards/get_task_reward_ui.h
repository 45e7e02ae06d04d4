#pragma once
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

namespace watersort {

/// A pop-up that shows one reward: coins, a prop or a skin. RewardPops opens it with the fields of a RewardGetPop as
/// arguments.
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
