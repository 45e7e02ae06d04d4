#include "sdk/services/evaluate_prompt.h"

#include "framework/log/c_log.h"
#include "framework/screens/ui_module.h"
#include "framework/settings/global_data.h"
#include "sdk/bridge/operations.h"
#include "sdk/bridge/sdk_extension.h"
#include "sdk/report/report_manager.h"
#include "sdk/services/evaluate_ui.h"

namespace sdk {

void MarkRated() {
    GlobalData::IsShowEvaluate.Set(1);
    UserDataPrefs::OnSave();
}

// ---- the common request

bool EvaluatePrompt::MayShow() const {
    const std::string style = AppInfoOperations::GetOnlineConfigParams("pingjia2020");
    GlobalData::CheckNewDay();
    const struct {
        bool holds;
        std::string_view otherwise;
    } conditions[] = {
        {SDKToolOperations::GetNetworkingStateStatic() != 0, "显示评价失败----网络未打开"},
        {GlobalData::IsShowEvaluate.Get() != 1, "显示评价失败----已经弹出了评价"},
        {GlobalData::LastShowEvaluateUIDay.Get() < GlobalData::Day.Get(), "显示评价失败----今天已经弹出了评价了"},
        {SDKExtension::IsOpen(SDKOpenFunction::ShowEvaluate), "显示评价失败----评价开关被关闭"},
        {style != "0", "显示评价失败----pingjia2020在线参数为0"},
        {SDKExtension::IsOpen(SDKOpenFunction::DesignMode), "显示评价失败----开了审核"},
        {float(SDKToolOperations::GetDurationTimeStatic()) >= firstTime, "显示评价失败----时长还未达到"},
    };
    for (const auto& condition : conditions) {
        if (condition.holds) continue;
        CLog::Log(LogTAG::SDK, condition.otherwise);
        return false;
    }
    return !WantsDriven(style) || MayShowDriven();
}

bool EvaluatePrompt::WantsDriven(std::string_view style) {
    // Without knowing where the player came from, the common request has to do.
    return (style == "3.4" || style == "3.5") && AppUserOperations::GetOrganicInstallStatic() != -1;
}

bool EvaluatePrompt::MayShowDriven() const {
    const bool cameByHimself = AppUserOperations::GetOrganicInstallStatic() == 0;
    return !cameByHimself && driven && GlobalData::ShowEvaluateUICount.Get() == 0;
}

bool EvaluatePrompt::Show(Delegate<void()> onClosed) {
    if (!MayShow()) return false;
    const std::string style = AppInfoOperations::GetOnlineConfigParams("pingjia2020");
    if (WantsDriven(style)) driven->StartDriveEvaluate(style);

    const int openings = GlobalData::ShowEvaluateUICount.Get() + 1;
    GlobalData::ShowEvaluateUICount.Set(openings);
    GlobalData::LastShowEvaluateUIDay.Set(GlobalData::Day.Get());
    if (openings >= mostOpenings) GlobalData::IsShowEvaluate.Set(1);
    UserDataPrefs::OnSave();
    ReportManager::Instance().ReportEvent(EvaluateStyle::Of(style).event, fmt::format("open{}", openings));
    UIModule::Show<EvaluateUI>().CloseAction = std::move(onClosed);
    return true;
}

// ---- the one that brings a reward

void IDriveEvaluateProcedure::StartDriveEvaluate(std::string_view style) {
    if (style == "3.4") leastStars = 4;
    if (style == "3.5") leastStars = 5;
    OpenDirveEvaluateUI();
}

void IDriveEvaluateProcedure::OnUserChoice(int stars) {
    if (std::exchange(hasChosen, true)) return;
    ReportManager::Instance().ReportEvent("jilihaoping", fmt::format("{}X", stars));
    if (stars >= leastStars) {
        AppUserOperations::ShowEvaluate();
        tasks.Run(&IDriveEvaluateProcedure::Reward, this);
    }
    CloseDirveEvaluateUI();
    MarkRated();
}

/// The player is in the store for that long at least.
Task<> IDriveEvaluateProcedure::Reward() {
    co_await RealSeconds(5);
    SendReward();
}

}  // namespace sdk
