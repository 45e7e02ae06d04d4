#pragma once
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

namespace watersort {

/// What happens in a treasure hunt: a box is found, its key too, or the time is up. Opened with a BoxTip.
class TreasureTipUI : public BaseUI {
public:
    TreasureTipUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OpenLater() override;

    void OnFindKeyClick();
    void GoForKey();
    void OnOpenKeyClick();
    void OnLoseKeyClick();
};

}  // namespace watersort
