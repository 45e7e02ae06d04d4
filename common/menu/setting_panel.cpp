#include "common/menu/setting_panel.h"

#include "framework/screens/clicks.h"
#include "sdk/bridge/sdk_extension.h"
#include "sdk/services/app_user_manager.h"

namespace common {

void SettingUI::Created() {
    const auto button = [this](std::string_view name) { return object.FindBelow(name)->Get<Button>(); };
    AddClick(Ref(button("btn_close")), Bind<&SettingUI::Close>(this));
    AddClick(Ref(button("btn_share")), Bind<&SettingUI::ShareApp>(this));
    SDKExtension::BindFunctionBtn(SDKOpenFunction::ShowShare, *button("btn_share"));
    SDKExtension::BindFunctionBtn(SDKOpenFunction::ShowFeedback, *button("btn_feeback"));
    SDKExtension::BindFunctionBtn(SDKOpenFunction::GDPRUser, *button("btn_GDPR"));
    SDKExtension::BindFunctionBtn(SDKOpenFunction::ShowUserProtocol, *button("btn_usePro"));
    SDKExtension::BindFunctionBtn(SDKOpenFunction::ShowPolicy, *button("btn_privacy"));
}

void SettingUI::ShareApp() { AppUserManager::Instance().ShowShareApp(0, "", ""); }

}  // namespace common
