#pragma once
#include "common/activities/activity_phases.h"
#include "engine/core/ref.h"

namespace common {

/// One activity. A game derives a class for each and lists it with ActivityControl::RegisterActivity; what it keeps
/// besides the phase is a RecordManager of its own, which a NetStratrgyBase hands to its screens.
class ActivityBase : public Tracked {
public:
    const PubActivityConfig& Config() const { return *config; }
    ActivityState State() const { return data->state; }
    /// What is saved of it: also since when it is announced or runs.
    const ActivityItemData& Saved() const { return *data; }
    /// Seconds until the date on which it begins; none when it waits for something else.
    std::optional<int> SecondsToLaunch() const;

protected:
    /// The record of the running player is there. Called once, before all others.
    virtual void OnFirstInit() {}
    /// It is on again, for another run.
    virtual void OnNewRound() {}
    virtual void OnNotice() {}
    virtual void OnLaunch() {}
    virtual void OnOver() {}
    /// It is on, and its screen waits for its moment to come up.
    virtual void OnLaunchPopUp() {}
    /// Its own kinds of items; none when it doesn't know this one.
    virtual Owned<class ItemBase> CreateItem(const struct GameItemConfig& row);

private:
    friend class ActivityControl;
    const PubActivityConfig* config = nullptr;
    ActivityItemData* data = nullptr;
    std::optional<ActivityPhases> phases;
};

}  // namespace common
