#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// Asks for confirmation before the level restarts with all things in their baskets.
class RestartUI : public BaseUI {
public:
    RestartUI() : BaseUI(EUINode::UITip) {}

private:
    void OpenLater() override;
    void OnRestart();
    void OnResume();
};

}  // namespace sorting
