/*
 * Keeps the player's progress in the last drops and runs the chosen level as a side mode. Levels
 * enter the two unlock lists as the player advances, leave the list of untried ones when entered,
 * and move to the won list when solved; StateOf derives the state from these lists and the kept
 * board. isBoardWaiting tells a board the player has left from one that was cut off: OnLeave sets
 * it and EnterModel clears it.
 */
#include "watersort/extras/drops/endgame_level_control.h"

#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "watersort/base/tools/lists.h"
#include "watersort/base/tools/seconds.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/notices/home_pop_ups.h"

#include <algorithm>

namespace watersort {

namespace {
constexpr PopUIType selection{5, "EndgameLevelSelectUI", "EndgameSelectUI"};
// Added to a level's number for reports. The kept board's level carries it too, so 510012 there
// means level 12, and SelectNext has to subtract it.
constexpr int reportNumbers = 510000;
EndgameLevelManager& Saved() { return DataManagerPool::Of<EndgameLevelManager>(); }
}  // namespace

EndgameLevelControl::EndgameLevelControl()
    : SideMode(LevelModelType::EndgameLevel, {.countsSteps = false,
                                              .hasProps = false,
                                              .hasExitButton = true,
                                              .won = "Endgame_GameSettleUI",
                                              .usedUp = ""}) {}

EndgameLevelControl& EndgameLevelControl::Instance() {
    // Works only once RegisterDrops' start callback has added the mode, as the pointer is
    // dereferenced and the cast isn't checked.
    return static_cast<EndgameLevelControl&>(*LevelControl::Instance().Mode(LevelModelType::EndgameLevel));
}

EndgameLevelData& EndgameLevelControl::Data() const { return Saved().data; }

// ---- the choice

bool EndgameLevelControl::IsHalfPlayed(int level) const { return KeptBoard()->level == level + reportNumbers; }

DropState EndgameLevelControl::StateOf(int level) const {
    if (Has(Data().alreadyComLevelIndexs, level)) return DropState::Won;
    if (!Has(Data().alreadyUnlockLevelIndexs, level)) return DropState::Locked;
    // A tried level stays free while its board is kept, because it is resumed rather than started
    // again.
    return Has(Data().unlockButNotStartIndexs, level) || IsHalfPlayed(level) ? DropState::Open : DropState::Again;
}

void EndgameLevelControl::CheckModelUnlock() {
    SideMode::CheckModelUnlock();
    if (IsOn() && ReachedLevel() > LastLevelWithout()) CheckAlreadyUnlockLv();
}

void EndgameLevelControl::CheckAlreadyUnlockLv() {
    EndgameLevelData& data = Data();
    for (const auto& [level, row] : Levels()) {
        const bool isKnown = Has(data.alreadyComLevelIndexs, level) || Has(data.alreadyUnlockLevelIndexs, level);
        // The player must be past unlockLvCon: with 30, the level unlocks at 31. Known levels are
        // skipped, or a tried one would be listed as untried and be free again.
        if (isKnown || row.unlockLvCon >= ReachedLevel()) continue;
        data.alreadyUnlockLevelIndexs.push_back(level);
        AddOnce(data.unlockButNotStartIndexs, level);
    }
}

void EndgameLevelControl::Select(int level) {
    Data().curSelectLevelIndex = level;
    SaveState();
}

void EndgameLevelControl::SelectNext() {
    if (Data().isBoardWaiting) return Select(KeptBoard()->level - reportNumbers);
    // Locked levels count as not won, so one of them is selected when all unlocked levels before
    // it are won. If every level is won, the selection stays as it is.
    const auto next =
        std::ranges::find_if(Levels(), [this](const auto& row) { return StateOf(row.first) != DropState::Won; });
    if (next != Levels().end()) Select(next->first);
}

void EndgameLevelControl::EndGuide() {
    Data().isComGuide = true;
    SaveState();
}

// ---- the level

int EndgameLevelControl::GetLevelReportIndex() const { return CurSelectLevelIndex() + reportNumbers; }

std::string EndgameLevelControl::Title() const { return LangModule::Get("EndgameModelN"); }
std::string EndgameLevelControl::Subtitle() const {
    return LangModule::GetFormat("MainFunUI_Level", {std::to_string(CurSelectLevelIndex())});
}
std::string EndgameLevelControl::NoWayTip() const { return LangModule::Get("NoWay_EndgameModel"); }

void EndgameLevelControl::EnterModel() {
    // This uses up the free try: from now on StateOf returns Again, unless a board of this level
    // is kept.
    std::erase(Data().unlockButNotStartIndexs, CurSelectLevelIndex());
    isInterrupted = IsHalfPlayed(CurSelectLevelIndex());
    // With the flag cleared, HasSavedBoard can report the board again, so a level that is cut off
    // is resumed at the next start.
    Data().isBoardWaiting = false;
    SaveState();
    SideMode::EnterModel();
}

/// Shows a bubble at the restart button, at once and then from time to time.
void EndgameLevelControl::OnStuck() {
    const float pause = ToSeconds(Setting().showRestartTipT);
    if (MainFunUI* screen = MainFunUICtrl::Instance().View()) screen->ShowRestartTip("objRestartGuideTip", 0, pause);
}

void EndgameLevelControl::ComOneLevel() {
    // AddOnce keeps the level from being listed twice if it is won again.
    AddOnce(Data().alreadyComLevelIndexs, CurSelectLevelIndex());
    std::erase(Data().alreadyUnlockLevelIndexs, CurSelectLevelIndex());
    SideMode::ComOneLevel();
    SaveState();
}

/// Opens the list of levels again, where a half played one can be resumed.
void EndgameLevelControl::OnLeave() {
    HomePopUps::Instance().AddInPopUI(selection);
    // A waiting board isn't resumed at the start of the game; SelectNext picks its level instead.
    // Without a kept board the flag becomes false.
    Data().isBoardWaiting = HasKeptBoard();
    SaveState();
}

}  // namespace watersort
