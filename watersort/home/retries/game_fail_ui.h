#pragma once
#include "engine/ui/button.h"
#include "watersort/base/screens/utility_pop_ui_base.h"

namespace watersort {

/// The level is lost: again, or home.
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
