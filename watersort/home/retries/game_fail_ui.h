#pragma once
#include "engine/ui/button.h"
#include "watersort/base/screens/utility_pop_ui_base.h"

namespace watersort {

/// Shown when a level is lost. Offers to try again or to go home.
class GameFailUI : public UtilityPopUIBase {
public:
    GameFailUI() : UtilityPopUIBase(EUINode::UIAlert) {}

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void AfterOpenAnim() override;
    void OnExitClick();
    void OnRestartClick();

    Ref<Button> btnExit, btnRestart;
};

}  // namespace watersort
