#pragma once
#include "watersort/base/screens/utility_pop_ui_base.h"

namespace watersort {

/// Shows the skin that the player has just won. Opened with its kind and the number of its pictures.
class UnlockUI : public UtilityPopUIBase {
public:
    UnlockUI() : UtilityPopUIBase(EUINode::UIStory) {}  // the layer of the skin screen

private:
    void InitializeComponent() override { obj = Get("obj"); }
    void OnCreate() override;
    void AfterOpenAnim() override;
};

}  // namespace watersort
