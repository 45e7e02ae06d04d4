#pragma once
#include "engine/motion/tween.h"
#include "engine/ui/button.h"
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

namespace watersort {

/// Pop-up that offers a series of lip balm levels. A band with its title opens first, then a panel that explains the
/// series.
class LipstickStartPopUI : public BaseUI {
public:
    LipstickStartPopUI() : BaseUI(EUINode::UIAlert) {}

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void OpenLater() override;
    void CloseBefore() override { KillTween(opening); }

    Task<> ShowPanel();
    void OnEnterClick();
    void OnDeclineClick();

    Ref<Object> objTip, objShow, imgTitle, imgTipTex;
    Ref<Button> btnHelp, texNo;
    Tween opening;
};

}  // namespace watersort
