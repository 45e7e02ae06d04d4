#pragma once
#include "common/activities/activity_entries.h"
#include "common/activities/activity_pop_ups.h"
#include "common/statistics/common_msg_dispatcher.h"
#include "engine/core/task.h"
#include "framework/data/record_manager.h"

#include <memory>

namespace common {

/// Announces, begins and ends the activities of the running game as their conditions say. A game lists its classes
/// before its saved data are read, and binds buttons and screens whenever it has them:
///
///     ActivityControl& activities = ActivityControl::Instance();
///     activities.RegisterActivity<FlowerFair>(fairId);
///     activities.BindActivity(fairId, *btnFair, texFair);
///     activities.BindPopUI(fairId, {"FairNoticeUI", "FairUI"});
class ActivityControl : public SingleClass<ActivityControl> {
public:
    template <class Activity>
    void RegisterActivity(int id) {
        Add(id, Owned<ActivityBase>(new Activity()));
    }
    /// The record stays the game's, which saves it.
    void Begin(ActivityData& saved);

    template <class Activity>
    Activity* GetActivity(int id) const {
        const auto found = activities.find(id);
        return found == activities.end() ? nullptr : dynamic_cast<Activity*>(found->second.get());
    }

    void BindActivity(int id, Button& button, Text* label = nullptr);
    void RemoveBindActivity(int id, const Button& button) { entries.Unbind(id, button); }
    void BindPopUI(int id, ActivityPopUps::Screens screens);
    /// The player is at a place where the screen of a running activity may come up.
    void ActivityPopLaunchUI(ActivityPopType moment) { popUps.ShowLaunch(moment); }
    /// For a game that launches one by itself: tells everybody who listens.
    static void SendActivityLaunch(int id) {
        CommonMsgDispatcher::SendMessage(CommonMsgDispatcher::CommonActivity_Launch, id);
    }

private:
    void Add(int id, Owned<ActivityBase> activity);
    ActivityItemData& RecordOf(const PubActivityConfig& row);
    Owned<class ItemBase> CreateCommonItem(const struct GameItemConfig& row);
    void ListenToConditions();
    Task<> Tick();
    void Advance();
    void Advance(ActivityBase& activity);
    void Enter(ActivityBase& activity, ActivityState state);
    void QueuePopUp(ActivityBase& activity);
    void OnPopUpShown(const ActivityBase& activity, ActivityState phase);
    void PressEntry(int id);
    void SortEntries();
    void CountMinutes() const;
    void OnDayRefresh(int64_t midnight);

    std::map<int, Owned<ActivityBase>> activities;
    ActivityData* data = nullptr;
    ActivityEntries entries;
    ActivityPopUps popUps;
    bool hasBegun = false, isAdvancing = false, hasChanged = false;
    TaskScope tasks;
};

/// Keeps how far the activities have come. A game with activities lists it among its save managers, behind its
/// statistics.
class ActivityManager : public RecordManager<ActivityData> {
public:
    ActivityManager() : RecordManager("CommonGameModuleActivityManager") {}

    void UpdateDataCallBack(const std::string& text) override {
        RecordManager::UpdateDataCallBack(text);
        ActivityControl::Instance().Begin(data);
    }
    void OnSave() override;
};

}  // namespace common
