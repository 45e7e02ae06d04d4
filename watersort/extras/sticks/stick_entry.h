#pragma once
#include "watersort/extras/sticks/stick_level_control.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The button on the home screen that opens the bead garden, a mode with beads on sticks.
class StickEntry : public HomeEntry {
public:
    StickEntry() : HomeEntry({.button = "btnStickLevelModel"}) {}

    bool IsShown() override { return StickLevelControl::Instance().IsAreadyUnlock(); }
    bool IsGuided() override { return StickLevelControl::Instance().IsGuiding(); }
    void OnGuide(Object& button, bool isShown) override;
    void OnPressed() override;
};

}  // namespace watersort
