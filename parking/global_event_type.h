#pragma once
#include "framework/messages/global_event_type.h"
#include "parking/parking.h"

namespace parking {

/// Messages of this game, in addition to those of the framework.
struct GlobalEventType : framework::GlobalEventType {
    static constexpr Name UserGoldChange = "UserGoldChange";  ///< the player's gold has changed
    static constexpr Name TaskProgress = "";                  ///< the progress of a task has changed

    static constexpr Name OnChangeCarSkin = "OnChangeCarSkin";  ///< int, the new skin
    static constexpr Name OnSwicthTWEff = "OnSwicthTWEff";      ///< text, the model of the trail
    static constexpr Name OnChangeEnvSkin = "OnChangeEnvSkin";  ///< int, the hedges of the courtyard
    static constexpr Name OnChangeNPCSkin = "OnChangeNPCSkin";  ///< int, the skin; bool, false
    static constexpr Name EndChangeSkin = "EndChangeSkin";      ///< the change of the courtyard's skin is complete

    static constexpr Name OnLevelLoadFinish = "OnLevelLoadFinish";          ///< a yard is about to be built
    static constexpr Name DoSceneLight = "DoSceneLight";                    ///< the new yard fades in
    static constexpr Name OnChallengeStepChange = "OnChallengeStepChange";  ///< the number of swipes left has changed
    static constexpr Name OnCLGHardTimeLimitChallenge = "OnCLGHardTimeLimitChallenge";  ///< fewer seconds are left

    static constexpr Name OnFullScreenUIOpen = "OnFullScreenUIOpen";  ///< a FullScreenPopUp covers the yard
    static constexpr Name OnFullScreenUIClose = "OnFullScreenUIClose";

    static constexpr Name ShowMsg = "ShowMsg";                    ///< text, a short message
    static constexpr Name FlyGold = "FlyGold";                    ///< Vec3, start; Vec3, end: both in world space
    static constexpr Name GlobalChangeGame = "GlobalChangeGame";  ///< GamePart, the part to change to
    static constexpr Name LoadingProgress = "PymLoadingUI_LoadingProAnim";  ///< float, added to the progress so far

    static constexpr Name GameCompleteUI_Hide = "GameCompleteUI_Hide";
    static constexpr Name GameCompleteUI_SetNewSkinGet = "GameCompleteUI_SetNewSkinGet";
    static constexpr Name GameCompleteUI_SetLostGet = "GameCompleteUI_SetLostGet";
    static constexpr Name GameCompleteUI_OnCloseNewEnvSkinWin = "GameCompleteUI_OnCloseNewEnvSkinWin";  ///< int, skin
    static constexpr Name GameCompleteUI_ContinueClick = "GameCompleteUI_ContinueClick";
};

}  // namespace parking
