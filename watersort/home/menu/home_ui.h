#pragma once
#include "common/widgets/anti_addiction.h"
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

namespace watersort {

/// The title screen. The game goes past it; it opens where it is asked for by name, and is ready at once when it is
/// opened with `true`.
class HomeUI : public BaseUI {
public:
    /// Shows what can be pressed, and the player's background.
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
