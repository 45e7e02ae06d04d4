#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// The settings screen: sound, vibration, functions of the platform such as sharing, and the way back to the other
/// games.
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
