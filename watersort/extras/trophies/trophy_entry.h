#pragma once
#include "framework/screens/ui_module.h"
#include "watersort/extras/trophies/trophy_level_ctrl.h"
#include "watersort/extras/trophies/trophy_pop_ups.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The button on the home screen that opens the calendar.
class TrophyEntry : public HomeEntry {
public:
    TrophyEntry() : TrophyEntry({.button = "btnNThropyChallModel", .badge = "objNThropyChallRP"}) {}

    bool IsShown() override { return Mode().IsAreadyUnlock(); }
    bool HasBadge() override { return !Mode().Calendar().IsWon(Today()); }
    bool IsGuided() override { return Mode().IsGuided() && !Features().isOpenTrophyChall; }
    void OnPressed() override {
        if (Mode().IsGuided())
            UIModule::Show<TrophyChaIntroUI>();
        else
            OpenTrophyChallUI();
    }

protected:
    explicit TrophyEntry(const Names& names) : HomeEntry(names) {}
    static TrophyLevelCtrl& Mode() { return TrophyLevelCtrl::Instance(); }
};

/// The tab on the home screen that opens the calendar, in builds where the calendar is a page.
class TrophyTabEntry : public TrophyEntry {
public:
    TrophyTabEntry() : TrophyEntry({.button = "btnTroChall", .badge = "TrophyRedReportDotObj"}) {}

    bool IsShown() override { return Features().isOpenTrophyChall && Mode().IsAreadyUnlock(); }
    bool IsGuided() override { return Mode().IsGuided(); }
};

}  // namespace watersort
