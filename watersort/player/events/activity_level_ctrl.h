#pragma once
#include "engine/core/ref.h"
#include "watersort/player/events/activity_level_data.h"
#include "watersort/player/events/gift_get_type.h"
#include "watersort/player/levels/activity_names.h"
#include "watersort/player/progress/level_manager.h"
#include "watersort/player/rewards/random_reward.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// A mark of an event beside a level of the path at home: the element of the level's row that is shown, and the text
/// below it.
struct PathMark {
    std::string_view name;
    std::string words;
};

/// Base class for events on the numbered path: races, hunts, gifts. Most last from one level to another. An event
/// without a record is switched off and does nothing. ARCHITECTURE.md describes how to add one.
class ActivityLevelCtrl : public Tracked {
public:
    explicit ActivityLevelCtrl(ActivityLevelType type) : activityLevelType(type) {}

    const ActivityLevelType activityLevelType;
    bool IsOpen() const { return Record() != nullptr; }
    bool IsInActivity() const { return IsOpen() && Record()->isInActivity; }
    /// Returns the first, or the last, level of the event on the path, and 0 while the event is switched off.
    int StartLevelIndex() const { return IsOpen() ? Record()->startLevelIndex : 0; }
    int EndLevelIndex() const { return IsOpen() ? Record()->endLevelIndex : 0; }

    // ---- called while the player moves along the path

    /// Called when the player comes home. Starts the event at its first level, and ends it after its last one. Adds
    /// messages for the player to HomePopUps, again at each visit until the player has seen them.
    virtual void CheckStartActivityLevel();
    /// Called when a level starts. Returns whether it belongs to the event.
    bool StartActivityLevel();
    /// Called when the player has passed a level of the path. Ends the event after its last level.
    virtual void CheckEndActivityLevel();
    /// Called every second, on all screens. After an absence, the first call makes up for the whole time.
    virtual void OnSecond() {}

    // ---- marks and messages at home

    virtual std::vector<PathMark> MarksAt(int level) const { return {}; }
    /// Levels before which the event shows a message at home. Other events avoid these levels.
    virtual std::vector<int> NoticeLevels() const { return {StartLevelIndex(), EndLevelIndex() + 1}; }

    // ---- presents that are opened in GiftGetUI

    virtual bool Gives(GiftGetType) const { return false; }
    /// Returns `count` random rewards for the present that is about to be opened. `isForVideo`: the player has watched
    /// a video for them.
    virtual std::vector<RewardRange> DrawGifts(bool isForVideo, int count) const { return {}; }
    /// Removes a present from those that the player has won. Returns false if there is none, and then nothing is paid.
    virtual bool TakeGift() { return false; }

protected:
    /// Returns the saved data of the event, or nullptr while it is switched off.
    virtual ActivityLevelDataBase* Record() const = 0;

    /// Called when the player has reached the first level of the event.
    virtual void BeginEvent() {}
    virtual void OnEventLevelStarted() {}
    virtual void OnEventLevelPassed() {}
    /// Called when the player has passed the last level of the event.
    virtual void EndEvent() { Record()->isInActivity = false; }

    /// Sets the levels of the event, from `startLevel` to `startLevel` + `length`. Both are moved a little further if
    /// another event shows a message there.
    void MoveTo(int startLevel, int length);
    /// Sets the levels of an event that the player joins at exactly `startLevel`. It ends at `startLevel` + `length`,
    /// or a little later if another event shows a message there.
    void SetLevelsFrom(int startLevel, int length);
};

/// Returns the first of the levels `first`, `first + distance`, ... that is not below `level`.
int NextOnGrid(int first, int distance, int level);

}  // namespace watersort
