#pragma once
#include "framework/screens/base_ui.h"
#include "watersort/effects/normal_effect.h"

namespace watersort {

/// At home, once: the player has won a level at the first try, and will find a flag on each of these.
class FirstPassLevelUI : public BaseUI {
public:
    FirstPassLevelUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OpenLater() override;
    void CloseBefore() override;

    NormalEffect celebration;
};

}  // namespace watersort
