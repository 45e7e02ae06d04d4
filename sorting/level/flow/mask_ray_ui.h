#pragma once
#include "framework/screens/base_ui.h"
#include "framework/screens/ui_module.h"
#include "sorting/level/flow/level_control.h"

namespace sorting {

/// An invisible screen that blocks taps and the back key during the celebration after a level. A tap shortens the
/// celebration.
class MaskRayUI : public BaseUI {
public:
    MaskRayUI() : BaseUI(EUINode::UIMessage) {}

    static void Show(bool isShown) {
        if (const MaskRayUI* mask = UIModule::GetUI<MaskRayUI>(); mask && mask->isInstance)
            mask->Get("MaskRay")->SetActive(isShown);
    }

private:
    void OnCreate() override {
        Get("MaskRay")->SetActive(false);
        Get<Button>("MaskRay")->clicked.Add(Bind<&LevelControl::HurryEnd>(&LevelControl::Instance()));
    }
};

}  // namespace sorting
