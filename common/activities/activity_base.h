#pragma once
#include "common/activities/activity_phases.h"
#include "engine/core/ref.h"

namespace common {

/// Base class of activities, which are events that run for a limited time. A game derives a class for each and
/// registers it with ActivityControl::RegisterActivity. Data other than the phase is saved by a separate RecordManager,
/// and passed to the screens by a NetStratrgyBase.
class ActivityBase : public Tracked {
public:
    const PubActivityConfig& Config() const { return *config; }
    ActivityState State() const { return data->state; }
    /// The saved data, including when the activity was announced or launched.
    const ActivityItemData& Saved() const { return *data; }
    /// Seconds until the date on which the activity is launched, or nullopt if it isn't launched by date.
    std::optional<int> SecondsToLaunch() const;

protected:
    /// Called once, before all other callbacks, when the player's record has been loaded.
    virtual void OnFirstInit() {}
    /// Called when the activity begins another run, because its `uniqueId` in the table has changed.
    virtual void OnNewRound() {}
    virtual void OnNotice() {}
    virtual void OnLaunch() {}
    virtual void OnOver() {}
    /// Called when the activity is running and its screen is queued to open by itself.
    virtual void OnLaunchPopUp() {}
    /// Creates an item of the activity's own kinds. Returns nullptr for other kinds.
    virtual Owned<class ItemBase> CreateItem(const struct GameItemConfig& row);

private:
    friend class ActivityControl;
    const PubActivityConfig* config = nullptr;
    ActivityItemData* data = nullptr;
    std::optional<ActivityPhases> phases;
};

}  // namespace common
