#pragma once
#include "common/widgets/vertical_layout.h"
#include "engine/ui/slider.h"
#include "engine/ui/text.h"
#include "watersort/base/screens/ui_name.h"
#include "watersort/base/screens/utility_pop_ui_base.h"

#include <string_view>

namespace watersort {

/// The settings: switches for sound and vibration, functions of the platform, and buttons to leave the current screen.
/// Opened with the UI_Name of that screen: the title screen, home, or a level, which is paused meanwhile.
class SettingUI : public UtilityPopUIBase {
public:
    SettingUI() : UtilityPopUIBase(EUINode::UIAlert) {}
    void Refresh() override;

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void OpenLater() override;
    void AfterOpenAnim() override;

    bool IsInLevel() const { return opener == UI_Name::MainFun_2UI; }
    void Show(std::string_view name, bool isShown) const { Get(name)->SetActive(isShown); }
    void BindPlatformButtons() const;
    void ShowMarks() const;
    void ShowSwitch(std::string_view offMark, bool isOn) const;
    void FitPanel() const;

    void GoOn();
    void SwitchSound();
    void SwitchMusic();
    void SwitchVibration();
    void SwitchQuickPass();
    void ChoosePourSpeed(float factor);
    void ShowPourSpeed() const;
    void ShareGame() const;
    void OpenPermissions() const;
    void GoToAllGames();
    void LeaveLevel();
    void BeginNewRun();

    Ref<VerticalLayout_M> objBtn;
    Ref<Slider> pourSpeed;
    UI_Name opener = UI_Name::HomeUI;
};

}  // namespace watersort
