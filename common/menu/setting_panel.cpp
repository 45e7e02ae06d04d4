/*
 * Builds the settings panel from one table of rows, each pairing a button's name with a platform
 * function. The table decides whether the panel is worth opening, which functions the buttons get
 * and how high the panel is.
 */
#include "common/menu/setting_panel.h"

#include "framework/screens/clicks.h"
#include "sdk/services/app_user_manager.h"
#include "sdk/services/sdk_extension.h"

#include <algorithm>

namespace common {

namespace {
struct Row {
    std::string_view button;
    SDKOpenFunction function;
};
constexpr Row rows[] = {
    {"btn_share", SDKOpenFunction::ShowShare},    {"btn_feeback", SDKOpenFunction::ShowFeedback},
    {"btn_GDPR", SDKOpenFunction::GDPRUser},      {"btn_usePro", SDKOpenFunction::ShowUserProtocol},
    {"btn_privacy", SDKOpenFunction::ShowPolicy},
};
// Shared by HasRows() and the height in Created(), so both count the same rows.
bool IsOffered(const Row& row) { return SDKExtension::IsOpen(row.function); }
}  // namespace

bool SettingUI::HasRows() { return std::ranges::any_of(rows, IsOffered); }

void SettingUI::Created() {
    constexpr float frame = 194, rowHeight = 148;
    const auto button = [this](std::string_view name) { return object.FindBelow(name)->Get<Button>(); };
    AddClick(Ref(button("btn_close")), Bind<&SettingUI::Close>(this));
    AddClick(Ref(button("btn_share")), Bind<&SettingUI::ShareApp>(this));
    for (const Row& row : rows) SDKExtension::BindFunctionBtn(row.function, *button(row.button));
    // The frame takes 194 and each offered row 148: three rows give 194 + 444 = 638. The height is
    // computed once, when the panel is created.
    object.FindBelow("panel")->transform.SetHeight(frame + rowHeight * float(std::ranges::count_if(rows, IsOffered)));
}

void SettingUI::ShareApp() { AppUserManager::Instance().ShowShareApp(0, "", ""); }

}  // namespace common
