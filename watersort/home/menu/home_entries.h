#pragma once
#include "engine/ui/animation.h"
#include "framework/screens/ui_object.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The buttons on both sides of the path. Each is visible while its mode is unlocked or its event runs.
class HomeEntries : public UIObject {
public:
    /// Updates everything, when home has opened or much may have changed.
    void Refresh();
    /// Updates the jar with saved coins.
    void RefreshSavePortCoinShow();
    /// Shakes a full jar from time to time.
    void CheckSavePortShake();

    /// Guides the player to a new button, once per visit. Returns false if there is none.
    bool ShowGuide();
    /// Lets a hand point at a button for a moment.
    void PointAt(std::string_view button);

private:
    void InitializeComponent() override;
    void OnCreate() override;
    Task<> RefreshEverySecond();
    void RefreshEntries();
    void Press(HomeEntry& entry);
    void OpenJar();

    std::vector<HomeEntry*> entries;  ///< for which the template has a button
    Ref<Animation> jar;
    bool wasGuided = false;  ///< on this visit
};

}  // namespace watersort
