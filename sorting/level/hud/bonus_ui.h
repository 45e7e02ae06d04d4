#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// Announces a treasure level, and closes by itself after 1.5 seconds.
class BonusUI : public BaseUI {
public:
    BonusUI() : BaseUI(EUINode::UIPopup) { CloseAnim = EUIAnim::ScaleOut; }

private:
    void OpenLater() override { tasks.Run(&BonusUI::Stay, this); }
    Task<> Stay() {
        co_await Seconds(1.5);
        CloseSelf();
    }
};

}  // namespace sorting
