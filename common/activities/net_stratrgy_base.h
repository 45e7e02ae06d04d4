#pragma once
#include "common/activities/activity_control.h"
#include "framework/data/data_manager_pool.h"

namespace common {

/// Ties an activity to the save manager of what it keeps besides its phase, and hands that to whoever shows it:
///
///     class FairStratrgy : public NetStratrgyBase<FairManager, FlowerFair, FairData> {
///         void OnInitData() override { Deliver(mgr->data); }
///     };
template <class Manager, class ActivityType, class ModuleData>
class NetStratrgyBase : public Tracked {
public:
    using UpdateData = Delegate<void(const ModuleData&)>;

    void InitData(UpdateData onData, int id) {
        updateData = std::move(onData);
        activityId = id;
        activity = nullptr;
        mgr = DataManagerPool::Instance().GetModel<Manager>();
        if (mgr && ActivityConfigMgr::Instance().GetActivityConfig(id)) OnInitData();
    }

    /// None before it is listed.
    ActivityType* Activity() {
        if (!activity) activity = ActivityControl::Instance().GetActivity<ActivityType>(activityId);
        return activity.Get();
    }
    /// Takes the data anew: of this device, or of the account's service when that has newer ones.
    void RequestData(bool fromServer) {
        if (mgr) mgr->UpdataData(fromServer);
    }
    /// For one that asks a service of its own.
    virtual void OnResponse(const std::string& text) {}

protected:
    /// The activity is in the table, and its manager there.
    virtual void OnInitData() = 0;
    /// The record stays the manager's, which saves it.
    void Deliver(ModuleData& data) {
        moduleData = &data;
        updateData(data);
    }

    Ref<Manager> mgr;
    ModuleData* moduleData = nullptr;

private:
    Ref<ActivityType> activity;
    UpdateData updateData;
    int activityId = 0;
};

}  // namespace common
