#pragma once
#include "watersort/base/screens/utility_pop_ui_base.h"
#include "watersort/extras/dailies/day_bar.h"

namespace watersort {

/// Pop-up of the daily run. Shows the player's progress and the time left, and starts the next level.
class DairlyChallLevelUI : public UtilityPopUIBase {
    void InitializeComponent() override;
    void OnCreate() override;
    void AfterOpenAnim() override;

    Task<> ShowTime();
    void ShowState();
    void CloseBubbles() const { bar.CloseOthers(0); }
    void Start();
    void Leave();

    DayBar bar;
};

}  // namespace watersort
