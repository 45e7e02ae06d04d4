#pragma once
#include "framework/messages/global_event_type.h"
#include "parking/parking.h"

namespace parking {

/// Messages of this game, in addition to those of the framework.
struct GlobalEventType : framework::GlobalEventType {
    static constexpr Name UserGoldChange = "UserGoldChange";  ///< the player's gold has changed
    static constexpr Name TaskProgress = "";                  ///< the progress of a task has changed

    static constexpr Name OnChangeCarSkin = "OnChangeCarSkin";  ///< another car skin is in use; int: its number
    static constexpr Name OnSwicthTWEff = "OnSwicthTWEff";      ///< another trail is in use; text: its model
    static constexpr Name OnChangeEnvSkin = "OnChangeEnvSkin";  ///< another courtyard is in use; int: its hedges
    static constexpr Name OnChangeNPCSkin = "OnChangeNPCSkin";  ///< another walker is in use; int: skin; bool: unused
    static constexpr Name EndChangeSkin = "EndChangeSkin";      ///< the change of the courtyard's skin is complete

    static constexpr Name OnLevelLoadFinish = "OnLevelLoadFinish";          ///< a yard is about to be built
    static constexpr Name DoSceneLight = "DoSceneLight";                    ///< the new yard fades in
    static constexpr Name OnChallengeStepChange = "OnChallengeStepChange";  ///< the number of swipes left has changed
    static constexpr Name OnCLGHardTimeLimitChallenge = "OnCLGHardTimeLimitChallenge";  ///< fewer seconds are left

    static constexpr Name OnFullScreenUIOpen = "OnFullScreenUIOpen";  ///< a FullScreenPopUp covers the yard
    static constexpr Name OnFullScreenUIClose = "OnFullScreenUIClose";

    static constexpr Name ShowMsg = "ShowMsg";                    ///< shows a short text, which is already translated
    static constexpr Name FlyGold = "FlyGold";                    ///< coins fly; Vec3, Vec3: start and end in the world
    static constexpr Name GlobalChangeGame = "GlobalChangeGame";  ///< opens courtyard or village; GamePart: which one
    static constexpr Name LoadingProgress = "PymLoadingUI_LoadingProAnim";  ///< float: progress to add, from 0 to 1

    static constexpr Name GameCompleteUI_Hide = "GameCompleteUI_Hide";
    static constexpr Name GameCompleteUI_SetNewSkinGet = "GameCompleteUI_SetNewSkinGet";
    static constexpr Name GameCompleteUI_SetLostGet = "GameCompleteUI_SetLostGet";
    static constexpr Name GameCompleteUI_OnCloseNewEnvSkinWin = "GameCompleteUI_OnCloseNewEnvSkinWin";  ///< int, skin
    static constexpr Name GameCompleteUI_ContinueClick = "GameCompleteUI_ContinueClick";
};

}  // namespace parking
