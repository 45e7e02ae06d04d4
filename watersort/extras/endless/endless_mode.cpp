/*
 * Runs the part of an endless game that both forms share. EnterModel() continues a kept board or
 * begins a new run, NextTubes() counts a completed tube and fetches its replacement from the
 * supply, and TakeBack() reverses that for an undone step. EndRun() starts a delayed task that
 * opens the result screen, and OnLeave() cancels it. The count, the record and the current row
 * live in Data(), which the derived class provides.
 */
#include "watersort/extras/endless/endless_mode.h"

#include "framework/data/data_manager_pool.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/pause/game_frame_mono.h"
#include "framework/screens/ui_module.h"
#include "framework/tools/random_helper.h"
#include "sdk/report/report_manager.h"
#include "watersort/base/tools/lists.h"
#include "watersort/extras/endless/endless_forms.h"
#include "watersort/player/ads/ad_control.h"
#include "watersort/player/items/prop_data.h"
#include "watersort/player/levels/level_control.h"

#include <algorithm>

namespace watersort {

Owned<LevelMode> EndlessMode::Make() {
    switch (ProcessControl::Instance().curDyProcessConfig.endlessModelType) {
        case CurEndlessType::NoLimit: return Owned<LevelMode>(new EndlessLevelControl());
        case CurEndlessType::TimeLimit: return Owned<LevelMode>(new EndLessTLevelControl());
        default: return nullptr;
    }
}

EndlessMode& EndlessMode::Instance() {
    return static_cast<EndlessMode&>(*LevelControl::Instance().Mode(LevelModelType::EndlessTimeLevel));
}

EndlessMode::EndlessMode(const LazyLevelTable& levels, bool hasFiveUnits)
    : SideMode(LevelModelType::EndlessTimeLevel, {.countsSteps = false, .won = "", .usedUp = "", .lost = ""}),
      levels(levels),
      hasFiveUnits(hasFiveUnits) {}

EndlessTubeSupply& EndlessMode::Supply() {
    // Built on first use, because Data() is pure virtual here and can't be called from this
    // class's constructor.
    if (!supply)
        supply = std::make_unique<EndlessTubeSupply>(levels.Rows(), Data(), hasFiveUnits,
                                                     EndlessTubeSupply::ReadRules(Setting().endLevelTLevelRule));
    return *supply;
}

// ---- the run

void EndlessMode::BeginRun() {
    // The count of the previous run must be read before Begin() clears it. During a run the record
    // keeps its old value, which NextTubes() relies on.
    Data().maxComCupNum = std::max(MaxComCupNum(), ComCups());
    isRecordTold = false;
    ForgetLevels();
    Supply().Begin();
}

void EndlessMode::RestartRun() {
    OnLeave();
    // Without this, EnterModel() would find the kept board and continue the old run.
    ForgetBoard();
    EnterModel();
}

void EndlessMode::ForgetRun() {
    ForgetBoard();
    Data().isInLevel = isInModelState = false;
}

const LevelConfig* EndlessMode::GetModelLevelConfig() const { return levels.Find(Data().curUseLevelIndex); }

std::optional<Board> EndlessMode::TakeSavedBoard() { return HasKeptBoard() ? KeptBoard()->Read() : std::nullopt; }

void EndlessMode::EnterModel() {
    LevelControl::Instance().CurLevelModelType = levelModelType;
    if (!HasKeptBoard()) BeginRun();
    Data().isInLevel = true;
    SideMode::EnterModel();
}

std::string EndlessMode::ReportName() const { return std::string(ToName(MineGameModel::InterminableModel)); }

void EndlessMode::OnLeave() {
    // Keeps the result screen from opening after the player has left. Clearing isEnding lets the
    // next run end in its turn.
    ending.Cancel();
    isEnding = false;
    bar = nullptr;
    Data().isInLevel = false;
    SaveState();
}

void EndlessMode::EndRun(std::string screen) {
    if (!std::exchange(isEnding, true)) ending.Run(&EndlessMode::ShowEnd, this, std::move(screen));
}

// The name is taken by value, because the coroutine goes on after EndRun() has returned.
Task<> EndlessMode::ShowEnd(std::string screen) {
    constexpr float breath = .5f;
    AdControl::Instance().ShowInsertAD();
    co_await RealSeconds(breath);
    co_await Until([] { return !GameFrameEntry::IsPauseGame(); });
    UIModule::Open(screen);
}

// ---- new tubes

std::vector<Tube> EndlessMode::NextTubes() {
    // Decided before the count goes up, since IsDoubleDue() adds the completed tube itself.
    const bool isDouble = IsDoubleDue();
    // With a record of 20, the message is sent as the count goes from 20 to 21. isRecordTold
    // prevents a second one if that step is undone and repeated. A first run, with record 0,
    // announces nothing.
    if (MaxComCupNum() > 0 && ComCups() == MaxComCupNum() && !std::exchange(isRecordTold, true))
        MsgDispatcher::SendMessage(EndlessEventType::BreakRecord);
    ++Data().culComCups;
    std::vector<Tube> tubes{TakeTube()};
    if (isDouble) tubes.push_back(TakeTube());
    MsgDispatcher::SendMessage(EndlessEventType::RefreshComCupNumShowInEndless);
    AdControl::Instance().ShowMvxEndlessInsertInsertAD(ComCups());
    return tubes;
}

Tube EndlessMode::TakeTube() {
    Tube tube = Supply().Next(LevelControl::Instance().board.Tubes());
    // Asked after Next(), which may have moved on to another row and chosen its mask.
    for (Unit& unit : tube.units) unit.isHidden = LevelControl::Instance().CurIsMaskLevel();
    tube.RevealTop();
    return tube;
}

bool EndlessMode::IsDoubleDue() const {
    const LevelControl& levels = LevelControl::Instance();
    const bool hadTube = Has(DataManagerPool::Of<AddCupManager>().data.useAddCupLevels, levels.CurLevelKey());
    // A board without the extra tube counts as one larger, which leaves room for it: 9 tubes count
    // as 10, so a limit of 11 allows a double and a limit of 10 doesn't.
    const int tubes = int(levels.board.Tubes().size()) + !hadTube;
    return tubes < Setting().endlessDoubLim && ComCups() + 1 >= Setting().endlessStartDoubR &&
           RandomHelper::RandomPercent(Setting().endlessDoubR);
}

void EndlessMode::TakeBack(const std::vector<Tube>& tubes) {
    // Each tube goes to the front of the queue, so going backwards restores the order: B, then A,
    // gives A, B. However many tubes came, only one had been counted.
    for (auto tube = tubes.rbegin(); tube != tubes.rend(); ++tube) Supply().TakeBack(*tube);
    --Data().culComCups;
    MsgDispatcher::SendMessage(EndlessEventType::RefreshComCupNumShowInEndless);
}

void EndlessMode::OnShown(Object& screen) { bar = Owned<EndlessBar>(new EndlessBar(*this, screen)); }

}  // namespace watersort
