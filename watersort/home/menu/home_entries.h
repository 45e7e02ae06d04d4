#pragma once
#include "engine/ui/animation.h"
#include "framework/screens/ui_object.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The buttons on both sides of the path. Each is visible while its mode is unlocked or its event runs.
class HomeEntries : public UIObject {
public:
    /// Updates all buttons and the coin jar. Called when home opens, and when features may have been unlocked.
    void Refresh();
    /// Updates the button of the coin jar: its picture and the number of saved coins.
    void RefreshSavePortCoinShow();
    /// Shakes the coin jar if it is full, no pop-up is waiting, and it wasn't shaken for a while.
    void CheckSavePortShake();

    /// Shows a guide to a button that the player hasn't used yet, at most once per visit to home. Returns whether a
    /// guide is open.
    bool ShowGuide();
    /// Shows a hand that points at a button. `button` is its name in the template.
    void PointAt(std::string_view button);

private:
    void InitializeComponent() override;
    void OnCreate() override;
    Task<> RefreshEverySecond();
    void RefreshEntries();
    void Press(HomeEntry& entry);
    void OpenJar();

    std::vector<HomeEntry*> entries;  ///< entries that have a button in the current layout
    Ref<Animation> jar;
    bool wasGuided = false;  ///< whether a guide was shown or a button pressed since home opened
};

}  // namespace watersort
