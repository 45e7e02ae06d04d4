#pragma once
#include "common/widgets/ui_video_btn.h"
#include "engine/ui/button.h"
#include "engine/ui/text.h"
#include "watersort/tools/utility_pop_ui_base.h"

namespace watersort {

/// The pours are used up: some more for coins or for a video, or the level is lost.
class GameReliveUI : public UtilityPopUIBase {
public:
    GameReliveUI() : UtilityPopUIBase(EUINode::UIAlert) {}
    void Refresh() override;
    /// The player has more or fewer coins.
    void RefreshCoinShow();

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void AfterOpenAnim() override;

    void FitTip() const;
    void OnExitClick();
    void OnReliveCoinClick();
    void OnNoCoinClick();
    void OnReliveVideoResult(bool isWatched);

    Ref<Object> objTip, imgIcon;
    Ref<Text> texAddStep, texCupNum, texCupTipLeft, texNeedCoinNum, texNeedCoinNumGray, texCoinNum;
    Ref<Button> btnRelive, btnReliveNoCoin, btnExit;
    Ref<UIVideoBtn> btnReliveAD;
};

}  // namespace watersort
