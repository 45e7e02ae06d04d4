#pragma once
#include "common/widgets/anti_addiction.h"
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

namespace watersort {

/// The title screen. The game itself skips it, so it only opens by name. Opened with `true`, it is ready immediately.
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

    Ref<AntiAddiction> ownNotice;  ///< only in the second layout
};

}  // namespace watersort
