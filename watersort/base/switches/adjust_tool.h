#pragma once
#include "engine/core/handlers.h"
#include "framework/settings/global_data.h"
#include "framework/updates/singleton_component.h"
#include "watersort/watersort.h"

#include <string>
#include <string_view>

namespace watersort {

/// Switches for variants of the game, set before it starts, and values that testers can change while it runs.
class AdjustToolMono : public Component, public SingletonComponent<AdjustToolMono> {
public:
    static constexpr std::string_view ObjectName = "AdjustToolMono";

    // ---- variants

    bool isOpenIOS_CSK = false;         ///< uses the second layout of the screens
    bool isUseApplicationGame = false;  ///< shows fixed texts, and never asks for a rating
    bool isVideoStickModel =
        false;  ///< for videos of the stick mode: hides the ad banner, and lets all levels look like that mode
    bool isRemoveRankTask = false;
    std::string defaultFont = "round";

    /// Returns the folder in ui/ with the screens of the chosen layout.
    std::string_view LayoutFolder() const { return isOpenIOS_CSK ? "MainMenu_IOS" : "MainMenu"; }
    std::string_view MainFunAtlas() const { return isOpenIOS_CSK ? "MainFunUI_IOS" : "MainFunUI"; }
    std::string_view AddItemIconName() const { return isOpenIOS_CSK ? "mvx_yx_yp" : "mvx_yx_yp1"; }

    // ---- for testers

    bool isOpenLevelDebugModel = true;          ///< testers can choose levels in the debug window
    bool stickModelOpenTip = false;             ///< shows the reason when a move in the stick mode is refused
    bool isStartQuickPassTest = false;          ///< the game wins each level immediately and starts the next one
    bool isStartRandomPassLevel = false;        ///< the game plays by itself, tapping random tubes
    bool isStartClickTipItemPassLevel = false;  ///< the game plays by itself, following the hints
    float randomPassLevelMaxTime = 60;  ///< seconds after which a level is restarted if random taps haven't won it

    // None of these runs in a release build.
    bool IsQuickPassTest() const { return isStartQuickPassTest && !GlobalData::IsReleaseVersion(); }
    bool IsRandomPassTest() const { return isStartRandomPassLevel && !GlobalData::IsReleaseVersion(); }
    bool IsTipPassTest() const { return isStartClickTipItemPassLevel && !GlobalData::IsReleaseVersion(); }

    // ---- scrolling of the path at home

    float sliderMoveDisParam = 1;  ///< how far the path scrolls, as a multiple of the finger's movement
    float sliderInertiaSen = 1;
    float sliderInertiaMDis = 2;  ///< longest glide of the path after a swipe, in levels
    Handlers<> sliderParamsChanged;
};
DESCRIBE(AdjustToolMono, isOpenIOS_CSK, isUseApplicationGame, isVideoStickModel, isRemoveRankTask, defaultFont,
         isOpenLevelDebugModel, stickModelOpenTip, isStartQuickPassTest, isStartRandomPassLevel,
         isStartClickTipItemPassLevel, randomPassLevelMaxTime, sliderMoveDisParam, sliderInertiaSen, sliderInertiaMDis)

}  // namespace watersort
