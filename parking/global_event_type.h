#pragma once
#include "framework/messages/global_event_type.h"
#include "parking/parking.h"

namespace parking {

/// The game's own messages beside those of the framework.
struct GlobalEventType : framework::GlobalEventType {
    static constexpr Name UserGoldChange = "UserGoldChange";  ///< the player has more or less gold
    static constexpr Name TaskProgress = "";                  ///< a task has got on

    static constexpr Name OnChangeCarSkin = "OnChangeCarSkin";  ///< int, the skin that is worn now
    static constexpr Name OnSwicthTWEff = "OnSwicthTWEff";      ///< text, the model of the trail
    static constexpr Name OnChangeEnvSkin = "OnChangeEnvSkin";  ///< int, the hedges of the courtyard
    static constexpr Name OnChangeNPCSkin = "OnChangeNPCSkin";  ///< int, the skin; bool, false
    static constexpr Name EndChangeSkin = "EndChangeSkin";      ///< the courtyard stands in its new dress

    static constexpr Name OnLevelLoadFinish = "OnLevelLoadFinish";          ///< a yard is about to be built
    static constexpr Name DoSceneLight = "DoSceneLight";                    ///< the new yard comes to light
    static constexpr Name OnChallengeStepChange = "OnChallengeStepChange";  ///< another number of swipes is left
    static constexpr Name OnCLGHardTimeLimitChallenge = "OnCLGHardTimeLimitChallenge";  ///< and of seconds

    static constexpr Name OnFullScreenUIOpen = "OnFullScreenUIOpen";  ///< something covers the yard
    static constexpr Name OnFullScreenUIClose = "OnFullScreenUIClose";

    static constexpr Name ShowMsg = "ShowMsg";                    ///< text, one line of news
    static constexpr Name FlyGold = "FlyGold";                    ///< Vec3, from where; Vec3, to where: in the world
    static constexpr Name GlobalChangeGame = "GlobalChangeGame";  ///< GamePart, where the player wants to go
    static constexpr Name LoadingProgress = "PymLoadingUI_LoadingProAnim";  ///< float, the share that is done as well

    static constexpr Name GameCompleteUI_Hide = "GameCompleteUI_Hide";
    static constexpr Name GameCompleteUI_SetNewSkinGet = "GameCompleteUI_SetNewSkinGet";
    static constexpr Name GameCompleteUI_SetLostGet = "GameCompleteUI_SetLostGet";
    static constexpr Name GameCompleteUI_OnCloseNewEnvSkinWin = "GameCompleteUI_OnCloseNewEnvSkinWin";  ///< int, skin
    static constexpr Name GameCompleteUI_ContinueClick = "GameCompleteUI_ContinueClick";
};

}  // namespace parking
