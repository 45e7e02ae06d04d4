#pragma once
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "watersort/home/retries/second_chance_ui.h"
#include "watersort/player/items/item_config.h"

namespace watersort {

/// Shown when no pour helps any more. Offers a prop for coins or for a video, or a restart.
class DeadReplayUI : public SecondChanceUI {
    void InitializeComponent() override;
    void OnCreate() override;
    void AfterOpenAnim() override;

    void ShowPrice();
    void OnReplayClick();
    void OnRestarted();
    void OnExitClick();

    Ref<Image> imgIcon, imageCoin;
    Ref<Text> texCoinNum, coinNum, replayText;
    Ref<Button> btnCoinGet, btnExit;
    Ref<UIVideoBtn> btnAdGet;
};

}  // namespace watersort
