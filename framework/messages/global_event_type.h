#pragma once
#include "framework/framework.h"

#include <string_view>

namespace framework {

/// The names of the framework's messages. The comment behind each name lists its arguments.
struct GlobalEventType {
    using Name = std::string_view;

    // ---- the application

    static constexpr Name GameFocus = "GF_GameFocus";         ///< bool, focused
    static constexpr Name NewGamePause = "GF_NewGamePause";   ///< the pause has changed: bool, paused; PauseSource
    static constexpr Name AndroidBackKey = "AndroidBackKey";  ///< the back key was pressed
    static constexpr Name AppChangeTestMode = "AppChangeTestMode";                         ///< int, the test mode
    static constexpr Name ApplicationWillResignActive = "GF_ApplicationWillResignActive";  ///< about to become inactive

    // ---- the life of a game

    static constexpr Name GamePause = "GamePause";              ///< the running game's focus changed: bool, paused
    static constexpr Name GameEnterNewDay = "GameEnterNewDay";  ///< ints, days since first launch: today, last visit
    static constexpr Name ReadyExitGame = "ReadyExitGame";      ///< the player leaves the game
    static constexpr Name MineGameExitLogic = "MineGameExitLogic";  ///< the game's exit phase is about to begin
    static constexpr Name ExitGame = "ExitGame";                    ///< the exit phase has run; the game is released

    // ---- screens and sounds

    static constexpr Name OpenUI = "OpenUI";                          ///< the screen that has opened
    static constexpr Name CloseUI = "CloseUI";                        ///< the screen that has closed
    static constexpr Name UIButtonClick = "GF_UIButtonClick";         ///< the button
    static constexpr Name AudioPlayStart = "AudioPlayStart";          ///< int, the sound's id
    static constexpr Name AudioPlayEnd = "AudioPlayEnd";              ///< int, the sound's id
    static constexpr Name GlobalVolumeChange = "GlobalVolumeChange";  ///< VoiceType; float, the new volume

    // ---- ads

    static constexpr Name VideoButtonStatus = "VideoButtonStatus";  ///< string: "0" no videos, "1" not ready, "2" ready
    static constexpr Name ShowAdsVideo = "GF_ShowAdsVideo";         ///< a rewarded video is about to be shown
    static constexpr Name AdsPlayCallBack = "GF_AdsPlayCallBack";   ///< a rewarded video has ended: bool, watched
    static constexpr Name ShowInterst = "GF_ShowInterst";           ///< an interstitial was shown

    // ---- the account's service

    static constexpr Name HttpWebRequestError = "GF_HttpWebRequestError";  ///< no readable answer; strings: error, URL
    static constexpr Name HttpServerErrorCode = "GF_HttpServerErrorCode";  ///< request refused: int, code; string, text
    static constexpr Name ReceiveServerTime = "GF_ReceiveServerTime";      ///< int64_t, milliseconds
    static constexpr Name ReceiveLogin = "GF_ReceiveLogin";                ///< ResponseLoginInfo
    static constexpr Name ReceiveLoginOut = "GF_ReceiveLoginOut";          ///< int, state; -1 if the logout was refused
    static constexpr Name LoginSynDataOver = "GF_LoginSynDataOver";        ///< bool, whether all data are synchronised
    static constexpr Name ServerBindOver = "GF_ServerBindOver";            ///< ResponseBindInfo
    static constexpr Name ReceiveDataUploaded = "GF_ReceiveDataUploaded";
    static constexpr Name ReceiveUserAttachment = "GF_ReceiveUserAttachment";  ///< list of UserAttachmentInfo
    /// int64_t, the player's id; map of save texts by data key
    static constexpr Name ReceiveGetOtherGameData = "GF_ReceiveGetOtherGameData";
};

}  // namespace framework
