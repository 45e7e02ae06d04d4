#pragma once
#include "common/widgets/fly_coin_anima.h"
#include "common/widgets/running_number.h"
#include "common/widgets/ui_video_btn.h"
#include "engine/ui/text.h"
#include "framework/screens/base_ui.h"
#include "watersort/extras/balms/lipstick_level_control.h"

#include <optional>
#include <vector>

namespace watersort {

/// Shown when a level of the lip balm series is won. The new balm flies into the box beside the others. A full box
/// flies off and brings extra coins. All coins are paid before the screen shows anything.
class GameSettle_LipstickUI : public BaseUI {
public:
    GameSettle_LipstickUI() : BaseUI(EUINode::UITip) {}

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void OpenLater() override;
    void CloseBefore() override;

    // ---- the box

    void LayoutSlots();
    /// Creates the image of a balm in the box. `number` is the number of the balm in the series, from 1.
    Object& MakeLipstick(int number);
    void FlyNewLipstick();
    void OnLipstickArrived();
    void FlyBoxWhenReady();
    void OnBoxArrived();

    // ---- buttons: after a press the coins fly to their counter, then the next level or the path opens

    /// Names of the elements of two buttons: one offers more coins for a video, the other goes on without them and is
    /// shown a little later.
    struct ButtonGroup {
        std::string_view group, offer, video, plain, coin;
        int coins;  ///< extra coins for the video
    };
    Task<> ShowButtons(ButtonGroup buttons);
    void Leave(ButtonGroup buttons, std::string_view coinSource);
    void OnVideo(ButtonGroup buttons, bool isWatched);
    void OnCoinsFlown();

    LipstickLevelControl::Won won;
    ButtonGroup levelButtons{"objDown", "objbtnRatioCoinAD_NoCom", "btnRatioCoinAD_NoCom", "texNextLevel", "imgCoin",
                             0};
    ButtonGroup boxButtons{"objNext", "objbtnRatioCoinAD_Com", "btnRatioCoinAD_Com", "texNextExit", "imgCoin_Com", 0};

    Ref<Object> imgLipStickBox, newLipstick;
    std::vector<Vec2> slotPositions;
    Vec2 slotSize{0};
    std::optional<FlyCoinAnima> coinFlight;
    Tween flying;
    RunningNumber coins;
    bool isLeaving = false, isLipstickThere = false, areCoinsFlown = false, isBoxGone = false;
};

}  // namespace watersort
