#pragma once
#include "framework/screens/ui_module.h"
#include "watersort/extras/trophies/trophy_level_ctrl.h"
#include "watersort/extras/trophies/trophy_pop_ups.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The calendar, beside the path.
class TrophyEntry : public HomeEntry {
public:
    TrophyEntry() : HomeEntry({.button = "btnNThropyChallModel", .badge = "objNThropyChallRP"}) {}

    bool IsShown() override { return Mode().IsAreadyUnlock(); }
    bool HasBadge() override { return !Mode().Calendar().IsWon(Today()); }
    bool IsGuided() override { return Mode().IsGuided(); }
    void OnPressed() override {
        if (Mode().IsGuided())
            UIModule::Show<TrophyChaIntroUI>();
        else
            OpenTrophyChallUI();
    }

private:
    static TrophyLevelCtrl& Mode() { return TrophyLevelCtrl::Instance(); }
};

}  // namespace watersort
