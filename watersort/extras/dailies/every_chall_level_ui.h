#pragma once
#include "watersort/base/screens/utility_pop_ui_base.h"
#include "watersort/base/tools/days.h"
#include "watersort/extras/dailies/day_bar.h"

namespace watersort {

/// Pop-up of the flower of the day. Starts today's level, and shows the reward boxes for finished days.
class EveryChallLevelUI : public UtilityPopUIBase {
public:
    EveryChallLevelUI() : UtilityPopUIBase(EUINode::UIPopup) {}

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void AfterOpenAnim() override;

    void ShowDay() const;
    Task<> WaitForTomorrow();
    void CloseBubbles() const { bar.CloseOthers(0); }
    void Start();

    DayBar bar;
};

}  // namespace watersort
