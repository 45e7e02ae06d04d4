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

/// What concerns the player: login, sharing, the health notice, and the request to rate the application. Who is logged
/// in is known to framework::LoginState.
class AppUserManager : public Tracked, public Single<AppUserManager>, public AppUserOperations {
public:
    AppUserManager();

    // ---- login

    /// Whether an entry for it is offered.
    bool ShowLogin_Override() const;
    /// The callback gets the code and the data of the next answer, and only of that one.
    void LoginComStatic_Override(int inOrOut, Delegate<void(int code, const std::string& userInfo)> callback);
    /// The account was cancelled.
    Handlers<> SDKLoginOutUserOver;

    // ---- sharing

    bool IsShowShare_Override() const;
    /// The text of the online parameter "EnShare" or the title, and the link of the application.
    void ShowShare(std::string_view defaultTitle) const;
    void ShowShareApp(int shareType, std::string_view title, std::string_view content, std::string_view image = "",
                      const std::vector<std::string>& args = {}) const;
    void WXShareAppMessage(std::string_view title, std::string_view imgURL) const {
        ShowShareApp(0, title, "", imgURL);
    }
    /// A link that leads to one place in the application, as `urlparam` says.
    void SharedDynamicLinks(std::string_view title, std::string_view content, std::string_view urlparam) const;

    /// The menu of all games may be shown.
    bool IsShowGameCollection() const;

    // ---- health notice

    void ShowAntiAddiction(bool isTop, float offsetY, std::string_view color, std::string_view text);
    void CloseAntiAddiction();

    // ---- the request to rate the application

    /// None before the application has run that long, in seconds.
    void SetFirstEvaluateTimes(float seconds) { evaluate.firstTime = seconds; }
    bool IsCanShowEvaluate() const { return evaluate.MayShow(); }
    /// False when it isn't time for it. The callback runs when the player has closed it. A game may have a template of
    /// its own for it, with the same elements, which it has listed before:
    ///
    ///     Screens::Register<EvaluateUI>("Home/GardenEvaluateUI");
    bool ShowEvaluate_M(Delegate<void()> onClosed = {}, std::string_view screen = "EvaluateUI") {
        return evaluate.Show(std::move(onClosed), screen);
    }
    /// A game's own request, which brings a reward.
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
