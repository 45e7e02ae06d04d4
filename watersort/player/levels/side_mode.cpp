#include "watersort/player/levels/side_mode.h"

#include "sdk/report/report_manager.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/notices/home_pop_ups.h"

#include <algorithm>

namespace watersort {

int SideMode::ReachedLevel() {
    const LevelControl& levels = LevelControl::Instance();
    return std::max(levels.CurLevelIndex(), levels.CurMaxLevelIndex());
}

void SideMode::CheckModelUnlock() {
    if (IsOn() && !State().isUnlocked && ReachedLevel() > Setting().*opening.level)
        HomePopUps::Instance().AddInPopUI(opening.announcement);
}

void SideMode::Unlock() {
    State().isUnlocked = true;
    SaveState();
}

void SideMode::ReportModelStart() { ReportManager::Instance().StartGameModel(Setting().*opening.reportName); }

}  // namespace watersort
