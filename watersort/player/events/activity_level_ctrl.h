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

/// What an event puts beside a level of the path at home: an element of its row, and the words below it.
struct PathMark {
    std::string_view name;
    std::string words;
};

/// An event beside the numbered path: a race, a hunt, a gift. Most last from one level to another. One without a record
/// is switched off, and nothing of it happens. ARCHITECTURE.md tells what belongs to a new one.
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

    /// The player is home: the event begins, goes on, or has been left behind. What it has to say to him waits in
    /// HomePopUps; it says so again with each visit until he has seen it.
    virtual void CheckStartActivityLevel();
    /// A level begins. True when it belongs to the event.
    bool StartActivityLevel();
    /// The path has grown by a level.
    virtual void CheckEndActivityLevel();
    /// Every second, on whatever screen. Absences are made up for with the next one.
    virtual void OnSecond() {}

    // ---- what is seen of it on the path

    virtual std::vector<PathMark> MarksAt(int level) const { return {}; }
    /// Levels before which it has something to say. Other events keep their own away from there.
    virtual std::vector<int> NoticeLevels() const { return {StartLevelIndex(), EndLevelIndex() + 1}; }

    // ---- presents that it gives by GiftGetUI

    virtual bool Gives(GiftGetType) const { return false; }
    /// What is in the one that is about to be opened.
    virtual std::vector<RewardRange> DrawGifts(bool isForVideo, int count) const { return {}; }
    /// Takes it away from what the player is owed. False when there is none: then nothing is paid.
    virtual bool TakeGift() { return false; }

protected:
    /// None while the event is switched off.
    virtual ActivityLevelDataBase* Record() const = 0;

    /// Its first level is reached.
    virtual void BeginEvent() {}
    virtual void OnEventLevelStarted() {}
    virtual void OnEventLevelPassed() {}
    /// Its last level is behind the player.
    virtual void EndEvent() { Record()->isInActivity = false; }

    /// Puts it between these levels, or a little behind them where another event has something to say.
    void MoveTo(int startLevel, int length);
    /// From just this level on, where the player joins in. Only its end gives way to others.
    void StretchFrom(int startLevel, int length);
};

/// The first of the levels from `first` on, each so far from the one before, that isn't behind the player yet.
int NextOnGrid(int first, int distance, int level);

}  // namespace watersort
