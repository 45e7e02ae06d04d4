/*
 * Announces a side mode at home once the path has gone far enough, and records its unlocking
 * separately, when Unlock() is called.
 */
#include "watersort/player/levels/side_mode.h"

#include "sdk/report/report_manager.h"
#include "watersort/player/notices/home_pop_ups.h"

namespace watersort {

void SideMode::CheckModelUnlock() {
    // With LastLevelWithout() at 20, the announcement is queued from level 21 on.
    if (IsOn() && !State().isUnlocked && ReachedLevel() > LastLevelWithout())
        HomePopUps::Instance().AddInPopUI(Announcement());
}

void SideMode::Unlock() {
    State().isUnlocked = true;
    SaveState();
}

void SideMode::ReportModelStart() { ReportManager::Instance().StartGameModel(ReportName()); }

}  // namespace watersort
