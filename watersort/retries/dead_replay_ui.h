#pragma once
#include "common/widgets/ui_video_btn.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "watersort/props/item_config.h"
#include "watersort/tools/utility_pop_ui_base.h"

namespace watersort {

/// No pour leads on: a prop that helps, for coins or for a video, or the level anew.
class DeadReplayUI : public UtilityPopUIBase {
public:
    DeadReplayUI() : UtilityPopUIBase(EUINode::UITip) {}

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void AfterOpenAnim() override;

    void ShowPrice();
    void OnCoinGetClick();
    void OnVideoResult(bool isWatched);
    void OnReplayClick();
    void OnRestarted();
    void OnExitClick();

    Ref<Image> imgIcon, imageCoin;
    Ref<Text> texCoinNum, coinNum, replayText;
    Ref<Button> btnCoinGet, btnExit;
    Ref<UIVideoBtn> btnAdGet;
};

}  // namespace watersort
