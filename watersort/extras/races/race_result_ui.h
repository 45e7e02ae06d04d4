#pragma once
#include "framework/screens/base_ui.h"
#include "watersort/extras/races/contest.h"

namespace watersort {

/// A race or a championship is over. The player has his prize before he sees it.
class RaceResultUI : public BaseUI {
public:
    RaceResultUI() : BaseUI(EUINode::UITip) {}

protected:
    void OnCreate() override;
    void OpenLater() override;
    virtual void ShowPlace(const Contest::Result& result) = 0;
};

/// Among the first three.
class RaceCompleSucUI : public RaceResultUI {
    void ShowPlace(const Contest::Result& result) override;
};

/// Behind them.
class RaceCompleFailUI : public RaceResultUI {
    void ShowPlace(const Contest::Result& result) override;
};

}  // namespace watersort
