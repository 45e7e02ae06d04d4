/*
 * Chooses the row of ChannelProcedureConfig that applies to this player and keeps a copy in `row`.
 * The constructor gets the test group from ABTestRunTime and passes it to Choose, which finds the
 * platform's channel and takes the row id for that group from it.
 */
#include "sorting/base/switches/process_control.h"

#include "common/tables/table.h"
#include "framework/log/c_log.h"
#include "framework/settings/app_setting.h"
#include "sdk/services/app_info_manager.h"

namespace sorting {

ProcessControl::ProcessControl() {
    Choose(TestGroup(ABTestRunTime::SetAB()));
    // Logs the online setting that says when this player gets ads between levels.
    CLog::LogByColor("FF0000", "configStr = " + AppInfoManager::GetOnlineConfigParams("NET_chapingcelue"));
}

void ProcessControl::Choose(TestGroup group) {
    const auto& rows = TableOf<ChannelProcedureConfig>();
    const ChannelConfig* channel = TableOf<ChannelConfig>().Find(int(AppSetting::Instance().EPlatformType));
    const auto rowOf = [&](TestGroup each) {
        // A platform without a channel looks for row 0.
        if (!channel) return 0;
        switch (each) {
            case TestGroup::A: return channel->channelA;
            case TestGroup::B: return channel->channelB;
            case TestGroup::C: return channel->channelC;
            default: return channel->noAB;
        }
    };
    const ChannelProcedureConfig* found = rows.Find(rowOf(group));
    // If the group's row is missing, the channel's row for no test is tried, then the first row of
    // the table, and at last a default one, so `row` is set in every case.
    if (!found) found = rows.Find(rowOf(TestGroup::None));
    if (!found && !rows.IsEmpty()) found = &*rows.begin();
    row = found ? *found : ChannelProcedureConfig();
    CLog::Log("当前流程id: " + std::to_string(row.id));
}

}  // namespace sorting
