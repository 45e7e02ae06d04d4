/*
 * Settles the player's test channel once per run. SetAB() gathers the stored channel, the version
 * and the mapping, lets SettleChannel() decide, and stores the result.
 */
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

// An update first moves the channel along the mapping, then the result must be among the current
// channels. Otherwise, also if that list is empty, it becomes -1.
ChannelID SettleChannel(const ABMappingData& mapping, ChannelID channel, bool isUpdate) {
    const auto lineOf = [&](ChannelID from) {
        return std::ranges::find(mapping.mappingItemDatas, from, &ABMappingData::Line::from);
    };
    const auto noLine = mapping.mappingItemDatas.end();
    if (isUpdate && lineOf(none) != noLine) return mapping.mappingItemDatas.front().to;  // there were no groups before
    // Follows a single line: with 3 to 5 and 5 to 7, channel 3 becomes 5.
    if (isUpdate && lineOf(channel) != noLine) channel = lineOf(channel)->to;

    const auto& current = mapping.currentABelements;
    CLog::Log("当前AB版本信息", current.size());
    if (channel == none || std::ranges::find(current, channel) != current.end()) return channel;
    const std::string fault =
        current.empty() ? "没添加当前版本各个包的信息" : fmt::format("当前版本中不包含渠道号{}", channel);
    CLog::Error(fmt::format("AB测试编辑器{}，默认为不做AB测试，返回渠道号{},渠道号设置为-1", fault, none));
    return none;
}

ChannelID ABTestRunTime::SetAB() {
    std::optional<ChannelID>& channel = Instance().channelID;
    if (channel) return *channel;
    const std::string version = AppInfoManager::GetVersionName();
    const ChannelID known = AppInfoManager::GetAppChannelId();
    // Only the first start of an updated version counts as an update. Otherwise the next start
    // would map the 5 above on to 7.
    const bool isUpdate = !AppInfoManager::IsInstallVersion() && settledVersion.Get() != version;
    channel = SettleChannel(ReadMapping(), known, isUpdate);
    if (*channel != known) AppInfoManager::SetAppChannelId(*channel);
    settledVersion.Set(version);
    return *channel;
}

}  // namespace common
