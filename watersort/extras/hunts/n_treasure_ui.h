#pragma once
#include "engine/ui/animation.h"
#include "framework/screens/base_ui.h"
#include "watersort/base/screens/utility_pop_ui_base.h"

namespace watersort {

/// Announces the hunt for the keys of three boxes, and starts it.
class NTreasureBoxFindUI : public BaseUI {
public:
    NTreasureBoxFindUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OpenLater() override;
    void OnFindKeyClick();
};

/// The three boxes and the player's keys. The selected box moves. It opens in GiftGetUI, above this screen.
class OpenNTreasurePopUI : public UtilityPopUIBase {
public:
    void Refresh() override;

private:
    void InitializeComponent() override { obj = Get("obj"); }
    void AfterOpenAnim() override;
    void CloseBefore() override;

    Ref<Animation> BoxAnimation(int box) const;
    void OnBoxClick(int box);
    void OnOpenClick();
    void ShowBoxesAgain();
};

}  // namespace watersort
