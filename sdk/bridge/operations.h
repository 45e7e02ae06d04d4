/*
 * Declares the calls that the games can make to the platform as constexpr objects, grouped in
 * structs that hold no state. Calling an object passes its name and signature to the platform
 * installed in ISDK, which runs the function registered under that pair or returns an empty result
 * if there is none. A platform registers its functions with the same objects, through
 * ISDK::Answer(). All groups share one table of functions, so two operations with the same name
 * and signature would also share one function. Results that come later can't be returned here and
 * arrive through PlatformAnswers.
 */
#pragma once
#include "sdk/bridge/operation.h"

#include <cstdint>
#include <string>
#include <vector>

namespace sdk {

// All operations of the platform, grouped by the service that offers them to the games. There are none for the ids of
// persons or devices.

/// Facts about the application, the device and the sales channel; online parameters.
struct AppInfoOperations {
    // The text in quotes, not the member's name, is the key for the lookup and appears in the log.
    // ISDK keeps it as a view, so it must outlive the table, as a string literal does.
    static constexpr Operation<std::string()> GetPackageName{"GetPackageName"};
    // If the platform answers "1.2", the caller gets its own std::string, while the log shows the
    // result as 3 bytes. Answer() skips a function that doesn't fit the declared signature without
    // reporting an error, so a changed type here also needs a check of the platform's functions.
    static constexpr Operation<std::string()> GetVersionName{"GetVersionName"};
    static constexpr Operation<std::string()> GetInstallVersion{"GetInstallVersion"};
    static constexpr Operation<bool()> IsInstallVersion{"IsInstallVersion"};
    static constexpr Operation<std::string()> GetAppChannel{"GetAppChannel"};
    // Returns 0 if no function is registered, which looks the same as a real 0. Where the
    // difference matters, ask ISDK::Supports() first.
    static constexpr Operation<int()> GetAppChannelId{"GetAppChannelId"};
    // A void operation is logged before it runs, one with a result afterwards, because the line
    // includes the result. Calls made inside a void operation therefore appear below its line, and
    // those made inside the others above it.
    static constexpr Operation<void(int)> SetAppChannelId{"SetAppChannelId"};
    static constexpr Operation<bool()> IsFirstStartVer{"IsFirstStartVer"};
    static constexpr Operation<int()> GetStartNum{"GetStartNum"};
    // 64 bits keep a value above 2147483647 whole. A function that returns int also registers
    // here, because its result converts, but then the range is only that of int.
    static constexpr Operation<int64_t()> GetFirstInstallTime{"GetFirstInstallTime"};
    // The width and the height are 0 without a function for them, so check them before dividing by
    // them.
    static constexpr Operation<int()> GetScreenWidth{"GetScreenWidth"};
    static constexpr Operation<int()> GetScreenHeight{"GetScreenHeight"};
    static constexpr Operation<int()> GetSystemLanguage{"GetSystemLanguage"};
    // false can also mean that no function is registered, so it doesn't prove a mobile connection.
    static constexpr Operation<bool()> IsWifi{"IsWifi"};
    static constexpr Operation<bool()> IsRootSystem{"IsRootSystem"};
    static constexpr Operation<std::string()> GetOsCountryCode{"GetOsCountryCode"};
    // A number, while GetOsCountryCode returns text, so the two results can't be compared
    // directly.
    static constexpr Operation<int()> GetPublishCountryCode{"GetPublishCountryCode"};
    static constexpr Operation<std::string()> GetPhoneInfo{"GetPhoneInfo"};
    static constexpr Operation<int64_t()> GetAppBuildTime{"GetAppBuildTime"};
    static constexpr Operation<void()> ShowPreferences{"ShowPreferences"};
    static constexpr Operation<int()> GetSDAvailableSizeStatic{"GetSDAvailableSizeStatic"};
    static constexpr Operation<int()> GetDesignModeStatic{"GetDesignModeStatic"};
    static constexpr Operation<bool()> ShowMoreGameStatic{"ShowMoreGameStatic"};
    // The argument is logged only by its length: "abc" appears as getOnlineConfigParams(3 bytes).
    // An empty result can come from the platform or from the lack of a function, so callers need a
    // default of their own.
    static constexpr Operation<std::string(std::string_view)> GetOnlineConfigParams{"GetOnlineConfigParams"};
    static constexpr Operation<std::string(std::string_view)> GetOnlineConfigParamsByAppVer{
        "GetOnlineConfigParamsByAppVer"};
    static constexpr Operation<void(int)> SetGameId{"SetGameId"};
    static constexpr Operation<int()> GetATTrackStateStatic{"GetATTrackStateStatic"};
    static constexpr Operation<void()> ShowAllowedUserATTrackStatic{"ShowAllowedUserATTrackStatic"};
    static constexpr Operation<int()> GetDeviceLocalStatic{"GetDeviceLocalStatic"};
    static constexpr Operation<void()> JumpToAppSetting{"JumpToAppSetting"};
    // Returns nothing in spite of its name, so the caller can't read a code from the call itself.
    static constexpr Operation<void()> GetOnlineOsCountryCode{"GetOnlineOsCountryCode"};
    static constexpr Operation<int()> GetLocaleLanguageCode{"GetLocaleLanguageCode"};
    static constexpr Operation<int64_t()> GetAppLastLaunchTimeStatic{"GetAppLastLaunchTimeStatic"};
    static constexpr Operation<std::string()> GetAnalyticsAppKey{"GetAnalyticsAppKey"};
    static constexpr Operation<std::string()> GetAllOnlineConfigParamsStatic{"GetAllOnlineConfigParamsStatic"};
    static constexpr Operation<void()> OpenPrivacyRecallActStatic{"OpenPrivacyRecallActStatic"};
    static constexpr Operation<void()> JumpToPermissionSettingStatic{"JumpToPermissionSettingStatic"};
    static constexpr Operation<bool()> ShowPrivacyRecallStatic{"ShowPrivacyRecallStatic"};
    static constexpr Operation<int()> GetLocaleCountryCode{"GetLocaleCountryCode"};
    static constexpr Operation<std::string()> GetChannelInfoStatic{"GetChannelInfoStatic"};
};

// Calls that show, hide and query ads. Without a function the queries return false or 0, so code
// that waits for an ad to become ready must also cope if that doesn't happen.
struct AdsOperations {
    // The two signatures are separate entries. A lambda such as [](int pos, bool filter = false)
    // can be called both ways and answers both, while a std::function<void(int, bool)> answers
    // only the second.
    static constexpr Operation<void(int), void(int, bool)> ShowBannerStatic{
        "ShowBannerStatic"};  ///< parameters: pos, filterHighMemorySDK
    static constexpr Operation<void()> HideBannerStatic{"HideBannerStatic"};
    static constexpr Operation<void(std::string_view)> ShowInterstitialStatic{"ShowInterstitialStatic"};
    static constexpr Operation<bool()> IsShowVideoStatic{"IsShowVideoStatic"};
    static constexpr Operation<bool()> IsVideoReadyStatic{"IsVideoReadyStatic"};
    // Being void, it can't tell whether the video was shown or watched to the end, so its return
    // is no ground for granting a reward.
    static constexpr Operation<void(int)> ShowVideoStatic{"ShowVideoStatic"};
    // Both parameters are int, so swapped arguments compile and ask about something else. The
    // scene comes first, here and in ShowAdsStatic.
    static constexpr Operation<int(int, int)> GetAdsStatusStatic{"GetAdsStatusStatic"};  ///< parameters: scene, id
    // The six lists have the same type, so only their order tells them apart. They are passed by
    // reference, and a function that needs them after the call must copy them. A colour of three
    // parts is logged as 3 values. Without a function the result is 0, not the -1 with which
    // FeedAds marks that it has no ad.
    static constexpr Operation<int(int, int, const std::vector<int>&, const std::vector<int>&, const std::vector<int>&,
                                   const std::vector<int>&, const std::vector<int>&, const std::vector<int>&)>
        ShowAdsStatic{"ShowAdsStatic"};  ///< parameters: scene, id, rootRect, pictureRect, footerRect, titleColor,
                                         ///< actionBackgroundColor, actionColor
    static constexpr Operation<void(int)> RemoveAdsWidgetStatic{"RemoveAdsWidgetStatic"};
    static constexpr Operation<void(int, bool)> SetAdsVisibleStatic{
        "SetAdsVisibleStatic"};  ///< parameters: index, visible
    static constexpr Operation<int()> GetVideoStatus{"GetVideoStatus"};
    // Without a function the scale is 0, not 1, so a size of 100 multiplied by it becomes 0. A
    // scale of 1.5 is logged as 1.500000.
    static constexpr Operation<float(int)> GetBannerSizeScale{"GetBannerSizeScale"};
    static constexpr Operation<bool()> DelayShowBigAdsStatic{"DelayShowBigAdsStatic"};
    static constexpr Operation<void()> RequestGameOverBigAdsStatic{"RequestGameOverBigAdsStatic"};
    static constexpr Operation<int()> GetDrawVideoButtonStatusStatic{"GetDrawVideoButtonStatusStatic"};
    static constexpr Operation<void()> ShowDrawVideoStatic{"ShowDrawVideoStatic"};
    // Unlike ShowInterstitialStatic, it gives the caller a result. false covers both a refusal by
    // the platform and a platform without the function.
    static constexpr Operation<bool(std::string_view, std::string_view, std::string_view)> ShowInterstitialResult{
        "ShowInterstitialResult"};  ///< parameters: game, interName, mtype
    // Takes game and mtype, which are the first and the third argument of ShowInterstitialResult,
    // not the first two.
    static constexpr Operation<bool(std::string_view, std::string_view)> IsInterstitialReadyStatic{
        "IsInterstitialReadyStatic"};  ///< parameters: game, mtype
};

/// Operations that report events: older events have a label and a number, newer ones have properties.
struct ReportOperations {
    // Nothing here fills in a count for the shorter form. It is up to the platform's function for
    // that form what the event counts as.
    static constexpr Operation<void(std::string_view, std::string_view), void(std::string_view, std::string_view, int)>
        OnEvent{"OnEvent"};  ///< parameters: event_id, label, count
    // The shorter form leaves out the label, not the number: OnEventDuration(id, 500) reports 500
    // milliseconds. In OnEvent, the shorter form leaves out the number instead.
    static constexpr Operation<void(std::string_view, int), void(std::string_view, std::string_view, int)>
        OnEventDuration{"OnEventDuration"};  ///< parameters: event_id, label, milliseconds
    // The limit to one report isn't kept here. Each call is passed on, so the platform's function
    // has to remember what it has already reported.
    static constexpr Operation<void(std::string_view, std::string_view), void(std::string_view, std::string_view, int)>
        OnEventOnlyOnce{"OnEventOnlyOnce"};  ///< parameters: event_id, label, count
    static constexpr Operation<void(int)> TrackVideoStatic{"TrackVideoStatic"};
    static constexpr Operation<void()> OnEventHomeApp{"OnEventHomeApp"};
    // The properties are passed on as they stand, without a check that they are valid JSON. They
    // are a view of the caller's text, so a function that queues the event must copy them.
    static constexpr Operation<void(std::string_view), void(std::string_view, std::string_view)> OnNewEvent{
        "OnNewEvent"};  ///< parameters: eventId, jsonProperties
    // Supports() is true as soon as one of the two forms has a function, so it doesn't show that
    // the other one works.
    static constexpr Operation<void(std::string_view), void(std::string_view, std::string_view)> OnNewEventOnlyOnce{
        "OnNewEventOnlyOnce"};  ///< parameters: eventId, jsonProperties
};

/// Operations that concern the player: login, sharing, consent, ratings.
struct AppUserOperations {
    static constexpr Operation<bool()> IsShowShare{"IsShowShare"};
    static constexpr Operation<int()> GetShareMode{"GetShareMode"};
    // All four arguments are text, so the compiler can't notice a swap. Here imgFile follows url,
    // while in ShareApp it directly follows content.
    static constexpr Operation<void(std::string_view, std::string_view, std::string_view, std::string_view)> ShareImage{
        "ShareImage"};  ///< parameters: title, content, url, imgFile
    static constexpr Operation<void(std::string_view, std::string_view, std::string_view)> ShareText{
        "ShareText"};  ///< parameters: title, content, url
    static constexpr Operation<std::string()> GetShareUrl{"GetShareUrl"};
    // Strings and lists appear in the log by size: ShareApp(1, "ab", "cde", "", {"x", "y"}, 2) is
    // logged with the arguments 1, 2 bytes, 3 bytes, 0 bytes, 2 values, 2. The count is a separate
    // argument, and nothing here compares it with the size of the list.
    static constexpr Operation<void(int, std::string_view, std::string_view, std::string_view,
                                    const std::vector<std::string>&, int)>
        ShareApp{"ShareApp"};  ///< parameters: Sharetype, title, content, imgFile, Args, count
    static constexpr Operation<bool()> ShowLogin{"ShowLogin"};
    static constexpr Operation<void(int)> LoginComStatic{"LoginComStatic"};
    static constexpr Operation<bool()> IsShowFeedback{"IsShowFeedback"};
    static constexpr Operation<void()> ShowFeedback{"ShowFeedback"};
    static constexpr Operation<void()> ShowUpdateDalogStatic{"ShowUpdateDalogStatic"};
    // Where a consent dialog depends on this, a platform without the function looks the same as a
    // location elsewhere, because both give false. Supports() tells them apart.
    static constexpr Operation<bool()> IsRequestLocationInEeaOrUnknownStatic{"IsRequestLocationInEeaOrUnknownStatic"};
    static constexpr Operation<void()> ShowGDPRDialogStatic{"ShowGDPRDialogStatic"};
    static constexpr Operation<bool()> IsShowEvaluate{"IsShowEvaluate"};
    static constexpr Operation<int()> GetEvaluateMode{"GetEvaluateMode"};
    static constexpr Operation<void()> ShowEvaluate{"ShowEvaluate"};
    static constexpr Operation<void()> CheckNeedCertification{"CheckNeedCertification"};
    static constexpr Operation<void()> ShowCertification{"ShowCertification"};
    static constexpr Operation<int()> LoginServerStateStatic{"LoginServerStateStatic"};
    // Returns before the caller knows whether the login succeeded. The state has to be asked for
    // separately or come as an event.
    static constexpr Operation<void()> LoginAppServerStatic{"LoginAppServerStatic"};
    // The log line shows only the lengths of both texts, so the player's data stays out of it: a
    // key of 4 bytes and a value of 200 appear as 4 bytes, 200 bytes.
    static constexpr Operation<void(std::string_view, std::string_view)> LoginUploadUserDataStatic{
        "LoginUploadUserDataStatic"};  ///< parameters: keyInfo, valueInfo
    // Returns nothing, so the data has to reach the game by another route than this call.
    static constexpr Operation<void(std::string_view)> LoginGetUserDataStatic{"LoginGetUserDataStatic"};
    static constexpr Operation<std::string()> LoginGetCurrentUserInfo{"LoginGetCurrentUserInfo"};
    static constexpr Operation<void()> LoginDismissDialog{"LoginDismissDialog"};
    static constexpr Operation<int()> GetUnderAgeLimitLevelStatic{"GetUnderAgeLimitLevelStatic"};
    static constexpr Operation<void()> ShowEligibleAgeAlertStatic{"ShowEligibleAgeAlertStatic"};
    static constexpr Operation<int()> GetOrganicInstallStatic{"GetOrganicInstallStatic"};
    static constexpr Operation<void(int, std::string_view, int)> GameServiceUnlockAchievements{
        "GameServiceUnlockAchievements"};  ///< parameters: atype, achievementId, increment
    static constexpr Operation<void()> GameServiceShowAchievements{"GameServiceShowAchievements"};
    static constexpr Operation<bool()> GameServiceIsShowAchievements{"GameServiceIsShowAchievements"};
    static constexpr Operation<void(std::string_view)> GameShareDynamicLinks{"GameShareDynamicLinks"};
    static constexpr Operation<std::string()> GameGetCurDynamicLinks{"GameGetCurDynamicLinks"};
    static constexpr Operation<bool()> IsShowForeignPolicy{"IsShowForeignPolicy"};
    static constexpr Operation<void()> GotoPrivacyPolicyForeignStatic{"GotoPrivacyPolicyForeignStatic"};
    static constexpr Operation<void()> GotoTermsServiceForeignStatic{"GotoTermsServiceForeignStatic"};
    static constexpr Operation<void()> DoAccountLoginOffStatic{"DoAccountLoginOffStatic"};
    static constexpr Operation<void()> DoAccountLoginOffSuccessStatic{"DoAccountLoginOffSuccessStatic"};
    static constexpr Operation<void()> ServerLoginShowUserCenterStatic{"ServerLoginShowUserCenterStatic"};
};

/// Other operations of the platform: toasts, sounds, notifications, redeem codes, service addresses.
struct SDKToolOperations {
    // Swapped arguments compile, because int converts to int64_t: VibrateStatic(2, 500) asks for 2
    // milliseconds at level 500.
    static constexpr Operation<void(int64_t, int)> VibrateStatic{
        "VibrateStatic"};  ///< parameters: milliseconds, shakeLevel
    // The log counts bytes, not characters: a toast of four common Chinese characters in UTF-8
    // appears as 12 bytes.
    static constexpr Operation<void(std::string_view)> ShowToast{"ShowToast"};
    static constexpr Operation<void()> ShowExitDialog{"ShowExitDialog"};
    static constexpr Operation<void(std::string_view)> OpenUrl{"OpenUrl"};
    static constexpr Operation<void(std::string_view)> CopyMsgToClipboard{"CopyMsgToClipboard"};
    // Other applications can fill the clipboard, so expect text of any length and content, or
    // none.
    static constexpr Operation<std::string()> GetClipboardMsg{"GetClipboardMsg"};
    static constexpr Operation<void(std::string_view)> Copy2SystemDCIM{"Copy2SystemDCIM"};
    static constexpr Operation<void(std::string_view)> GotoAppStore{"GotoAppStore"};
    static constexpr Operation<std::string()> GetNetworkTypeStatic{"GetNetworkTypeStatic"};
    static constexpr Operation<bool()> IsShowPolicy{"IsShowPolicy"};
    static constexpr Operation<void()> GotoTermsServiceStatic{"GotoTermsServiceStatic"};
    static constexpr Operation<void()> GotoPrivacyPolicyStatic{"GotoPrivacyPolicyStatic"};
    static constexpr Operation<void(int)> OpenApp{"OpenApp"};
    static constexpr Operation<bool(int)> IsAppInstalled{"IsAppInstalled"};
    static constexpr Operation<bool()> IsShowRealNameRegistration{"IsShowRealNameRegistration"};
    static constexpr Operation<bool()> IsShowContactInformation{"IsShowContactInformation"};
    // Logged::No keeps the call out of the log even while SDK logging is on. Ask() then goes
    // straight to the function and formats nothing.
    static constexpr Operation<int()> GetDurationTimeStatic{"GetDurationTimeStatic", Logged::No};
    static constexpr Operation<bool()> OnlineResStatic{"OnlineResStatic"};
    static constexpr Operation<void()> EngineGameStart{"EngineGameStart"};
    static constexpr Operation<void(std::string_view)> PreloadEffect{"PreloadEffect"};
    // A caller gives all three of pitch, pan and gain, or none of them, as there is no form in
    // between. Nothing here supplies defaults for the short form, so the platform's function
    // chooses them. Without a function the result is 0.
    static constexpr Operation<int(std::string_view, bool), int(std::string_view, bool, float, float, float)>
        PlayEffect{"PlayEffect", Logged::No};  ///< parameters: path, isLoop, pitch, pan, gain
    static constexpr Operation<void(int)> PauseEffect{"PauseEffect"};
    static constexpr Operation<void(int)> ResumeEffect{"ResumeEffect"};
    // Not logged, like PlayEffect, whereas PauseEffect and ResumeEffect are. The log can therefore
    // show a sound being paused without showing its start or its end.
    static constexpr Operation<void(int)> StopEffect{"StopEffect", Logged::No};
    // Without a function it is 0, so a caller that stores the volume and sets it back later could
    // silence a platform that supports only SetEffectsVolume.
    static constexpr Operation<float()> GetEffectsVolume{"GetEffectsVolume"};
    static constexpr Operation<void(float)> SetEffectsVolume{"SetEffectsVolume"};
    static constexpr Operation<void(std::string_view)> UnloadEffect{"UnloadEffect"};
    static constexpr Operation<void()> PauseAllEffects{"PauseAllEffects"};
    static constexpr Operation<void()> ResumeAllEffects{"ResumeAllEffects"};
    static constexpr Operation<void()> StopAllEffects{"StopAllEffects"};
    static constexpr Operation<void(bool)> SetAudioFocus{"SetAudioFocus"};
    static constexpr Operation<void()> End{"End"};
    static constexpr Operation<int()> GetDaysByFirstLaunch{"GetDaysByFirstLaunch"};
    static constexpr Operation<bool()> IsDebugVersion{"IsDebugVersion"};
    static constexpr Operation<int()> GetGameBanHaoType{"GetGameBanHaoType"};
    static constexpr Operation<void()> ShowGameBanHao{"ShowGameBanHao"};
    // Returns its result directly, so the caller waits until the platform's function is done.
    static constexpr Operation<std::string(std::string_view, int, int, int)> CreateQRcodeSyncStatic{
        "CreateQRcodeSyncStatic"};  ///< parameters: content, widthPix, heightPix, padding
    // If the platform goes on working after the call, it must copy the content first, because that
    // is only a view of the caller's text.
    static constexpr Operation<void(std::string_view, int, int, int)> CreateQRcodeAsyncStatic{
        "CreateQRcodeAsyncStatic"};  ///< parameters: content, widthPix, heightPix, padding
    // Without a function the result is empty, so a caller that puts the result in place of its
    // input would lose the text.
    static constexpr Operation<std::string(std::string_view)> CheckSensitiveWord{"CheckSensitiveWord"};
    static constexpr Operation<void(int, std::string_view)> ShowUnionGameStatic{
        "ShowUnionGameStatic"};  ///< parameters: gameType, gameName
    static constexpr Operation<void()> GoUnionGameHomeStatic{"GoUnionGameHomeStatic"};
    static constexpr Operation<int()> GetGameHomePageEngineStatic{"GetGameHomePageEngineStatic"};
    // An int rather than a bool. In a condition, every value except 0 counts as true, even one
    // with which a platform might report a refusal, so compare it with definite values.
    static constexpr Operation<int()> IsAllowedUserNotificationStatic{"IsAllowedUserNotificationStatic"};
    static constexpr Operation<void()> ShowAllowedUserNotificationStatic{"ShowAllowedUserNotificationStatic"};
    static constexpr Operation<void()> CancelUserNotificationInfoStatic{"CancelUserNotificationInfoStatic"};
    // The date is plain text and isn't checked here, so the caller and the platform's function
    // have to agree on its format.
    static constexpr Operation<void(std::string_view, std::string_view, std::string_view, int)>
        CreateUserNotificationInfoStatic{
            "CreateUserNotificationInfoStatic"};  ///< parameters: title, content, dateStr, type
    static constexpr Operation<void(std::string_view)> CreateBadgeNumberNotificationInfoStatic{
        "CreateBadgeNumberNotificationInfoStatic"};
    static constexpr Operation<std::string()> GetPreviousVersion{"GetPreviousVersion"};
    static constexpr Operation<int()> GetNetworkingStateStatic{"GetNetworkingStateStatic"};
    static constexpr Operation<std::string()> GetShiLingTiShiStatic{"GetShiLingTiShiStatic"};
    static constexpr Operation<void(int)> SetAppDebugStatic{"SetAppDebugStatic"};
    static constexpr Operation<int(int)> GetAppDebugStatic{"GetAppDebugStatic"};
    static constexpr Operation<bool()> CanShowOppoGameCenterStatic{"CanShowOppoGameCenterStatic"};
    static constexpr Operation<void()> OpenOppoGameCenterStatic{"OpenOppoGameCenterStatic"};
    static constexpr Operation<int()> GetKeyboardHeightStatic{"GetKeyboardHeightStatic"};
    static constexpr Operation<int(int)> GetPhotoCameraAuthorizationStateStatic{
        "GetPhotoCameraAuthorizationStateStatic"};
    static constexpr Operation<void(int)> ShowPhotoCameraAuthorizationStatic{"ShowPhotoCameraAuthorizationStatic"};
    // Registered separately from GetServerTimeStatic, so one of them can return a time while the
    // other returns 0.
    static constexpr Operation<int64_t()> GetServerTimeByServerTimeZoneStatic{"GetServerTimeByServerTimeZoneStatic",
                                                                              Logged::No};
    static constexpr Operation<int()> GetAppInfoPageVersion{"GetAppInfoPageVersion"};
    static constexpr Operation<void(std::string_view)> DownloadGoogleAsset{"DownloadGoogleAsset"};
    // An empty path is also the result without a function, so test for it before opening the file.
    static constexpr Operation<std::string(std::string_view)> GetGoogleAssetPath{"GetGoogleAssetPath"};
    static constexpr Operation<void(std::string_view)> GameShowDelayNotify{"GameShowDelayNotify"};
    static constexpr Operation<void(std::string_view)> GameClearLocalNotify{"GameClearLocalNotify"};
    static constexpr Operation<bool()> GameGetNotificationOpenState{"GameGetNotificationOpenState"};
    static constexpr Operation<std::string()> GetGlobeIntent{"GetGlobeIntent"};
    static constexpr Operation<bool()> IsAutoTestStatic{"IsAutoTestStatic"};
    // The flag is logged as 1 or 0: a text of 20 bytes with true appears as setUserProperty(20
    // bytes, 1).
    static constexpr Operation<void(std::string_view, bool)> SetUserProperty{
        "SetUserProperty"};  ///< parameters: jsonString, isSaveToLocal
    // Unlike CheckSensitiveWord, it returns nothing, so the text doesn't count as checked when the
    // call returns.
    static constexpr Operation<void(std::string_view)> CheckSensitiveWordByUrlStatic{"CheckSensitiveWordByUrlStatic"};
    // None of the four redeem operations returns a result. A code mustn't be taken as valid or
    // used up just because the call has returned.
    static constexpr Operation<void()> RedeemGetAllInfoStatic{"RedeemGetAllInfoStatic"};
    static constexpr Operation<void(std::string_view)> RedeemGetCodeStatic{"RedeemGetCodeStatic"};
    static constexpr Operation<void(std::string_view)> RedeemVerifyCodeStatic{"RedeemVerifyCodeStatic"};
    static constexpr Operation<void(std::string_view, std::string_view)> RedeemOffCodeStatic{
        "RedeemOffCodeStatic"};  ///< parameters: InfoId, CdkCode
    // Without a function the domain is empty, and an address built from it would have no host, so
    // check it before sending a request.
    static constexpr Operation<std::string(std::string_view)> GetGameCDNDomainStatic{"GetGameCDNDomainStatic"};
    static constexpr Operation<std::string(std::string_view, std::string_view)> GetGameBizDomainStatic{
        "GetGameBizDomainStatic"};  ///< parameters: gamename, businessName
    // Takes the same arguments in the same order as GetGameBizDomainStatic. Swapped names compile
    // and show up only as a wrong or empty answer.
    static constexpr Operation<std::string(std::string_view, std::string_view)> GetGameBizIpStatic{
        "GetGameBizIpStatic"};  ///< parameters: gamename, businessName
    static constexpr Operation<bool(std::string_view, std::string_view)> CheckCanOpenAppStatic{
        "CheckCanOpenAppStatic"};  ///< parameters: packageName, appleUrl
    // Has a result of its own, which needs a check even after CheckCanOpenAppStatic returned true,
    // because the two are separate calls with separate functions.
    static constexpr Operation<bool(std::string_view, std::string_view)> OpenJumpAppActionStatic{
        "OpenJumpAppActionStatic"};  ///< parameters: packageName, appleUrl
    static constexpr Operation<void()> CheckTestModeStatic{"CheckTestModeStatic"};
    static constexpr Operation<std::string()> GetOpenAppUserInfoStatic{"GetOpenAppUserInfoStatic"};
    static constexpr Operation<bool()> IsSupportLogStatic{"IsSupportLogStatic"};
    static constexpr Operation<void(bool)> SetForbiddenBackPressStatic{"SetForbiddenBackPressStatic"};
    static constexpr Operation<void(std::string_view)> FileSelectorStatic{"FileSelectorStatic"};
    // Without a function it is 0. Check for that before subtracting, since an elapsed time counted
    // from 0 would be as large as the other time itself.
    static constexpr Operation<int64_t()> GetServerTimeStatic{"GetServerTimeStatic", Logged::No};
    static constexpr Operation<bool()> IsCurrentVersionOnlineParam{"IsCurrentVersionOnlineParam"};
    static constexpr Operation<void(std::string_view)> StartSettingStatic{"StartSettingStatic"};
    static constexpr Operation<bool()> IsShowMoreSettingStatic{"IsShowMoreSettingStatic"};
    static constexpr Operation<void()> CleanAllFileCache{"CleanAllFileCache"};
    // On a platform without the function this does nothing, so the code after the call must be
    // able to run.
    static constexpr Operation<void()> AppQuit{"AppQuit"};
};

}  // namespace sdk
