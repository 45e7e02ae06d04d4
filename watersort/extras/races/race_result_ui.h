#pragma once
#include "framework/screens/base_ui.h"
#include "watersort/extras/races/contest.h"

namespace watersort {

/// The result of a race or a championship. The prize is paid before the screen shows it.
class RaceResultUI : public BaseUI {
public:
    RaceResultUI() : BaseUI(EUINode::UITip) {}

protected:
    void OnCreate() override;
    void OpenLater() override;
    virtual void ShowPlace(const Contest::Result& result) = 0;
};

/// The result of a race or a championship, if the player is among the first three.
class RaceCompleSucUI : public RaceResultUI {
    void ShowPlace(const Contest::Result& result) override;
};

/// The result of a race or a championship, if the player is behind the first three.
class RaceCompleFailUI : public RaceResultUI {
    void ShowPlace(const Contest::Result& result) override;
};

}  // namespace watersort
