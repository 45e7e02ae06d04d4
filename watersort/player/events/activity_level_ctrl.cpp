#include "watersort/player/events/activity_level_ctrl.h"

#include "common/base/utility_ways.h"
#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/levels/level_control.h"

#include <algorithm>
#include <climits>

namespace watersort {

int ActivityLevelCtrl::ReachedLevel() {
    const LevelControl& levels = LevelControl::Instance();
    return std::max(levels.CurLevelIndex(), levels.CurMaxLevelIndex());
}

void ActivityLevelCtrl::CheckStartActivityLevel() {
    if (!IsOpen()) return;
    const int level = ReachedLevel();
    const bool isInside = level >= StartLevelIndex() && level <= EndLevelIndex();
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
    OnEventLevelPassed();
    if (ReachedLevel() > EndLevelIndex()) EndEvent();
}

void ActivityLevelCtrl::MoveTo(int startLevel, int length) {
    const std::set<int> taken = ActivityLevelFactory::Instance().NoticeLevelsBeside(*this);
    while (taken.contains(startLevel)) ++startLevel;
    StretchFrom(startLevel, length);
}

void ActivityLevelCtrl::StretchFrom(int startLevel, int length) {
    const std::set<int> taken = ActivityLevelFactory::Instance().NoticeLevelsBeside(*this);
    int endLevel = startLevel + length;
    while (taken.contains(endLevel + 1)) ++endLevel;
    Record()->startLevelIndex = startLevel;
    Record()->endLevelIndex = endLevel;
}

int NextOnGrid(int first, int distance, int level) {
    if (level <= first || distance < 1) return std::max(first, level);
    return first + (level - first + distance - 1) / distance * distance;
}

int PassedTime(int64_t& since, int unitSeconds) {
    const int64_t now = UtilityWays::GetCurTimeSpan(), unit = int64_t(unitSeconds) * 1000;
    if (since <= 0 || since > now) since = now;
    const int64_t passed = (now - since) / unit;
    since += passed * unit;
    return int(std::min<int64_t>(passed, INT_MAX / 2 / unitSeconds));
}

}  // namespace watersort
