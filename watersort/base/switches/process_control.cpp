/*
 * Sets up the active row of ProcessDyConfig for this build and answers questions that depend on
 * it. InitChannelData copies the row, adjusts it to the platform, derives the switches from it and
 * finally settles the edition of the levels. That last step reads an online value, which in turn
 * calls back into GetIsOpenOnline, so the row must already be in place.
 */
#include "watersort/base/switches/process_control.h"

#include "common/tables/table.h"
#include "engine/core/strings.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "sdk/services/app_info_manager.h"
#include "watersort/base/switches/online_value.h"

namespace watersort {

namespace {
constexpr int processInForce = 2001;
}  // namespace

CurProcessData ReadProcess(const ProcessDyConfig& row) {
    const ProcessSwitches switches = ReadSwitches(row);
    // Fills the base struct first, then the two derived fields in the order of their declaration;
    // swapping them would compile, as both are bool.
    return {switches, switches.isOpenThreeRatioInSet || switches.isOpenThreeRatioInMainFun,
            row.endlessModelType != CurEndlessType()};
}

void ProcessControl::InitChannelData() {
    const auto& info = sdk::AppInfoManager::Instance();
    channelInfo = info.GetAppChannel_Override();
    platform = AppSetting::Instance().EPlatformType;
    CLog::Log(fmt::format("当前渠道id:{}", info.GetAppChannelId()));

    const ProcessDyConfig* row = TableOf<ProcessDyConfig>().Find(processInForce);
    // Without the row, the configuration and the switches keep their previous values, initially
    // all off; platform and channelInfo are already set.
    if (!row) return CLog::Error(fmt::format("ProcessDyConfig has no row {}", processInForce));
    curDyProcessConfig = *row;
    // Needs platform, which is assigned above. The change affects the copy, not the table.
    if (!IsGooglePlatform()) curDyProcessConfig.isRemoveHomeUI = 0;
    // Must come before ApplyLevelListControl, which reads isAddStickModelInL from the result.
    curProcessData = ReadProcess(curDyProcessConfig);
    ApplyLevelListControl();
    CLog::LogByColor("00FF00",
                     fmt::format("当前发布平台为：{} 渠道为：ChannelA 流程为：{}", ToName(platform), row->ProcessID));
}

/// Operators can choose one of three editions of the path. If the path has levels with sticks, their edition is used
/// instead.
void ProcessControl::ApplyLevelListControl() {
    constexpr int levelList = 1010;
    LevelConfigType& levels = curDyProcessConfig.useLevelConfig;
    const OnlineValue list = OnlineValue::Read(levelList);
    // Empty if the text isn't a number. Comparing an empty optional with >= gives false, so the
    // branch that dereferences it is reached only with a value.
    const auto edition = ParseNumber<int>(list.text);
    if (!edition && !list.text.empty())
        CLog::Error("MvxLevelListControl——在线参数配置个数不正确:" + list.key);
    else if (edition >= 1 && edition <= 3)
        levels = LevelConfigType(int(LevelConfigType::LevelD1Config) + *edition - 1);
    // Comes last so that it overrides the operators' choice.
    if (curProcessData.isAddStickModelInL) levels = LevelConfigType::LevelDSConfig;
}

std::string ProcessControl::ExitGameBtnNameInSet() const { return LangModule::Get(curDyProcessConfig.exitBtnNameKey); }
std::string_view ProcessControl::RearrIconName() const {
    return curProcessData.isUseNewResReaIcon ? "mvx_yx_zxpx02" : "mvx_yx_zxpx01";
}
std::string_view ProcessControl::RestartIconName() const {
    return curProcessData.isUseNewResReaIcon ? "mvx_zz" : "mvx_yx_cz";
}

std::string ProcessControl::GetIsOpenOnline(const OnlineValueConfig& parameter) const {
    return Choose(curDyProcessConfig.isOpenOnline, parameter.isOpenOnline01, parameter.isOpenOnline02);
}

}  // namespace watersort
