#pragma once
#include "framework/screens/ui_module.h"
#include "watersort/extras/dailies/every_chall_level_ctrl.h"
#include "watersort/extras/dailies/every_chall_level_ui.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The button on the home screen that opens the flower of the day, which has one level for each day.
class EveryChallEntry : public HomeEntry {
public:
    EveryChallEntry()
        : HomeEntry({.button = "btnNEveryChallModel", .badge = "objNEverChallRP", .hand = "objNEvCGuide"}) {}

    bool IsShown() override { return EveryChallLevelCrtl::Instance().IsAreadyUnlock(); }
    bool HasBadge() override { return EveryChallLevelCrtl::Instance().HasNews(); }
    void OnPressed() override { UIModule::Show<EveryChallLevelUI>(); }
};

}  // namespace watersort
