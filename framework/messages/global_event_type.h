#pragma once
#include "framework/framework.h"

#include <string_view>

namespace framework {

/// The framework's messages, with what they bring.
struct GlobalEventType {
    using Name = std::string_view;

    // ---- the application

    static constexpr Name GameFocus = "GF_GameFocus";         ///< bool, focused
    static constexpr Name NewGamePause = "GF_NewGamePause";   ///< the pause has changed: bool, paused; PauseSource
    static constexpr Name AndroidBackKey = "AndroidBackKey";  ///< the back key was pressed
    static constexpr Name AppChangeTestMode = "AppChangeTestMode";                         ///< int, the test mode
    static constexpr Name ApplicationWillResignActive = "GF_ApplicationWillResignActive";  ///< it loses the screen

    // ---- the life of a game

    static constexpr Name GamePause = "GamePause";              ///< a running game lost or got the focus: bool, paused
    static constexpr Name GameEnterNewDay = "GameEnterNewDay";  ///< int, days since the first launch; at the last visit
    static constexpr Name ReadyExitGame = "ReadyExitGame";      ///< the player leaves the game
    static constexpr Name MineGameExitLogic = "MineGameExitLogic";  ///< the game's own exit is to run
    static constexpr Name ExitGame = "ExitGame";                    ///< that has finished, and the game is released

    // ---- screens and sounds

    static constexpr Name OpenUI = "OpenUI";                          ///< the screen that has opened
    static constexpr Name CloseUI = "CloseUI";                        ///< the screen that has closed
    static constexpr Name UIButtonClick = "GF_UIButtonClick";         ///< the button
    static constexpr Name AudioPlayStart = "AudioPlayStart";          ///< int, the sound's id
    static constexpr Name AudioPlayEnd = "AudioPlayEnd";              ///< int, the sound's id
    static constexpr Name GlobalVolumeChange = "GlobalVolumeChange";  ///< VoiceType; float, the new volume

    // ---- ads

    static constexpr Name VideoButtonStatus = "VideoButtonStatus";  ///< whether videos are ready has changed: one text
    static constexpr Name ShowAdsVideo = "GF_ShowAdsVideo";         ///< a rewarded video is about to be shown
    static constexpr Name AdsPlayCallBack = "GF_AdsPlayCallBack";   ///< it has ended: bool, watched
    static constexpr Name ShowInterst = "GF_ShowInterst";           ///< an interstitial was shown

    // ---- the account's service

    static constexpr Name HttpWebRequestError = "GF_HttpWebRequestError";  ///< no readable answer: text, why; address
    static constexpr Name HttpServerErrorCode = "GF_HttpServerErrorCode";  ///< it refuses: int, the code; text
    static constexpr Name ReceiveServerTime = "GF_ReceiveServerTime";      ///< int64_t, milliseconds
    static constexpr Name ReceiveLogin = "GF_ReceiveLogin";                ///< ResponseLoginInfo
    static constexpr Name ReceiveLoginOut = "GF_ReceiveLoginOut";          ///< int, the state; -1 when it was refused
    static constexpr Name LoginSynDataOver = "GF_LoginSynDataOver";        ///< bool, whether everything is in step
    static constexpr Name ServerBindOver = "GF_ServerBindOver";            ///< ResponseBindInfo
    static constexpr Name ReceiveDataUploaded = "GF_ReceiveDataUploaded";
    static constexpr Name ReceiveUserAttachment = "GF_ReceiveUserAttachment";  ///< list of UserAttachmentInfo
    /// int64_t, whose; save texts by data key
    static constexpr Name ReceiveGetOtherGameData = "GF_ReceiveGetOtherGameData";
};

}  // namespace framework
