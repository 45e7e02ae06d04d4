#include "sdk/services/idfa_mono.h"

#include "framework/log/c_log.h"
#include "framework/screens/clicks.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "sdk/bridge/operations.h"
#include "sdk/report/report_manager.h"
#include "sdk/services/permission_mgr.h"
#include "sdk/services/sdk_extension.h"

namespace sdk {

namespace {
void Report(std::string_view what) {
    ReportManager::Instance().OnEvenToOnlyOnce("IDFAreward",
                                               fmt::format("{}_{}", what, AppSetting::Instance().MineGameName));
}
}  // namespace

IDFAEnterState IDFAHelper::State() {
    const int tracking = AppInfoOperations::GetATTrackStateStatic();
    if (tracking == TrackingState::Impossible) return IDFAEnterState::NoIDFA;
    const bool isAllowed = tracking == TrackingState::Allowed;
    if (GlobalData::IDFAIsOpen.Get() != int(isAllowed)) {
        Report(isAllowed ? "Open" : "Close");
        GlobalData::IDFAIsOpen.Set(isAllowed);
    }
    if (GlobalData::IDFAReceiveAward.Get() != 0) return IDFAEnterState::ReceiveAward;
    return isAllowed ? IDFAEnterState::NoReceiveAward : IDFAEnterState::NoOpenIDFA;
}

bool IDFAHelper::IsEntranceOpen() {
    const std::string key = "IDFA_Game_" + AppSetting::Instance().MineGameName;
    if (AppInfoOperations::GetOnlineConfigParams(key) != "1" || !SDKExtension::IsOpen(SDKOpenFunction::DesignMode))
        return false;
    const IDFAEnterState state = State();
    return state == IDFAEnterState::NoOpenIDFA || state == IDFAEnterState::NoReceiveAward;
}

void IDFAHelper::ClickIDFAEnterBtn() { Report("Show"); }

void IDFAHelper::Ask() {
    Report("Click");
    if (AppInfoOperations::GetATTrackStateStatic() == TrackingState::NotAsked)
        AppInfoOperations::ShowAllowedUserATTrackStatic();
    else
        AppInfoOperations::ShowPreferences();
}

void IDFAHelper::MarkRewarded() {
    GlobalData::IDFAReceiveAward.Set(1);
    UserDataPrefs::OnSave();
}

void IDFAMono::Started() {
    if (!ReceiveAwardCallBack) {
        CLog::Error("the panel for the tracking reward is not shown, because ReceiveAwardCallBack is not set");
        return object.SetActive(false);
    }
    AddClick(btnOpenIDFA, Delegate<void()>(this, [] { IDFAHelper::Ask(); }));
    AddClick(btnReceiveAward, Bind<&IDFAMono::Grant>(this));
    Refresh();
    tasks.Run(&IDFAMono::WatchState, this, IDFAHelper::State());
}

void IDFAMono::Grant() {
    if (IDFAHelper::State() != IDFAEnterState::NoReceiveAward) return;
    ReceiveAwardCallBack();
    IDFAHelper::MarkRewarded();
    Refresh();
}

void IDFAMono::Refresh() {
    const IDFAEnterState state = IDFAHelper::State();
    btnOpenIDFA->object.SetActive(state == IDFAEnterState::NoOpenIDFA);
    btnReceiveAward->object.SetActive(state == IDFAEnterState::NoReceiveAward);
    objReceiveTips->SetActive(state == IDFAEnterState::ReceiveAward);
}

Task<> IDFAMono::WatchState(IDFAEnterState first) {
    while (IDFAHelper::State() != IDFAEnterState::ReceiveAward) {
        co_await Seconds(1);
        if (first == IDFAEnterState::NoOpenIDFA) Grant();
    }
}

}  // namespace sdk
