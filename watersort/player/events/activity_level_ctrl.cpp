/*
 * Moves an event through its life: it begins when the player reaches its levels, follows the
 * levels started and passed, and ends behind the last one. The state is kept in the record of the
 * derived class, whose hooks are called from here. New levels are chosen so that messages of
 * different events don't meet.
 */
#include "watersort/player/events/activity_level_ctrl.h"

#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/levels/level_control.h"

#include <algorithm>

namespace watersort {

void ActivityLevelCtrl::CheckStartActivityLevel() {
    if (!IsOpen()) return;
    const int level = ReachedLevel();
    const bool isInside = level >= StartLevelIndex() && level <= EndLevelIndex();
    // BeginEvent of the base class does nothing. A derived class has to set `isInActivity` there,
    // or the event would begin again at each visit.
    if (isInside && !IsInActivity()) BeginEvent();
    if (!isInside && IsInActivity()) EndEvent();
}

bool ActivityLevelCtrl::StartActivityLevel() {
    const int level = LevelControl::Instance().CurLevelIndex();
    if (!IsInActivity() || level < StartLevelIndex() || level > EndLevelIndex()) return false;
    OnEventLevelStarted();
    return true;
}

void ActivityLevelCtrl::CheckEndActivityLevel() {
    if (!IsInActivity()) return;
    // Called before the end is checked, so that the last level still counts for the event.
    OnEventLevelPassed();
    if (ReachedLevel() > EndLevelIndex()) EndEvent();
}

void ActivityLevelCtrl::MoveTo(int startLevel, int length) {
    const std::set<int> taken = ActivityLevelFactory::Instance().NoticeLevelsBeside(*this);
    while (taken.contains(startLevel)) ++startLevel;
    // The end is measured from the moved start, so the event doesn't get shorter.
    SetLevelsFrom(startLevel, length);
}

void ActivityLevelCtrl::SetLevelsFrom(int startLevel, int length) {
    const std::set<int> taken = ActivityLevelFactory::Instance().NoticeLevelsBeside(*this);
    // The closing message appears on the level after the end, so that level has to be free. With
    // start 10, length 10 and level 21 taken, the event ends at 21.
    int endLevel = startLevel + length;
    while (taken.contains(endLevel + 1)) ++endLevel;
    Record()->startLevelIndex = startLevel;
    Record()->endLevelIndex = endLevel;
}

int NextOnGrid(int first, int distance, int level) {
    // A distance below 1 would divide by zero or run backwards, so there is no grid then.
    if (level <= first || distance < 1) return std::max(first, level);
    // Rounds up to the next step: for first 10, distance 5 and level 17, (7 + 4) / 5 is 2, which
    // gives 20.
    return first + (level - first + distance - 1) / distance * distance;
}

}  // namespace watersort
