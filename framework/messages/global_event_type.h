#pragma once
#include "framework/framework.h"

#include <string_view>

namespace framework {

/// The framework's messages, with what they bring.
struct GlobalEventType {
    static constexpr std::string_view VideoButtonStatus =
        "VideoButtonStatus";  ///< the readiness of rewarded videos changed: one text
    static constexpr std::string_view ApplicationWillResignActive =
        "GF_ApplicationWillResignActive";  ///< the application is about to lose the screen
    static constexpr std::string_view ShowAdsVideo = "GF_ShowAdsVideo";  ///< a rewarded video is about to be shown
    static constexpr std::string_view AdsPlayCallBack =
        "GF_AdsPlayCallBack";  ///< a video has ended: bool, whether it was watched
    static constexpr std::string_view ShowInterst = "GF_ShowInterst";             ///< an interstitial was shown
    static constexpr std::string_view GlobalVolumeChange = "GlobalVolumeChange";  ///< kind of sound, new volume
    static constexpr std::string_view GamePause =
        "GamePause";  ///< a running game lost or regained the focus: bool, paused
    static constexpr std::string_view NewGamePause =
        "GF_NewGamePause";  ///< the pause state changed: bool, paused; PauseSource
    static constexpr std::string_view GameFocus = "GF_GameFocus";  ///< bool, focused
    static constexpr std::string_view PreLoadStart = "PreLoadStart";
    static constexpr std::string_view AudioPlayStart = "AudioPlayStart";  ///< int, the sound's id
    static constexpr std::string_view AudioPlayEnd = "AudioPlayEnd";      ///< int, the sound's id
    static constexpr std::string_view SceneLoadOver = "SceneLoadOver";
    static constexpr std::string_view EnterGame = "EnterGame";
    static constexpr std::string_view ReadyExitGame = "ReadyExitGame";          ///< the player leaves the game
    static constexpr std::string_view MineGameExitLogic = "MineGameExitLogic";  ///< the game's own exit is to run
    static constexpr std::string_view ExitGame = "ExitGame";  ///< the game's exit has finished; it is released
    static constexpr std::string_view BackGameCollection = "BackGameCollection";
    static constexpr std::string_view AndroidBackKey = "AndroidBackKey";        ///< the back key was pressed
    static constexpr std::string_view AppChangeTestMode = "AppChangeTestMode";  ///< int, the test mode
    static constexpr std::string_view OpenUI = "OpenUI";                        ///< the screen that has opened
    static constexpr std::string_view CloseUI = "CloseUI";                      ///< the screen that has closed
    static constexpr std::string_view GameEnterNewDay =
        "GameEnterNewDay";  ///< int, days since the first launch; int, the same at the last visit
    static constexpr std::string_view CutoverLoginSuccess = "GF_CutoverLoginSuccess";
    static constexpr std::string_view UIButtonClick = "GF_UIButtonClick";  ///< the button
    static constexpr std::string_view HttpWebRequestError =
        "GF_HttpWebRequestError";  ///< the account's service gave no readable answer: text, the reason; its address
    static constexpr std::string_view HttpServerErrorCode = "GF_HttpServerErrorCode";  ///< int, the code; text
    static constexpr std::string_view ReceiveServerTime = "GF_ReceiveServerTime";      ///< int64_t, milliseconds
    static constexpr std::string_view ReceiveLogin = "GF_ReceiveLogin";                ///< ResponseLoginInfo
    static constexpr std::string_view ReceiveLoginOut =
        "GF_ReceiveLoginOut";  ///< int, the state; -1 when it was refused
    static constexpr std::string_view ReceiveGameDataVer = "GF_ReceiveGameDataVer";
    static constexpr std::string_view LoginSynDataOver =
        "GF_LoginSynDataOver";  ///< bool, whether everything is in step
    static constexpr std::string_view ReceiveDataUploaded = "GF_ReceiveDataUploaded";
    static constexpr std::string_view ReceiveGetOtherGameData =
        "GF_ReceiveGetOtherGameData";  ///< int64_t, whose; save texts by data key
    static constexpr std::string_view ReceiveUserAttachment =
        "GF_ReceiveUserAttachment";                                          ///< list of UserAttachmentInfo
    static constexpr std::string_view ServerBindOver = "GF_ServerBindOver";  ///< ResponseBindInfo
    static constexpr std::string_view LoginForcedbind = "GF_LoginForcedbind";
};

}  // namespace framework
