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

/// The end of a level of the lip balm series: the new balm flies into the box beside the others. A full box flies off
/// and leaves a present. All coins are booked before anything of it is seen.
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
    /// The one with that number in the series, from 1.
    Object& MakeLipstick(int number);
    void FlyNewLipstick();
    void OnLipstickArrived();
    void FlyBoxWhenReady();
    void OnBoxArrived();

    // ---- ways on: the coins fly to their counter, and then the next level comes, or the path

    /// A group of buttons: the offer to double the coins, and a little later the plain way on.
    struct Ways {
        std::string_view group, offer, video, plain, coin;
        int coins;  ///< that the video pays
    };
    Task<> ShowWays(Ways ways);
    void Leave(Ways ways, std::string_view coinSource);
    void OnVideo(Ways ways, bool isWatched);
    void OnCoinsFlown();

    LipstickLevelControl::Won won;
    Ways levelWays{"objDown", "objbtnRatioCoinAD_NoCom", "btnRatioCoinAD_NoCom", "texNextLevel", "imgCoin", 0};
    Ways boxWays{"objNext", "objbtnRatioCoinAD_Com", "btnRatioCoinAD_Com", "texNextExit", "imgCoin_Com", 0};

    Ref<Object> imgLipStickBox, newLipstick;
    std::vector<Vec2> slotPositions;
    Vec2 slotSize{0};
    std::optional<FlyCoinAnima> coinFlight;
    Tween flying;
    RunningNumber coins;
    bool isLeaving = false, isLipstickThere = false, areCoinsFlown = false, isBoxGone = false;
};

}  // namespace watersort
