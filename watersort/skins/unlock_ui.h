#pragma once
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

namespace watersort {

/// Shows the skin that the player has just won. Opened with its kind and the number of its pictures.
class UnlockUI : public BaseUI {
public:
    UnlockUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void Close();
};

}  // namespace watersort
