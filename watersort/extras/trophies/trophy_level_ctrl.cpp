/*
 * Runs the calendar's levels as a side mode whose progress lives in a saved record. Play picks the
 * level of a day and enters it, ComOneLevel books the win and notes whether the month is now full,
 * and TakeFullMonth hands that month out once. Leaving a level leads back to the calendar page, or
 * to the main page with the calendar queued as a pop-up.
 */
#include "watersort/extras/trophies/trophy_level_ctrl.h"

#include "framework/data/data_manager_pool.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/notices/home_pop_ups.h"

namespace watersort {

namespace {
constexpr PopUIType calendar{.place = 6, .name = "TrophyChallUI", .args = [] { return Args(nullptr, -1, -1, false); }};
constexpr int reportNumbers = 500000;
TrophyLevelManager& Saved() { return DataManagerPool::Of<TrophyLevelManager>(); }
}  // namespace

TrophyLevelCtrl::TrophyLevelCtrl()
    : SideMode(LevelModelType::TrophyChallLevel, {.next = "TrophyGBack_btn", .exit = "TrophyGBack_btn"}) {}

TrophyLevelCtrl& TrophyLevelCtrl::Instance() {
    return static_cast<TrophyLevelCtrl&>(*LevelControl::Instance().Mode(LevelModelType::TrophyChallLevel));
}

TropyLevelData& TrophyLevelCtrl::Data() { return Saved().data; }

void TrophyLevelCtrl::Play(Day day) {
    if (ReadDate(Data().curLevelDate) != Today()) ForgetLevels();
    Data().played = Calendar().LevelOf(day, levels.Rows(), ReachedLevel());
    EnterModel();
}

std::optional<Month> TrophyLevelCtrl::TakeFullMonth() {
    // Reading the flag also clears it, and the save keeps it cleared after a restart. The month is
    // derived from the level played last, so call this before the next Play replaces that level.
    if (!std::exchange(Data().hasFilledMonth, false)) return std::nullopt;
    SaveState();
    return MonthOf(Data().played.day);
}

void TrophyLevelCtrl::OnAnnounced() {
    Data().havePopUnlockPopUI = true;
    Unlock();
}

void TrophyLevelCtrl::EndGuide() {
    Data().haveComGuide = true;
    SaveState();
}

// Level 12 in cycle 1 is reported as 500000 + 12 + 1 = 500013.
int TrophyLevelCtrl::GetLevelReportIndex() const { return reportNumbers + Data().played.level + Data().played.cycle; }

void TrophyLevelCtrl::ComOneLevel() {
    // The win is booked before the month is tested, so that the day just won counts towards it.
    Calendar().Win(Data().played);
    Data().hasFilledMonth = Calendar().IsFull(MonthOf(Data().played.day));
    SideMode::ComOneLevel();
    SaveState();
}

PageType TrophyLevelCtrl::HomePage() const {
    return Features().isOpenTrophyChall ? PageType::TrophyPage : PageType::HomePage;
}

void TrophyLevelCtrl::OnLeave() {
    if (!Features().isOpenTrophyChall) HomePopUps::Instance().AddInPopUI(calendar);
    SideMode::OnLeave();
}

}  // namespace watersort
