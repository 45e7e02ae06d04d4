#pragma once
#include "engine/motion/tween.h"
#include "engine/ui/text.h"
#include "watersort/base/screens/utility_pop_ui_base.h"

namespace watersort {

/// Pop-up that announces a season. Opened with `true` if the season hasn't begun yet.
class OnlineLevelUI : public UtilityPopUIBase {
    void InitializeComponent() override;
    void OnCreate() override;
    void AfterOpenAnim() override;

    Task<> RefreshTime();
    void ShowGuideHand();
    void Start();

    Ref<Text> texTime;
};

}  // namespace watersort
