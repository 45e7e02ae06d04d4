#include "sdk/services/evaluate_prompt.h"

#include "framework/log/c_log.h"
#include "framework/screens/ui_module.h"
#include "framework/settings/global_data.h"
#include "sdk/bridge/operations.h"
#include "sdk/report/report_manager.h"
#include "sdk/services/sdk_extension.h"

#include <algorithm>
#include <initializer_list>

namespace sdk {

namespace {
struct Condition {
    bool holds;
    std::string_view otherwise;
};

bool AllHold(std::initializer_list<Condition> conditions) {
    const auto failed = std::ranges::find(conditions, false, &Condition::holds);
    if (failed == conditions.end()) return true;
    CLog::Log(LogTAG::SDK, failed->otherwise);
    return false;
}
}  // namespace

bool EvaluatePrompt::MayShow() const {
    const std::string online = AppInfoOperations::GetOnlineConfigParams("pingjia2020");
    GlobalData::CheckNewDay();
    const bool isTime = AllHold({
        {SDKToolOperations::GetNetworkingStateStatic() != 0, "显示评价失败----网络未打开"},
        {GlobalData::IsShowEvaluate.Get() != 1, "显示评价失败----已经弹出了评价"},
        {GlobalData::LastShowEvaluateUIDay.Get() < GlobalData::Day.Get(), "显示评价失败----今天已经弹出了评价了"},
        {SDKExtension::IsOpen(SDKOpenFunction::ShowEvaluate), "显示评价失败----评价开关被关闭"},
        {online != "0", "显示评价失败----pingjia2020在线参数为0"},
        {SDKExtension::IsOpen(SDKOpenFunction::DesignMode), "显示评价失败----开了审核"},
        {float(SDKToolOperations::GetDurationTimeStatic()) >= firstTime, "显示评价失败----时长还未达到"},
    });
    return isTime && (!WantsDriven(online) || MayShowDriven());
}

bool EvaluatePrompt::WantsDriven(std::string_view online) {
    // -1: it is unknown whether the player came through an ad. In that case the common request has to do.
    return (online == "3.4" || online == "3.5") && AppUserOperations::GetOrganicInstallStatic() != -1;
}

bool EvaluatePrompt::MayShowDriven() const {
    return AllHold({
        {AppUserOperations::GetOrganicInstallStatic() != 0, "显示激励评价失败----该用户是自然量用户"},
        {bool(driven), "显示激励评价失败----激励评价流程未赋值，请调用:SetDriveEvaluateProcedure"},
        {GlobalData::ShowEvaluateUICount.Get() == 0, "显示激励评价失败----已经显示了普通评价"},
    });
}

bool EvaluatePrompt::Show(Delegate<void()> onClosed, std::string_view screen) {
    if (!MayShow()) return false;
    if (!Screens::Find(screen)) {
        CLog::Warning(fmt::format("显示评价失败：请导入对应域名[{}]的相应评价资源", screen));
        return false;
    }
    const std::string online = AppInfoOperations::GetOnlineConfigParams("pingjia2020");
    if (WantsDriven(online)) driven->StartDriveEvaluate(online);
    if (!style) style = EvaluateStyle::Of(online);

    const int openings = GlobalData::ShowEvaluateUICount.Get() + 1;
    GlobalData::ShowEvaluateUICount.Set(openings);
    GlobalData::LastShowEvaluateUIDay.Set(GlobalData::Day.Get());
    if (openings >= mostOpenings) GlobalData::IsShowEvaluate.Set(1);
    UserDataPrefs::OnSave();
    ReportManager::Instance().ReportEvent(style->event, fmt::format("open{}", openings));
    UIModule::Open(screen, Args(*style))->CloseAction = std::move(onClosed);
    return true;
}

void EvaluatePrompt::MarkRated() {
    GlobalData::IsShowEvaluate.Set(1);
    UserDataPrefs::OnSave();
}

}  // namespace sdk
