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

    bool isOpenIOS_CSK = false;         ///< uses the second layout
    bool isUseApplicationGame = false;  ///< fixed texts; no request to rate the application
    bool isVideoStickModel = false;     ///< for videos of the stick mode: no banner, all levels can have its look
    bool isRemoveRankTask = false;
    std::string defaultFont = "round";

    /// The folder in ui/ with the screens that exist once for each layout.
    std::string_view LayoutFolder() const { return isOpenIOS_CSK ? "MainMenu_IOS" : "MainMenu"; }
    std::string_view MainFunAtlas() const { return isOpenIOS_CSK ? "MainFunUI_IOS" : "MainFunUI"; }
    std::string_view AddItemIconName() const { return isOpenIOS_CSK ? "mvx_yx_yp" : "mvx_yx_yp1"; }

    // ---- for testers

    bool isOpenLevelDebugModel = true;          ///< levels can be chosen in the GM window
    bool stickModelOpenTip = false;             ///< shows why a move of a stick is refused
    bool isStartQuickPassTest = false;          ///< wins each level immediately, and continues by itself
    bool isStartRandomPassLevel = false;        ///< taps random tubes
    bool isStartClickTipItemPassLevel = false;  ///< follows the hints
    float randomPassLevelMaxTime = 60;          ///< seconds after which the random taps start the level again

    // None of these runs in a release build.
    bool IsQuickPassTest() const { return isStartQuickPassTest && !GlobalData::IsReleaseVersion(); }
    bool IsRandomPassTest() const { return isStartRandomPassLevel && !GlobalData::IsReleaseVersion(); }
    bool IsTipPassTest() const { return isStartClickTipItemPassLevel && !GlobalData::IsReleaseVersion(); }

    // ---- scrolling of the path at home

    float sliderMoveDisParam = 1;  ///< distance of the path, as a multiple of the finger's
    float sliderInertiaSen = 1;
    float sliderInertiaMDis = 2;  ///< number of levels that the path glides on
    Handlers<> sliderParamsChanged;
};
DESCRIBE(AdjustToolMono, isOpenIOS_CSK, isUseApplicationGame, isVideoStickModel, isRemoveRankTask, defaultFont,
         isOpenLevelDebugModel, stickModelOpenTip, isStartQuickPassTest, isStartRandomPassLevel,
         isStartClickTipItemPassLevel, randomPassLevelMaxTime, sliderMoveDisParam, sliderInertiaSen, sliderInertiaMDis)

}  // namespace watersort
