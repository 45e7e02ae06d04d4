#pragma once
#include "common/base/single_class.h"
#include "watersort/base/tools/normal_time_helper.h"
#include "watersort/player/events/activity_level_ctrl.h"

#include <set>
#include <vector>

namespace watersort {

/// Owns the events beside the numbered path and asks them in turn.
class ActivityLevelFactory : public SingleClass<ActivityLevelFactory> {
public:
    /// Before the game starts. They are asked in the order of their numbers.
    void Add(Owned<ActivityLevelCtrl> event);
    const std::vector<Owned<ActivityLevelCtrl>>& Events() const { return events; }
    /// None in a build without it, and while it is switched off.
    ActivityLevelCtrl* Event(ActivityLevelType type) const;
    bool IsRunning(ActivityLevelType type) const { return Event(type) && Event(type)->IsInActivity(); }

    /// A level of the path begins. Exactly one report says so, with the event's name if it belongs to one.
    void StartActivityLevel();
    /// The path has grown by a level.
    void CheckEndActivityLevel();
    /// The player is home.
    void CheckStartActivityLevel();

    /// Levels before which the others have something to say.
    std::set<int> NoticeLevelsBeside(const ActivityLevelCtrl& event) const;

private:
    void OnSecond();

    std::vector<Owned<ActivityLevelCtrl>> events;
    NormalTimeHelper seconds{TimeType::EverySec};
};

}  // namespace watersort
