#pragma once
#include "engine/core/session.h"
#include "framework/settings/saved_variable.h"

#include <string>
#include <string_view>

namespace framework {

/// Data that all games share: saved settings and counters, and some values of the current run.
class GlobalData : public Single<GlobalData> {
public:
    // ---- saved

    static constexpr SavedVariable<float> MusicGameVolume{"MusicGameVolume", 1};
    static constexpr SavedVariable<float> SoundGameVolume{"SoundGameVolume", 1};
    static constexpr SavedVariable<int> Vibration{"GF_Vibration"};
    static constexpr SavedVariable<std::string_view> MineGameMainGame{"GF_MineGameMainGame"};  ///< game to start first
    static constexpr SavedVariable<int> IsFirstStart{"GF_FirstStart"};  ///< 1 once the first start was reported
    static constexpr SavedVariable<int> Day{"Day"};                     ///< days since first launch, at the last visit
    static constexpr SavedVariable<int> CommonGold{"GF_CommonGold"};
    static constexpr SavedVariable<int> ClickUserProtocol{"GF_ClickUserProtocol"};
    static constexpr SavedVariable<int> IsSynLocalData{"GF_LoginUserID"};  ///< 1 once the data belong to an account

    // The request to rate the application.
    static constexpr SavedVariable<int> IsShowEvaluate{"GF_IsShowEvaluate"};  ///< 1 if it must not be shown again
    static constexpr SavedVariable<int> LastShowEvaluateUIDay{"GF_LastShowEvaluateUIDay", -1};
    static constexpr SavedVariable<int> ShowEvaluateUICount{"GF_ShowEvaluateUICount"};

    // The requests for permissions.
    static constexpr SavedVariable<std::string_view> IDFATouchtime{"GF_IDFATouchtime"};
    static constexpr SavedVariable<int> IDFAIsOpen{"GF_IDFAIsOpen"};
    static constexpr SavedVariable<int> IDFAReceiveAward{"GF_ReceiveAward"};
    static constexpr SavedVariable<std::string_view> NoticeTouchtime{"GF_NoticeTouchtime"};
    static constexpr SavedVariable<int> NoticeCount{"GF_NoticeCount"};

    static std::string LoginUserID();
    static void SetLoginUserID(const std::string& user);

    // ---- of the current run, not saved

    std::string MineAppName = "-1";  ///< the game that is being started; -1 if the platform runs it
    int EngineType = 0;              ///< of a game that the platform runs
    std::string GameName;            ///< the platform's name of such a game
    int appDefaultLangType = 0;
    int localELangLibrary = 1;
    bool IsLookVideo = false;                  ///< a rewarded video is shown: losing the focus to it is no pause
    bool UseGameCollectionNetVersion = false;  ///< items and activities take their rules from the service
    bool JumpVideoSwitch = false, HideVideoSwitch = false;

    // ---- computed

    static bool IsReleaseVersion();
    /// For developers: videos count as watched, or their buttons are hidden.
    static bool JumpVideo() { return Instance().JumpVideoSwitch && !IsReleaseVersion(); }
    static bool HideVideo() { return Instance().HideVideoSwitch && !IsReleaseVersion(); }
    static int InstallDay();
    static bool ActiveVideoBtn();

    /// Sends "GameEnterNewDay" if the last visit was on another day.
    static void CheckNewDay();
};

}  // namespace framework
