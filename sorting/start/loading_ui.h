#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// The first screen. It closes when its bar is full and the closet behind it is ready.
class LoadingUI : public BaseUI {
public:
    LoadingUI() : BaseUI(EUINode::UITip) { CloseAnim = EUIAnim::FadeOut; }

    bool SliderFinished = false;

private:
    void OpenLater() override;
};

}  // namespace sorting
