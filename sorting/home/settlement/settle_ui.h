#pragma once
#include "common/widgets/state_component.h"
#include "common/widgets/ui_video_btn.h"
#include "engine/motion/tween.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/screens/base_ui.h"
#include "sorting/home/settlement/rank_climb.h"
#include "sorting/home/settlement/swing_mono.h"

namespace sorting {

/// Shows the result of a level: its stars, the progress towards the next skin, and the coins, which a video can
/// multiply. The player has already received everything when the screen opens.
class SettleUI : public BaseUI {
public:
    SettleUI() : BaseUI(EUINode::UIWindow) {}

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void OpenLater() override;
    void CloseBefore() override;

    /// Fades in the button that claims the coins without a video only after 1.5 seconds.
    void DelayClaim();
    void RevealStars();
    void ShowRewardProgress();
    void AnimateProgress(int from, int to, bool isReward);
    void OnDressWon();
    void ShowVideoGold();

    void OnVideoButton(bool isReady);
    void OnVideoResult(bool isWatched);
    void OnClaimGold();
    void FlyGold(const char* from);
    void OnNext();
    void Leave();

    Ref<StateComponent> state;
    Ref<SwingMono> meter;
    Ref<RankClimb> ranks;
    Ref<Text> txtProgress, textRateGold;
    Ref<Image> ImgReward, imgProgressFill;
    Tween progress;
    int shownRatio = 0;
    bool isLeaving = false;
};

}  // namespace sorting
