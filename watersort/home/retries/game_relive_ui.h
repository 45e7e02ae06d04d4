#pragma once
#include "engine/ui/button.h"
#include "engine/ui/text.h"
#include "watersort/home/retries/second_chance_ui.h"

namespace watersort {

/// Shown when the pours are used up. Offers more for coins or for a video. Otherwise the level is lost.
class GameReliveUI : public SecondChanceUI {
public:
    GameReliveUI() : SecondChanceUI(EUINode::UIAlert) {}
    void Refresh() override;
    /// Updates the screen when the player's coins have changed.
    void RefreshCoinShow();

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void AfterOpenAnim() override;

    void FitTip() const;
    void OnExitClick();
    void OnNoCoinClick();

    Ref<Object> objTip, imgIcon;
    Ref<Text> texAddStep, texCupNum, texCupTipLeft, texNeedCoinNum, texNeedCoinNumGray, texCoinNum;
    Ref<Button> btnRelive, btnReliveNoCoin, btnExit;
    Ref<UIVideoBtn> btnReliveAD;
};

}  // namespace watersort
