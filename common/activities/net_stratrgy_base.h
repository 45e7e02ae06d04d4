#pragma once
#include "common/activities/activity_control.h"
#include "framework/data/data_manager_pool.h"

namespace common {

/// Connects an activity with the save manager of its own data, and passes that data to a callback, usually of a screen:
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

    /// Returns nullptr if the activity isn't registered yet.
    ActivityType* Activity() {
        if (!activity) activity = ActivityControl::Instance().GetActivity<ActivityType>(activityId);
        return activity.Get();
    }
    /// Reads the data again, from this device or from the account's service if that has newer data.
    void RequestData(bool fromServer) {
        if (mgr) mgr->UpdataData(fromServer);
    }
    /// Handles an answer of the activity's own service, if it has one.
    virtual void OnResponse(const std::string& text) {}

protected:
    /// Called by InitData() if the activity is in the table and its save manager exists. Reads the data and passes it
    /// to Deliver().
    virtual void OnInitData() = 0;
    /// Passes the data to the callback that InitData() was given. The record belongs to the manager, which saves it.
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
