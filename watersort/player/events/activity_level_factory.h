#pragma once
#include "common/base/single_class.h"
#include "watersort/base/tools/normal_time_helper.h"
#include "watersort/player/events/activity_level_ctrl.h"

#include <set>
#include <vector>

namespace watersort {

/// Owns the events of the numbered path and calls them in turn.
class ActivityLevelFactory : public SingleClass<ActivityLevelFactory> {
public:
    /// Adds an event, before the game starts. Events are called in the order of their types.
    void Add(Owned<ActivityLevelCtrl> event);
    const std::vector<Owned<ActivityLevelCtrl>>& Events() const { return events; }
    /// Returns an event, or nullptr if this build does not have it or if it is switched off.
    ActivityLevelCtrl* Event(ActivityLevelType type) const;
    bool IsRunning(ActivityLevelType type) const { return Event(type) && Event(type)->IsInActivity(); }

    /// Called when a level of the path starts. Sends exactly one report, with the name of the event to which the level
    /// belongs, if any.
    void StartActivityLevel();
    /// Tells all events that the player has passed a level of the path.
    void CheckEndActivityLevel();
    /// Tells all events that the player has come home, so that they can start or end.
    void CheckStartActivityLevel();

    /// Returns the levels before which other events show a message.
    std::set<int> NoticeLevelsBeside(const ActivityLevelCtrl& event) const;

private:
    void OnSecond();

    std::vector<Owned<ActivityLevelCtrl>> events;
    NormalTimeHelper seconds{TimeType::EverySec};
};

}  // namespace watersort
