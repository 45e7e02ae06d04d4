/*
 * Keeps the session's platform, finds its function for an operation and signature, and writes the
 * log line of a call.
 */
#include "sdk/bridge/i_sdk.h"

#include "engine/core/session.h"
#include "framework/log/c_log.h"
#include "framework/settings/app_setting.h"

#include <fmt/ranges.h>

#include <cctype>

namespace sdk {

namespace {
struct Installed {
    Owned<ISDK> platform{new ISDK()};
};
}  // namespace

ISDK& ISDK::Current() { return *Session::Current().Get<Installed>().platform; }
void ISDK::Install(Owned<ISDK> platform) { Session::Current().Get<Installed>().platform = std::move(platform); }

const std::any* ISDK::Find(std::string_view operation, const std::type_info& form) const {
    // Hides every registered function, so Ask() returns an empty result and Supports() returns
    // false.
    if (AppSetting::Instance().IsIgnoreSDK) return nullptr;
    // The signature is part of the key, so overloads with one name stay apart.
    const auto found = answers.find({operation, form.name()});
    return found == answers.end() ? nullptr : &found->second;
}

bool ISDK::IsLogOn() { return CLog::IsOn(LogTAG::SDK) && !AppSetting::Instance().IsIgnoreSDK; }

void ISDK::LogCall(std::string_view operation, const std::vector<std::string>& args, std::string_view result) {
    std::string line(operation);
    // GetVersionName is logged as getVersionName.
    line[0] = char(std::tolower(line[0]));
    line = fmt::format("调用安卓{}({})", line, fmt::join(args, ", "));
    if (!result.empty()) line.append(" 返回值为：").append(result);
    CLog::Log(LogTAG::SDK, line);
}

}  // namespace sdk
