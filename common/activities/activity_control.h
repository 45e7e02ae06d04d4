#pragma once
#include "common/activities/activity_entries.h"
#include "common/activities/activity_pop_ups.h"
#include "common/statistics/common_msg_dispatcher.h"
#include "engine/core/task.h"
#include "framework/data/record_manager.h"

#include <memory>

namespace common {

/// Announces, launches and ends the activities of the running game according to their conditions. A game registers its
/// activity classes before its saved data is read, and can bind buttons and screens at any time:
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
    /// Continues the registered activities from their saved state. The record is kept and updated, but the caller has
    /// to save it.
    void Begin(ActivityData& saved);

    template <class Activity>
    Activity* GetActivity(int id) const {
        const auto found = activities.find(id);
        return found == activities.end() ? nullptr : dynamic_cast<Activity*>(found->second.get());
    }

    void BindActivity(int id, Button& button, Text* label = nullptr);
    void RemoveBindActivity(int id, const Button& button) { entries.Unbind(id, button); }
    void BindPopUI(int id, ActivityPopUps::Screens screens);
    /// Opens the screen of a running activity that is due at this moment, if there is one. Called by games.
    void ActivityPopLaunchUI(ActivityPopType moment) { popUps.ShowLaunch(moment); }
    /// Notifies all listeners that a game has launched an activity itself.
    static void SendActivityLaunch(int id) {
        CommonMsgDispatcher::SendMessage(CommonMsgDispatcher::CommonActivity_Launch, id);
    }

private:
    void Add(int id, Owned<ActivityBase> activity);
    ActivityItemData& RecordOf(const PubActivityConfig& row);
    Owned<class ItemBase> CreateCommonItem(const struct GameItemConfig& row);
    void Resume(ActivityBase& activity, bool isNewRound);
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

/// Saves the state of the activities. A game with activities registers it as a save manager, after that of its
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
