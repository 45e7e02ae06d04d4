#pragma once
#include "engine/core/handlers.h"
#include "framework/settings/global_data.h"
#include "framework/updates/kept_component.h"
#include "watersort/watersort.h"

#include <string>
#include <string_view>

namespace watersort {

/// The switches of a variant of the game, set where the game begins, and what testers tune while it runs.
class AdjustToolMono : public Component, public KeptComponent<AdjustToolMono> {
public:
    static constexpr std::string_view ObjectName = "AdjustToolMono";

    // ---- variants

    bool isOpenIOS_CSK = false;         ///< the other layout
    bool isUseApplicationGame = false;  ///< fixed texts; no request to rate the application
    bool isVideoStickModel = false;     ///< made for videos of the stick mode: no banner, and its look for all levels
    bool isRemoveRankTask = false;
    std::string defaultFont = "round";

    /// Below ui/: where the screens lie that both layouts have.
    std::string_view LayoutFolder() const { return isOpenIOS_CSK ? "MainMenu_IOS" : "MainMenu"; }
    std::string_view MainFunAtlas() const { return isOpenIOS_CSK ? "MainFunUI_IOS" : "MainFunUI"; }
    std::string_view AddItemIconName() const { return isOpenIOS_CSK ? "mvx_yx_yp" : "mvx_yx_yp1"; }

    // ---- for testers

    bool isOpenLevelDebugModel = true;          ///< levels can be chosen in the GM window
    bool stickModelOpenTip = false;             ///< a refused move of a stick says why
    bool isStartQuickPassTest = false;          ///< everything goes on by itself
    bool isStartRandomPassLevel = false;        ///< taps tubes by chance
    bool isStartClickTipItemPassLevel = false;  ///< follows the hints
    float randomPassLevelMaxTime = 60;          ///< seconds, then it tries the level anew

    // None of these runs in a release build.
    bool IsQuickPassTest() const { return isStartQuickPassTest && !GlobalData::IsReleaseVersion(); }
    bool IsRandomPassTest() const { return isStartRandomPassLevel && !GlobalData::IsReleaseVersion(); }
    bool IsTipPassTest() const { return isStartClickTipItemPassLevel && !GlobalData::IsReleaseVersion(); }

    // ---- how the path at home follows the finger

    float sliderMoveDisParam = 1;  ///< times the finger's way
    float sliderInertiaSen = 1;
    float sliderInertiaMDis = 2;  ///< levels that it glides on
    Handlers<> sliderParamsChanged;
};
DESCRIBE(AdjustToolMono, isOpenIOS_CSK, isUseApplicationGame, isVideoStickModel, isRemoveRankTask, defaultFont,
         isOpenLevelDebugModel, stickModelOpenTip, isStartQuickPassTest, isStartRandomPassLevel,
         isStartClickTipItemPassLevel, randomPassLevelMaxTime, sliderMoveDisParam, sliderInertiaSen, sliderInertiaMDis)

}  // namespace watersort
