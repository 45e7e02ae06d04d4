#pragma once
#include "watersort/base/screens/normal_effect.h"
#include "watersort/base/screens/utility_pop_ui_base.h"

namespace watersort {

/// At home, once: the player has won a level at the first try, and will find a flag on each of these.
class FirstPassLevelUI : public UtilityPopUIBase {
    void InitializeComponent() override { obj = Get("obj"); }
    void OnCreate() override;
    void AfterOpenAnim() override;
    void CloseBefore() override;

    NormalEffect celebration;
};

}  // namespace watersort
