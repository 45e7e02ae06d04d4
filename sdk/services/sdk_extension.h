#pragma once
#include "engine/core/session.h"
#include "engine/ui/button.h"
#include "sdk/sdk.h"

#include <map>
#include <vector>

namespace sdk {

/// Functions that the platform may or may not offer.
enum class SDKOpenFunction {
    InstallVersion,
    FirstStartVer,
    IsWifi,
    isRootSystem,
    ShowMoreGameStatic,
    AdsVideo,
    DesignMode,  ///< open unless the application is under review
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
    /// Whether the platform offers the function. The answer is cached; `refresh` asks the platform again.
    static bool IsOpen(SDKOpenFunction function, bool refresh = false);
    /// Overrides the cached answer until the platform is asked again.
    static void SetSDKFunctionState(SDKOpenFunction function, bool isOpen) { Instance().states[function] = isOpen; }

    /// Shows the button only if the function is open, and makes a click on it start the function.
    static void BindFunctionBtn(SDKOpenFunction function, Button& button);
    /// Shows or hides all buttons that are bound to the function, depending on whether it is open.
    static void RefreshButtons(SDKOpenFunction function);

    /// Tells all bound video buttons whether a video is ready.
    static void CheckVideoIsReady();
    static void ChangeVideoBtnState(bool isReady);

    /// Suppresses the message that appears when a video button is pressed while no video is ready.
    bool CloseAdsTips = false;

private:
    std::vector<Ref<Button>>& ButtonsOf(SDKOpenFunction function);

    std::map<SDKOpenFunction, bool> states;
    std::map<SDKOpenFunction, std::vector<Ref<Button>>> buttons;
};

}  // namespace sdk
