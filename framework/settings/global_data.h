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
    static constexpr SavedVariable<int> IsShowEvaluate{"GF_IsShowEvaluate"};  ///< 1: never ask for a rating again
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
    int EngineType = 0;              ///< which engine runs the game, if the platform runs it
    std::string GameName;            ///< name of the game, if the platform runs it
    int appDefaultLangType = 0;
    int localELangLibrary = 1;
    bool IsLookVideo = false;  ///< true while a rewarded video is shown; losing the focus is then no pause
    bool UseGameCollectionNetVersion = false;  ///< true if the game must not add items itself
    bool JumpVideoSwitch = false, HideVideoSwitch = false;

    // ---- computed

    static bool IsReleaseVersion();
    /// Returns true if developers have chosen to skip videos, which then count as watched.
    static bool JumpVideo() { return Instance().JumpVideoSwitch && !IsReleaseVersion(); }
    /// Returns true if developers have chosen to hide the buttons for videos.
    static bool HideVideo() { return Instance().HideVideoSwitch && !IsReleaseVersion(); }
    static int InstallDay();
    static bool ActiveVideoBtn();

    /// Sends "GameEnterNewDay" if the last visit was on another day.
    static void CheckNewDay();
};

}  // namespace framework
