#include "common/start/ab_test.h"

#include "engine/content/content.h"
#include "engine/core/json.h"
#include "framework/log/c_log.h"
#include "framework/settings/saved_variable.h"
#include "sdk/services/app_info_manager.h"

#include <algorithm>

namespace common {

namespace {
constexpr ChannelID none = -1;
constexpr SavedVariable<std::string_view> settledVersion{"ABTest.SettledVersion"};

ABMappingData ReadMapping() {
    const auto text = Content::Instance().Read("ABMappingData");
    return text ? ReadRecord<ABMappingData>(*text).value_or(ABMappingData()) : ABMappingData();
}
}  // namespace

ChannelID SettleChannel(const ABMappingData& mapping, ChannelID channel, bool isUpdate) {
    const auto line = std::ranges::find(mapping.mappingItemDatas, channel, &ABMappingData::Line::from);
    if (isUpdate && line != mapping.mappingItemDatas.end()) channel = line->to;
    const auto& current = mapping.currentABelements;
    if (channel == none || std::ranges::find(current, channel) != current.end()) return channel;
    CLog::Error(fmt::format("AB测试编辑器当前版本中不包含渠道号{}，渠道号设置为-1", channel));
    return none;
}

ChannelID ABTestRunTime::SetAB() {
    std::optional<ChannelID>& channel = Instance().channelID;
    if (channel) return *channel;
    const std::string version = AppInfoManager::GetVersionName();
    const ChannelID known = AppInfoManager::GetAppChannelId();
    const bool isUpdate = !AppInfoManager::IsInstallVersion() && settledVersion.Get() != version;
    channel = SettleChannel(ReadMapping(), known, isUpdate);
    if (*channel != known) AppInfoManager::SetAppChannelId(*channel);
    settledVersion.Set(version);
    return *channel;
}

}  // namespace common
