#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// Sound, vibration, what the platform offers, and the way back to the other games.
class SettingUI : public BaseUI {
public:
    SettingUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OpenLater() override;
    void FitPanel() const;
    void RefreshToggles();
    void TurnSound();
    void TurnVibration();
    void OnShare();
    void OnHome();
};

}  // namespace sorting
