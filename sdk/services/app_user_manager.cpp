/*
 * Connects games with the platform's login, sharing and rating, and with the health notice on the
 * screen. The constructor subscribes to the platform's answers and to server errors. A login
 * result goes first to the login procedure held by LoginState and then to the callback of whoever
 * asked, while a logout or a cancelled account ends with the local data deleted. Sharing only
 * prepares texts and passes them on. The notice is one object, created on first use and then kept.
 */
#include "sdk/services/app_user_manager.h"

#include "engine/core/json.h"
#include "engine/scene/template.h"
#include "framework/data/login_state.h"
#include "framework/files/local_file_store.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/ui_module.h"
#include "framework/settings/app_setting.h"
#include "framework/start/game_start_entry.h"
#include "sdk/bridge/platform_answers.h"

#include <algorithm>

namespace sdk {

namespace {
/// Codes with which a server rejects a login: it is missing, it has expired, or the player has logged in elsewhere.
constexpr int refusals[] = {1004, 1006, 1019};

/// Deletes the player's local data and leaves the running game, which still shows that data.
void LeaveNothing() {
    LocalFileStore::ClearLocalData();
    if (GameStartEntry::EnterGame()) GameFrameEntry::BackToGameGameMenu();
}
}  // namespace

AppUserManager::AppUserManager() {
    PlatformAnswers::Listen("loginCallback", Bind<&AppUserManager::OnLogin>(this));
    PlatformAnswers::Listen("serverLoginStateExitCallBack", Bind<&AppUserManager::OnLogout>(this));
    PlatformAnswers::Listen("serverLoginUserOverCallBack", Bind<&AppUserManager::OnAccountOver>(this));
    // A second listener for the same answer: OnAccountOver() cleans up internally, while this one
    // informs the handlers added to SDKLoginOutUserOver.
    PlatformAnswers::Listen("serverLoginUserOverCallBack", Delegate<void()>(this, [this] { SDKLoginOutUserOver(); }));
    MsgDispatcher::AddLastingListener(GlobalEventType::HttpServerErrorCode, Bind<&AppUserManager::OnServerError>(this));
}

// ---- login

bool AppUserManager::ShowLogin_Override() const { return !AppSetting::Instance().IsVersionPackage && ShowLogin(); }

void AppUserManager::LoginComStatic_Override(int inOrOut, Delegate<void(int, const std::string&)> callback) {
    // Stored before the platform is asked, so that an answer given during the call already finds
    // it. A second request before the answer replaces the first callback, which is then never
    // called.
    loginCallback = std::move(callback);
    LoginComStatic(inOrOut);
}

void AppUserManager::OnLogin(const Payload& data) {
    if (!data.IsObject()) PlatformAnswers::Reject("loginCallback", "it can't be read, so the player is not logged in");
    const int code = data.Number("code");
    const std::string userInfo = data.Text("userInfo");
    if (ILoginProcedure* procedure = LoginState::Instance().procedure.Get())
        procedure->loginCallback(code, userInfo);
    else
        CLog::Warning("登录流程为null");
    // The member is emptied before the call, so the callback can start another login without its
    // new callback being lost, and a repeated answer doesn't reach the same caller twice.
    const auto callback = std::exchange(loginCallback, {});
    callback(code, userInfo);
}

void AppUserManager::OnLogout(const Payload&) {
    CLog::GFDefaultLog("收到登出回调：serverLoginStateExitCallBack");
    LeaveNothing();
}

void AppUserManager::OnAccountOver(const Payload&) {
    CLog::GFDefaultLog("收到注销回调：serverLoginUserOverCallBack");
    // The procedure is told before LeaveNothing() runs, while the local data still exist.
    if (ILoginProcedure* procedure = LoginState::Instance().procedure.Get()) procedure->SdkLinginOutCallBack();
    LeaveNothing();
}

void AppUserManager::OnServerError(const Args* args) {
    if (!args || args->Count() < 2) return;
    const int code = args->Get<int>();
    // Only the codes that reject a login go further: 1006 marks the login as invalid, while a code
    // such as 500 ends here and leaves the login state untouched.
    if (std::ranges::find(refusals, code) == std::end(refusals)) return;
    LoginState& login = LoginState::Instance();
    // Set even if there is no procedure at the moment, so that the rejection stays visible in
    // LoginState.
    login.IsLoginInvalid = true;
    if (login.procedure) login.procedure->LoginInvalid(code);
}

// ---- sharing

bool AppUserManager::IsShowShare_Override() const { return !AppSetting::Instance().IsVersionPackage && IsShowShare(); }

void AppUserManager::ShowShare(std::string_view defaultTitle) const {
    const std::string online = AppInfoOperations::GetOnlineConfigParams("EnShare"), link = GetShareUrl();
    // The link is appended without a separator, so the title or the online text must itself end
    // with a space or punctuation if one is wanted.
    const std::string text = (online.empty() ? std::string(defaultTitle) : online) + link;
    ShareText(text, text, link);
}

void AppUserManager::ShowShareApp(int shareType, std::string_view title, std::string_view content,
                                  std::string_view image, const std::vector<std::string>& args) const {
    ShareApp(shareType, title, content, image, args, 0);
}

void AppUserManager::SharedDynamicLinks(std::string_view title, std::string_view content,
                                        std::string_view urlparam) const {
    // Building the text with Json escapes quotes and line breaks in the title or content, which
    // would break a string joined by hand.
    GameShareDynamicLinks(Json{{"title", title}, {"content", content}, {"urlparam", urlparam}}.dump());
}

bool AppUserManager::IsShowGameCollection() const { return AppInfoOperations::ShowMoreGameStatic(); }

// ---- health notice

void AppUserManager::ShowAntiAddiction(bool isTop, float offsetY, std::string_view color, std::string_view text) {
    constexpr int publicPage = 2;  // with this version the platform shows the notice on a page of its own
    if (SDKToolOperations::GetAppInfoPageVersion() == publicPage)
        return CLog::Log(LogTAG::SDK, "显示防沉迷失败----启用公共信息页");
    UIModule& screens = GameFrameEntry::GetModule<UIModule>();
    // Later calls reuse the object and only set its place and text again, so repeated calls don't
    // pile up notices.
    if (!notice) notice = &Template::Get("ui/AntiAddiction").Instantiate(&screens.GetUINode("UIMessage"));
    auto* line = notice->Get<IAntiAddiction>();
    if (!line) return;
    line->InitAntiAddiction(screens.GetUINode("UIMessage"), screens.UIRoot->transform.Rect(), isTop, offsetY);
    line->ShowAntiAddiction(color, text);
}

void AppUserManager::CloseAntiAddiction() {
    // Before the first ShowAntiAddiction() there is no notice, and the call does nothing.
    if (auto* line = notice ? notice->Get<IAntiAddiction>() : nullptr) line->CloseAntiAddiction();
}

// ---- the request to rate the application

void AppUserManager::DriveEvaluateUserChoise(int stars) {
    // Without a procedure the stars are dropped, and the log names the setter that has to be
    // called first.
    if (evaluate.driven) return evaluate.driven->OnUserChoice(stars);
    CLog::Log(LogTAG::SDK, "激励评价流程未赋值，请调用:SetDriveEvaluateProcedure");
}

}  // namespace sdk
