#pragma once
#include "engine/core/handlers.h"
#include "engine/core/session.h"
#include "framework/messages/msg_dispatcher.h"
#include "sdk/bridge/operations.h"
#include "sdk/bridge/payload.h"
#include "sdk/services/evaluate_prompt.h"
#include "sdk/services/i_anti_addiction.h"

#include <string>
#include <string_view>
#include <vector>

namespace sdk {

/// Login, sharing, the health notice, and the request to rate the application. framework::LoginState holds who is
/// logged in.
class AppUserManager : public Tracked, public Single<AppUserManager>, public AppUserOperations {
public:
    AppUserManager();

    // ---- login

    /// Whether games should offer the player to log in.
    bool ShowLogin_Override() const;
    /// Asks the platform to log the player in, if `inOrOut` is 1. The callback gets the code and the data of the user
    /// when the platform answers.
    void LoginComStatic_Override(int inOrOut, Delegate<void(int code, const std::string& userInfo)> callback);
    /// Called when the player's account was cancelled.
    Handlers<> SDKLoginOutUserOver;

    // ---- sharing

    bool IsShowShare_Override() const;
    /// Shares the text of the online parameter "EnShare", or else `defaultTitle`, followed by the application's link.
    void ShowShare(std::string_view defaultTitle) const;
    void ShowShareApp(int shareType, std::string_view title, std::string_view content, std::string_view image = "",
                      const std::vector<std::string>& args = {}) const;
    void WXShareAppMessage(std::string_view title, std::string_view imgURL) const {
        ShowShareApp(0, title, "", imgURL);
    }
    /// Shares a link to the place in the application that `urlparam` names.
    void SharedDynamicLinks(std::string_view title, std::string_view content, std::string_view urlparam) const;

    /// Whether the menu of all games may be shown.
    bool IsShowGameCollection() const;

    // ---- health notice

    void ShowAntiAddiction(bool isTop, float offsetY, std::string_view color, std::string_view text);
    void CloseAntiAddiction();

    // ---- the request to rate the application

    /// Sets how many seconds the application must have run before the player is asked to rate it.
    void SetFirstEvaluateTimes(float seconds) { evaluate.firstTime = seconds; }
    bool IsCanShowEvaluate() const { return evaluate.MayShow(); }
    /// Asks the player to rate the application, and calls `onClosed` when the screen has closed. Returns false if the
    /// player can't be asked at the moment. A game can use a template of its own with the same elements, which it
    /// registers first:
    ///
    ///     Screens::Register<EvaluateUI>("Home/GardenEvaluateUI");
    bool ShowEvaluate_M(Delegate<void()> onClosed = {}, std::string_view screen = "EvaluateUI") {
        return evaluate.Show(std::move(onClosed), screen);
    }
    /// Sets a game's own screen that asks for a rating and rewards the player, or nullptr if it has none.
    void SetDriveEvaluateProcedure(IDriveEvaluateProcedure* procedure) { evaluate.driven = procedure; }
    void DriveEvaluateUserChoise(int stars);

private:
    void OnLogin(const Payload& data);
    void OnLogout(const Payload& data);
    void OnAccountOver(const Payload& data);
    void OnServerError(const Args* args);

    Delegate<void(int, const std::string&)> loginCallback;
    Ref<Object> notice;
    EvaluatePrompt evaluate;
};

}  // namespace sdk
