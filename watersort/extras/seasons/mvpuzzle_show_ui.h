#pragma once
#include "watersort/base/screens/utility_pop_ui_base.h"

namespace watersort {

/// A finished picture of the collection. Opened with its place there.
class MvpuzzleShowUI : public UtilityPopUIBase {
public:
    MvpuzzleShowUI() : UtilityPopUIBase(EUINode::UITip) {}

private:
    void InitializeComponent() override { obj = Get("obj"); }
    void OnCreate() override;
    void AfterOpenAnim() override;
    void CloseBefore() override;
    void Leave();
};

}  // namespace watersort
