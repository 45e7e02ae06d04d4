#pragma once
#include "engine/core/session.h"
#include "engine/ui/button.h"
#include "sdk/sdk.h"

#include <map>
#include <vector>

namespace sdk {

/// What the platform may offer or not.
enum class SDKOpenFunction {
    InstallVersion,
    FirstStartVer,
    IsWifi,
    isRootSystem,
    ShowMoreGameStatic,
    AdsVideo,
    DesignMode,  ///< open while no review of the application is under way
    ShowShare,
    ShowLogin,
    ShowFeedback,
    GDPRUser,
    ShowPolicy,
    ShowUserProtocol,
    ShowRealName,
    ShowContactInfo,
    VideoIsReady,
    ShowEvaluate,
    ShowGameBanHao,
    ShowOppoGameCenter,
    DrawVideo,
    PrivacyRecall,
    Vibration,
};

/// Which functions of the platform are open, and the buttons that depend on them:
///
///     SDKExtension::BindFunctionBtn(SDKOpenFunction::ShowPolicy, *btnPolicy);
class SDKExtension : public Tracked, public Single<SDKExtension> {
public:
    /// The platform is asked once for each function, and again with `refresh`.
    static bool IsOpen(SDKOpenFunction function, bool refresh = false);
    /// As if it had answered so, until it is asked again.
    static void SetSDKFunctionState(SDKOpenFunction function, bool isOpen) { Instance().states[function] = isOpen; }

    /// The button is shown exactly while the function is open, and does what belongs to it.
    static void BindFunctionBtn(SDKOpenFunction function, Button& button);
    /// Shows and hides the buttons of a function anew.
    static void RefreshButtons(SDKOpenFunction function);

    /// Tells the video buttons whether a video is ready.
    static void CheckVideoIsReady();
    static void ChangeVideoBtnState(bool isReady);

    /// A press on a video button while no video is ready says nothing.
    bool CloseAdsTips = false;

private:
    std::vector<Ref<Button>>& ButtonsOf(SDKOpenFunction function);

    std::map<SDKOpenFunction, bool> states;
    std::map<SDKOpenFunction, std::vector<Ref<Button>>> buttons;
};

}  // namespace sdk
