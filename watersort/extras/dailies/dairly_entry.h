/*
 * Puts the daily run on the home screen, with the time left in its current state.
 */
#pragma once
#include "framework/screens/ui_module.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/extras/dailies/dairly_chall_level_ui.h"
#include "watersort/extras/dailies/dairly_level_control.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The button on the home screen that opens the daily run.
class DairlyEntry : public HomeEntry {
public:
    DairlyEntry() : HomeEntry({.button = "btnDairlyModel", .words = "texDairlyTime"}) {}

    bool IsShown() override { return DairlyLevelControl::Instance().IsAreadyUnlock(); }
    std::string Words() override {
        constexpr bool withUnits = true;
        // Must come before CurTimeDown: if the pause has just run out, this starts the run, and
        // the button shows the run's time instead of zero.
        DairlyLevelControl::Instance().Refresh();
        return GetMinSecStr_H(DairlyLevelControl::Instance().CurTimeDown(), withUnits);
    }
    void OnPressed() override { UIModule::Show<DairlyChallLevelUI>(); }
};

}  // namespace watersort
