/*
 * Keeps the account's ID and the day of the last visit as saved variables and gets the rest from
 * the platform on each call.
 */
#include "framework/settings/global_data.h"

#include "engine/core/guarded.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/platform/platform_services.h"
#include "framework/settings/app_setting.h"

namespace framework {

namespace {
constexpr SavedVariable<std::string_view> loginUser{"GF_LoginUserID"};
}

std::string GlobalData::LoginUserID() { return loginUser.Get(); }

void GlobalData::SetLoginUserID(const std::string& user) {
    // Comes before Set, because loginUser.Get() must still return the previous user here.
    PlatformServices::Current().ReportLoginUserChange(loginUser.Get(), user);
    loginUser.Set(user);
}

bool GlobalData::IsReleaseVersion() {
    return AppSetting::Instance().IsVersionPackage || !PlatformServices::Current().IsDebugVersion();
}

int GlobalData::InstallDay() { return PlatformServices::Current().DaysSinceFirstLaunch(); }
bool GlobalData::ActiveVideoBtn() { return PlatformServices::Current().HasRewardedVideos(); }

void GlobalData::CheckNewDay() {
    const int day = InstallDay(), last = Day.Get();
    if (day == last) return;
    // Stored before the message goes out, so that a listener which calls CheckNewDay again doesn't
    // cause a second message for the same day.
    Day.Set(day);
    Guarded([&] { MsgDispatcher::SendMessage(GlobalEventType::GameEnterNewDay, day, last); }, "a new day");
}

}  // namespace framework
