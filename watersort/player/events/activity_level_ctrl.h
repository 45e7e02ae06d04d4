#pragma once
#include "engine/core/ref.h"
#include "watersort/player/events/activity_level_data.h"
#include "watersort/player/levels/activity_names.h"

#include <vector>

namespace watersort {

/// An event beside a stretch of the numbered path: a race, a hunt, a gift. A kind of event derives from it, has a
/// record of its own and overrides what happens on the way. One without a record is switched off, and nothing of it
/// happens.
class ActivityLevelCtrl : public Tracked {
public:
    explicit ActivityLevelCtrl(ActivityLevelType type) : activityLevelType(type) {}

    const ActivityLevelType activityLevelType;
    bool IsOpen() const { return Record() != nullptr; }
    bool IsInActivity() const { return IsOpen() && Record()->isInActivity; }
    /// Where the path leads into it, and out again; 0 while it is switched off.
    int StartLevelIndex() const { return IsOpen() ? Record()->startLevelIndex : 0; }
    int EndLevelIndex() const { return IsOpen() ? Record()->endLevelIndex : 0; }

    // ---- asked by the flow of levels

    /// The player is home: the event begins, goes on, or has been left behind.
    void CheckStartActivityLevel();
    /// A level begins. True when it belongs to the event.
    bool StartActivityLevel();
    /// A level was passed.
    virtual void CheckEndActivityLevel();
    /// The path has grown by a level; the event may be new to the player.
    virtual void CheckUnlock() {}

protected:
    /// None while the event is switched off.
    virtual ActivityLevelDataBase* Record() const { return nullptr; }

    /// Its first level is reached.
    virtual void BeginEvent() {}
    virtual void StartActivity() { Record()->isInActivity = true; }
    virtual void OnEventLevelStarted() {}
    virtual void OnEventLevelPassed() {}
    /// `isPassed`: with its last level; otherwise the player is somewhere else.
    virtual void EndEvent(bool isPassed) { Record()->isInActivity = false; }

private:
    bool IsOnEventLevel() const;
};

/// The level, or the next one behind it that is free. A list in ascending order also skips whole runs.
int SkipBlockedLevels(int level, const std::vector<int>& blocked);

}  // namespace watersort
