#include "sdk/services/permission_mgr.h"

#include "engine/core/strings.h"
#include "framework/log/c_log.h"
#include "framework/settings/global_data.h"
#include "sdk/bridge/operations.h"
#include "sdk/services/sdk_extension.h"

#include <algorithm>

namespace sdk {

namespace {
std::string NameOf(PermissionType type) { return type == PermissionType::IDFA ? "IDFA" : "Push"; }

std::optional<PermissionThresholds> TrackingThresholds() {
    if (!SDKExtension::IsOpen(SDKOpenFunction::DesignMode)) return PermissionThresholds();
    const auto online = PermissionThresholds::Parse(AppInfoOperations::GetOnlineConfigParams("IDFA_touchtime"));
    if (online) GlobalData::IDFATouchtime.Set(online->ToText());
    return online;
}

std::optional<PermissionThresholds> PushThresholds() {
    if (!SDKExtension::IsOpen(SDKOpenFunction::DesignMode)) return std::nullopt;
    if (SDKToolOperations::IsAllowedUserNotificationStatic() != 0 || GlobalData::NoticeCount.Get() != 0)
        return std::nullopt;
    constexpr PermissionThresholds atOnce{1, 0};
    const std::string online = AppInfoOperations::GetOnlineConfigParams("Notice_touchtime");
    if (online.empty()) return atOnce;
    if (const auto read = PermissionThresholds::Parse(online)) {
        GlobalData::NoticeTouchtime.Set(read->ToText());
        return read;
    }
    return PermissionThresholds::Parse(GlobalData::NoticeTouchtime.Get()).value_or(atOnce);
}
}  // namespace

std::optional<PermissionThresholds> PermissionThresholds::Parse(std::string_view text) {
    if (text.empty()) return std::nullopt;
    const std::vector<std::string_view> parts = Split(text, '_');
    const auto openings = ParseNumber<int32_t>(parts.front());
    const auto seconds = ParseNumber<float>(parts.back());
    if (parts.size() == 2 && openings && seconds) return PermissionThresholds{*openings, *seconds};
    CLog::Log(LogTAG::SDK, fmt::format("解析[{}]参数失败，参数格式错误=", text));
    return std::nullopt;
}

std::string PermissionThresholds::ToText() const { return fmt::format("{}_{}", openings, seconds); }

std::optional<PermissionThresholds> PermissionMgr::ThresholdsOf(PermissionType type) {
    return type == PermissionType::IDFA ? TrackingThresholds() : PushThresholds();
}

void PermissionMgr::DefineRequestPermission(PermissionType type) {
    std::vector<Request>& requests = Instance().requests;
    if (std::ranges::find(requests, type, &Request::type) != requests.end())
        return CLog::Log(LogTAG::SDK, fmt::format("权限申请错误---重复的权限申请=[{}]", NameOf(type)));
    requests.push_back({type, ThresholdsOf(type)});
}

bool PermissionMgr::IsDue(const Request& request, int openings, double seconds) {
    if (!request.thresholds || !request.thresholds->AreReached(openings, seconds)) return false;
    return request.type == PermissionType::Push || !SDKExtension::IsOpen(SDKOpenFunction::DesignMode) ||
           AppInfoOperations::GetATTrackStateStatic() == TrackingState::NotAsked;
}

void PermissionMgr::HomeOpened(int count, double secondsSinceStart) {
    for (const PermissionType type : {PermissionType::IDFA, PermissionType::Push}) {
        const auto request = std::ranges::find(requests, type, &Request::type);
        if (request != requests.end() && IsDue(*request, count, secondsSinceStart)) return Ask(type);
    }
}

void PermissionMgr::Ask(PermissionType type) {
    if (type == PermissionType::IDFA) return AppInfoOperations::ShowAllowedUserATTrackStatic();
    GlobalData::NoticeCount.Set(1);
    SDKToolOperations::ShowAllowedUserNotificationStatic();
}

void PermissionMgr::ActivelyRequestPermission(PermissionType type) {
    const std::vector<Request>& requests = Instance().requests;
    if (std::ranges::find(requests, type, &Request::type) == requests.end())
        return CLog::Log(LogTAG::SDK, fmt::format("没有定义[{}]权限", NameOf(type)));
    if (type != PermissionType::Push) return;
    if (!SDKExtension::IsOpen(SDKOpenFunction::DesignMode))
        return CLog::Log(LogTAG::SDK, "审核开，不进行推送权限申请！！！！");
    if (GlobalData::NoticeCount.Get() != 0)
        AppInfoOperations::JumpToAppSetting();  // the system asks only once
    else
        Ask(type);
}

}  // namespace sdk
