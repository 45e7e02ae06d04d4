#pragma once
#include "watersort/base/screens/utility_pop_ui_base.h"

namespace watersort {

/// Invites the player to the games on web pages.
class EnterH5UnlockPopUI : public UtilityPopUIBase {
public:
    EnterH5UnlockPopUI() : UtilityPopUIBase(EUINode::UITip) {}

private:
    void InitializeComponent() override { obj = Get("obj"); }
    void OnCreate() override;
    void AfterOpenAnim() override;
    void CloseBefore() override;
    void Leave();
    void Accept();
};

}  // namespace watersort
