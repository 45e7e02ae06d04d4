#include "watersort/player/events/activity_level_ctrl.h"

#include "watersort/player/levels/level_control.h"

#include <algorithm>

namespace watersort {

bool ActivityLevelCtrl::IsOnEventLevel() const {
    const LevelControl& levels = LevelControl::Instance();
    return IsInActivity() && levels.CurLevelModelType == LevelModelType::NormalModel &&
           levels.CurLevelIndex() >= Record()->startLevelIndex;
}

void ActivityLevelCtrl::CheckStartActivityLevel() {
    if (!IsOpen()) return;
    const LevelControl& levels = LevelControl::Instance();
    const int level = std::max(levels.CurLevelIndex(), levels.CurMaxLevelIndex());
    const bool isInside = level >= Record()->startLevelIndex && level <= Record()->endLevelIndex;
    if (isInside)
        IsInActivity() ? StartActivity() : BeginEvent();
    else if (IsInActivity())
        EndEvent(false);
}

bool ActivityLevelCtrl::StartActivityLevel() {
    if (!IsOnEventLevel()) return false;
    OnEventLevelStarted();
    return true;
}

void ActivityLevelCtrl::CheckEndActivityLevel() {
    if (!IsOnEventLevel()) return;
    OnEventLevelPassed();
    if (Record()->endLevelIndex < LevelControl::Instance().CurLevelIndex()) EndEvent(true);
}

int SkipBlockedLevels(int level, const std::vector<int>& blocked) {
    for (const int each : blocked) level += each == level;
    return level;
}

}  // namespace watersort
