#pragma once
#include "watersort/base/screens/utility_pop_ui_base.h"
#include "watersort/base/tools/days.h"

namespace watersort {

/// How the calendar works. Who sees it for the first time goes on to the calendar.
class TrophyChaIntroUI : public UtilityPopUIBase {
public:
    TrophyChaIntroUI() : UtilityPopUIBase(EUINode::UITip) {}

private:
    void InitializeComponent() override { obj = Get("obj"); }
    void OnCreate() override;
    void AfterOpenAnim() override;
    void CloseBefore() override;
    void Leave();
};

/// A trophy that was won. Opened with its year and month.
class TrophyIntroUI : public UtilityPopUIBase {
public:
    TrophyIntroUI() : UtilityPopUIBase(EUINode::UITip) {}

private:
    void InitializeComponent() override { obj = Get("obj"); }
    void OnCreate() override;
    void AfterOpenAnim() override;
    void CloseBefore() override;
    void Leave();
};

/// The calendar, where this build shows it.
void OpenTrophyChallUI();

}  // namespace watersort
