#pragma once
#include "engine/ui/animation.h"
#include "framework/screens/base_ui.h"
#include "watersort/base/screens/utility_pop_ui_base.h"

namespace watersort {

/// Announces the treasure hunt with three boxes, and starts it when the player presses the button.
class NTreasureBoxFindUI : public BaseUI {
public:
    NTreasureBoxFindUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OpenLater() override;
    void OnFindKeyClick();
};

/// Pop-up with the three boxes of a treasure hunt and the player's keys. The selected box moves. It is opened in
/// GiftGetUI, above this screen.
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
