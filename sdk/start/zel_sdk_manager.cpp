/*
 * Starts the SDK and turns platform events and raw input into messages and calls for the rest of
 * the application. InitSDK() resets the per-game settings on every call but does the setup only on
 * the first. Created() subscribes the handlers, which then run whenever the platform or the back
 * key reports something. Step() watches for the test mode gesture in each frame. The back key and
 * the gesture are ignored until InitSDK() has set isStarted.
 */
#include "sdk/start/zel_sdk_manager.h"

#include "engine/application/application.h"
#include "engine/platform/input.h"
#include "engine/platform/window.h"
#include "engine/ui/button.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/scenes/transition_anima.h"
#include "framework/screens/screens.h"
#include "framework/screens/ui_module.h"
#include "framework/settings/user_data_prefs.h"
#include "sdk/ads/ads_manager.h"
#include "sdk/ads/feed_ads.h"
#include "sdk/ads/video_btn_manager.h"
#include "sdk/bridge/platform_answers.h"
#include "sdk/report/report_manager.h"
#include "sdk/services/app_info_manager.h"
#include "sdk/services/app_user_manager.h"
#include "sdk/services/evaluate_ui.h"
#include "sdk/services/idfa_mono.h"
#include "sdk/services/sdk_extension.h"
#include "sdk/start/sdk_platform_services.h"
#include "sdk/tools/sdk_tool_manager.h"

#include <algorithm>

namespace sdk {

namespace {

/// Whether something covers all buttons of the screen. Buttons outside the window don't count, and hidden screens are
/// never covered.
bool IsCovered(const BaseUI& screen) {
    if (!screen.sceneObject || !screen.IsVisible()) return false;
    const PointerEvents& pointer = PointerEvents::Instance();
    bool isCovered = false;
    for (const Button* each : screen.sceneObject->GetAll<Button>()) {
        // Skipped buttons leave the result as it is, so a screen without a button that counts is
        // reported as not covered.
        if (!each->IsRunning() || !pointer.HitInTheMiddle(each->object)) continue;
        // One reachable button settles the answer: with three buttons of which two are blocked,
        // the screen is not covered.
        if (pointer.Reaches(each->object)) return false;
        isCovered = true;
    }
    return isCovered;
}

/// Whether a screen is being loaded, or is covered by something. The one in front has no back button yet, or
/// Button::PressBack() would have handled the key.
bool IsScreenInFront() {
    return std::ranges::any_of(UIModule::UIList(),
                               [](const BaseUI* each) { return !each->isInstance || IsCovered(*each); });
}

}  // namespace

void ZelSDKManager::InitSDK() {
    CLog::Log(LogTAG::SDK, "初始化SDK");
    // The resets come before the check of isStarted, because they have to happen for each game and
    // not just once.
    SDKExtension::Instance().CloseAdsTips = false;
    VideoBtnManager::Invalidate();
    AdsManager::Instance().IsOpenAdsRepory = false;
    AppUserManager::Instance().SetDriveEvaluateProcedure(nullptr);
    // The exchange sets the flag and returns its former value, so the first call goes on and later
    // ones end here. This keeps handlers, screens and component kinds from being registered twice.
    if (std::exchange(Instance().isStarted, true)) return;

    // Comes first so that any step below that asks PlatformServices gets the SDK's answers.
    FillPlatformServices();
    UserDataPrefs::OnInit();
    Screens::Register<EvaluateUI>("EvaluateUI");
    ComponentKinds::Register<IDFAMono>();
    // These begin to listen to the platform when they are created.
    ReportManager::Instance();
    AppInfoManager::Instance();
    SDKToolManager::Instance();
}

void ZelSDKManager::Created() {
    Application::Instance().backPressed.Add(Bind<&ZelSDKManager::OnBackKey>(this));
    // Both names lead to the same handler, so listeners of BackPressed don't need to tell them
    // apart.
    for (const std::string_view name : {"onBackPressedCallback", "onBackPressedCallbackIOS"})
        PlatformAnswers::Listen(name, Bind<&ZelSDKManager::OnPlatformBack>(this));
    PlatformAnswers::Listen("showKavraGame", Bind<&ZelSDKManager::OnStartGame>(this));
    PlatformAnswers::Listen("notifyScreenSizeChanged", Bind<&ZelSDKManager::OnScreenSizeChanged>(this));
    PlatformAnswers::Listen("applicationWillResignActive", Bind<&ZelSDKManager::OnResignActive>(this));
}

// ---- the back key

void ZelSDKManager::OnBackKey() {
    const bool isBetweenScenes = TransitionAnima::Instance().IsHidden();
    // Any of these conditions drops the key press entirely: neither the message nor the exit
    // dialog follows, and the press isn't kept for later.
    if (!isStarted || IsIgnoreBackKey || isBetweenScenes || IsScreenInFront()) return;
    MsgDispatcher::SendMessage(GlobalEventType::AndroidBackKey);
    SDKToolOperations::ShowExitDialog();
}

void ZelSDKManager::OnPlatformBack(const Payload& data) {
    const std::string code = data.Text("code");
    if (code.empty()) return PlatformAnswers::Reject("onBackPressedCallback", "it has no code");
    BackPressed(code);
}

// ---- the gesture that opens the test mode: five taps at the lower or upper edge

void ZelSDKManager::Step(float) {
    constexpr float edge = 100;  // pixels
    constexpr int tapsWanted = 5;
    const Input& input = Input::Instance();
    if (!isStarted || !input.WentDown()) return;

    const float y = input.touches[0].position.y;
    // With a window height of 1080, taps count at y up to 100 and from 980 on.
    const bool isAtEdge = y <= edge || y >= float(Window::Instance().Height()) - edge;
    const double now = Frame::Current().realTime;
    // The second is measured from the first tap, not between taps. Taps at 10.0, 10.2, 10.4, 10.6
    // and 10.8 open the test mode. If the fifth comes at 11.0 instead, it becomes the first tap of
    // a new series. A tap away from the edges also discards the series.
    if (!isAtEdge || now >= firstTapTime + 1) edgeTaps = 0;
    if (!isAtEdge) return;
    if (++edgeTaps == 1) firstTapTime = now;
    if (edgeTaps < tapsWanted) return;
    edgeTaps = 0;
    CLog::Log(LogTAG::SDK, "触发测试模式：");
    // Runs as a task because the permission check may wait several seconds for the platform's
    // answer.
    tasks.Run(&ZelSDKManager::OpenTestMode, this);
}

Task<> ZelSDKManager::OpenTestMode() {
    if (co_await SDKToolManager::Instance().IsCanShowGM())
        MsgDispatcher::SendMessage(GlobalEventType::AppChangeTestMode, 1);
}

// ---- other reports of the platform

void ZelSDKManager::OnStartGame(const Payload& data) {
    // Requests that arrive before AdddStartGameAction() has set a handler are rejected, not
    // queued.
    if (!startGame) return PlatformAnswers::Reject("showKavraGame", "the application can't start games yet");
    startGame(data.Text("gameName"));
}

void ZelSDKManager::OnScreenSizeChanged(const Payload&) { FeedAds::Instance().ScreenSizeChanged(); }

void ZelSDKManager::OnResignActive() { MsgDispatcher::SendMessage(GlobalEventType::ApplicationWillResignActive); }

}  // namespace sdk
