#pragma once
#include "common/widgets/anti_addiction.h"
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

namespace watersort {

/// The title screen. The game starts without it, so it only opens by its name. Opened with `true`, it calls StartGame()
/// itself.
class HomeUI : public BaseUI {
public:
    /// Shows the buttons and the player's background.
    void StartGame();

private:
    void OnCreate() override;
    void CloseBefore() override;

    void ShowHealthNotice() const;
    void HideHealthNotice() const;
    void Start();
    void OpenSettings();
    void SwitchDebugWindows();
    void ShowDebugSwitch() const;

    Ref<AntiAddiction> ownNotice;  ///< the health notice in the template, which only the second layout has
};

}  // namespace watersort
