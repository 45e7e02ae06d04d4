#pragma once
#include "framework/framework.h"

#include <string_view>

namespace framework {

/// The names of the framework's messages. Each comment says when the message is sent, and with which arguments.
struct GlobalEventType {
    using Name = std::string_view;

    // ---- the application

    /// The window has gained or lost the focus. Argument: bool, whether it has the focus.
    static constexpr Name GameFocus = "GF_GameFocus";
    /// A pause has begun or ended. Arguments: bool, whether the game is paused; PauseSource.
    static constexpr Name NewGamePause = "GF_NewGamePause";
    /// The player has pressed the back key.
    static constexpr Name AndroidBackKey = "AndroidBackKey";
    /// A tester has opened the test mode. Argument: int, the mode.
    static constexpr Name AppChangeTestMode = "AppChangeTestMode";
    /// The application is about to become inactive.
    static constexpr Name ApplicationWillResignActive = "GF_ApplicationWillResignActive";

    // ---- the life of a game

    /// The window has lost or regained the focus while a game is played. Argument: bool, whether it is lost.
    static constexpr Name GamePause = "GamePause";
    /// A new day has begun since the last visit. Arguments: int, today; int, the day of the last visit. Both are
    /// counted from the application's first start.
    static constexpr Name GameEnterNewDay = "GameEnterNewDay";
    /// The player leaves the running game.
    static constexpr Name ReadyExitGame = "ReadyExitGame";
    /// The game's exit phase is about to begin.
    static constexpr Name MineGameExitLogic = "MineGameExitLogic";
    /// The game has ended. Everything that belongs to it is now released.
    static constexpr Name ExitGame = "ExitGame";

    // ---- screens and sounds

    /// A screen has opened, and its opening animation has ended. Argument: BaseUI*.
    static constexpr Name OpenUI = "OpenUI";
    /// A screen has closed, and its closing animation has ended. Argument: BaseUI*.
    static constexpr Name CloseUI = "CloseUI";
    /// A button was clicked. Argument: Button*.
    static constexpr Name UIButtonClick = "GF_UIButtonClick";
    /// A sound has started. Argument: int, the guid of the playing sound.
    static constexpr Name AudioPlayStart = "AudioPlayStart";
    /// A sound has ended. Argument: int, the guid of the playing sound.
    static constexpr Name AudioPlayEnd = "AudioPlayEnd";
    /// A volume setting has changed. Arguments: VoiceType; float, the new volume from 0 to 1.
    static constexpr Name GlobalVolumeChange = "GlobalVolumeChange";

    // ---- ads

    /// The platform reports whether rewarded videos are available. Argument: string, "0" for no videos, "1" for not
    /// ready, "2" for ready.
    static constexpr Name VideoButtonStatus = "VideoButtonStatus";
    /// A rewarded video is about to be shown.
    static constexpr Name ShowAdsVideo = "GF_ShowAdsVideo";
    /// A rewarded video has ended. Argument: bool, whether it was watched to the end.
    static constexpr Name AdsPlayCallBack = "GF_AdsPlayCallBack";
    /// An interstitial ad has opened.
    static constexpr Name ShowInterst = "GF_ShowInterst";

    // ---- the account's service

    /// A request got no readable answer. Arguments: string, the error; string, the URL.
    static constexpr Name HttpWebRequestError = "GF_HttpWebRequestError";
    /// The service has refused a request. Arguments: int, the error code; string, the reason.
    static constexpr Name HttpServerErrorCode = "GF_HttpServerErrorCode";
    /// The service has sent its time. Argument: int64_t, in milliseconds.
    static constexpr Name ReceiveServerTime = "GF_ReceiveServerTime";
    /// The service has accepted a login. Argument: ResponseLoginInfo.
    static constexpr Name ReceiveLogin = "GF_ReceiveLogin";
    /// The service has answered a logout. Argument: int, the state, or -1 if the logout was refused.
    static constexpr Name ReceiveLoginOut = "GF_ReceiveLoginOut";
    /// The synchronisation after a login has ended. Argument: bool, whether all data are synchronised.
    static constexpr Name LoginSynDataOver = "GF_LoginSynDataOver";
    /// A guest's data were moved to an account. Argument: ResponseBindInfo.
    static constexpr Name ServerBindOver = "GF_ServerBindOver";
    /// The service has accepted HttpManager::RequestDataUploaded.
    static constexpr Name ReceiveDataUploaded = "GF_ReceiveDataUploaded";
    /// The service has answered GetUserAttachment. Argument: vector of UserAttachmentInfo.
    static constexpr Name ReceiveUserAttachment = "GF_ReceiveUserAttachment";
    /// Another player's saves have arrived. Arguments: int64_t, that player's id; map of save texts by data key.
    static constexpr Name ReceiveGetOtherGameData = "GF_ReceiveGetOtherGameData";
};

}  // namespace framework
