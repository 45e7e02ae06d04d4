#pragma once
#include "engine/ui/animation.h"
#include "framework/screens/ui_object.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The buttons at both sides of the path. Each is there while its mode is open or its event runs.
class HomeEntries : public UIObject {
public:
    /// Home has opened, or was told that much has changed.
    void Refresh();
    /// The jar with saved coins.
    void RefreshSavePortCoinShow();
    /// A full jar draws attention from time to time.
    void CheckSavePortShake();

    /// Makes the player press the one that has just come, once a visit. False when there is none.
    bool ShowGuide();
    /// A hand points at it for a moment.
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
