#pragma once
#include "common/widgets/state_component.h"
#include "common/widgets/ui_video_btn.h"
#include "engine/ui/image.h"
#include "engine/ui/slider.h"
#include "engine/ui/text.h"
#include "framework/screens/base_ui.h"
#include "sorting/level/hud/basket_mask.h"
#include "sorting/level/hud/tool_button.h"
#include "sorting/sorting.h"

#include <map>
#include <string>

namespace sorting {

/// The screen of a running level: the score, praise, and buttons for the tools that are currently useful.
class MainUI : public BaseUI {
public:
    MainUI() : BaseUI(EUINode::UIWindow) {}

    /// Updates the score and the tools.
    void Refresh() override;
    /// Whether this screen is open and no other full screen covers it.
    static bool IsTop();

    Ref<BasketMask> basketMask;  ///< signs and arrows at the baskets; nullptr until the screen is open

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void OpenLater() override;

    void LevelStart();
    void LevelEnd();
    void MakeRoomForBanner();
    void RefreshBanner();
    void RefreshScoreView();
    void RefreshTools();
    void ShowTips();
    void ShowRewardTip();

    void OnRestartClick();
    void OnNextLevelClick();
    void OnCloseGridClick();
    void OnRecallClick();
    void OnTakenBack();
    void OnTidyClick();
    void OnStorageClick();
    static void Tidy();
    static void UseStorage();

    /// Shows arrows above the baskets that suit the open compartment.
    void PointAtBaskets();

    std::map<std::string, ToolButton> tools;  ///< by the names of their buttons, such as "btnTidy"
    Ref<Object> scorePanel, starPanel, rewardPanel, imgTips, tidyPrice;
    Ref<Image> starFills[3];
    Ref<Slider> progressSlider;
    Ref<Text> txtGetGodNum, txtRewardNum;
    Ref<StateComponent> state;
    bool isRecallUnused = false;
    double recallSwitched = 0;  ///< when the player last switched taking out on or off, in seconds of real time
};

}  // namespace sorting
