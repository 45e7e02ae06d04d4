#pragma once
#include "watersort/base/screens/normal_effect.h"
#include "watersort/base/screens/utility_pop_ui_base.h"

namespace watersort {

/// Explains the flags on levels that were won at the first try. Shown at home, once, after the first such level.
class FirstPassLevelUI : public UtilityPopUIBase {
    void InitializeComponent() override { obj = Get("obj"); }
    void OnCreate() override;
    void AfterOpenAnim() override;
    void CloseBefore() override;

    NormalEffect celebration;
};

}  // namespace watersort
