/*
 * Takes a stick on the board through its states while its beads fly. Lift, PutDown and PourInto
 * enter a state, start the beads and name the next step to Then, which waits until no bead of that
 * stick moves. A stick has one such wait, in `flight`, and a new one replaces it, so the latest
 * command decides what follows. StickKind decides which levels use sticks, and creates and
 * arranges them.
 */
#include "watersort/extras/sticks/stick_item_ctrl.h"

#include "engine/scene/template.h"
#include "framework/language/lang_module.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/tips/tip_ui.h"

namespace watersort {

StickItemCtrl::StickItemCtrl(TubeBoard& board, int index, const CupLayout::Place& place) : Vessel(board) {
    view.BindObject(Template::Get("ui/MainMenu/items/StickItem").Instantiate(board.Area()));
    SetIndex(index);
    Stand(place);
    Sync();
}

// The waits end before the view goes, because WaitFor keeps asking the view about its beads.
StickItemCtrl::~StickItemCtrl() {
    flight.Close();
    tasks.Close();
    view.Dispose();
}

void StickItemCtrl::Reset() {
    flight.Cancel();
    view.Reset();
}

// Cancelling drops the step that was pending. If a stick is lifted while its beads are still going
// down, the old Settle can't end the new lift.
void StickItemCtrl::Then(void (StickItemCtrl::*next)()) {
    flight.Cancel();
    flight.Run(&StickItemCtrl::WaitFor, this, next);
}

Task<> StickItemCtrl::WaitFor(void (StickItemCtrl::*next)()) {
    co_await Until([this] { return !view.IsMoving(); });
    (this->*next)();
}

void StickItemCtrl::Lift() {
    Enter(CupState::CupUp);
    AudioCtrl::PlayAudio(AudioDefine::cupTakeUpSound);
    view.SetOrder(board.NextOrder());
    view.LiftTop(board.TubeOf(*this).TopRun(), float(Setting().BallupSpParam) * board.cupCurOperateSpRatio);
    Then(&StickItemCtrl::Hold);
}

void StickItemCtrl::PutDown() {
    Enter(CupState::CupDown);
    AudioCtrl::PlayAudio(AudioDefine::cupLayDownSound);
    view.LowerAll(float(Setting().BallDownSpParam) * board.cupCurOperateSpRatio);
    Then(&StickItemCtrl::Settle);
}

// From HandOver on, the flying beads belong to the target, so the target waits for them and lands
// them, while this stick waits only for those it kept. `vessel` must be a StickItemCtrl, as the
// cast doesn't check it.
void StickItemCtrl::PourInto(Vessel& vessel, const Step& step) {
    auto& target = static_cast<StickItemCtrl&>(vessel);
    target.Enter(CupState::ReceiveWater, step.amount);
    target.view.SetOrder(board.NextOrder());
    view.HandOver(target.view, step.amount, float(Setting().BallMoveSpParam) * board.cupCurOperateSpRatio);
    target.Then(&StickItemCtrl::Land);
    // Beads for which the other stick has no room are put down again.
    Enter(CupState::CupDown);
    // Has to follow HandOver, which has taken its beads off the list. Of 3 lifted beads and an
    // amount of 2, one is left to go down here.
    view.LowerAll(float(Setting().BallDownSpParam) * board.cupCurOperateSpRatio);
    Then(&StickItemCtrl::Settle);
}

void StickItemCtrl::Land() {
    AudioCtrl::PlayAudio(AudioDefine::cupLayDownSound);
    ComeToRest();
}

void StickItemCtrl::Refuse() {
    Vessel::Refuse();
    // The tip depends on the reason: a full stick gets one text, and any other refusal the text
    // about differing beads.
    if (AdjustToolMono::Instance().stickModelOpenTip)
        ShowTips(LangModule::Get(board.TubeOf(*this).IsFull() ? "StickModel_FillTip" : "StickModel_DiffTip"));
}

// ---- the levels with sticks

bool StickKind::IsWanted() const {
    const LevelControl& levels = LevelControl::Instance();
    if (levels.CurLevelModelType == LevelModelType::StickLevel) return true;
    // Normal levels get sticks too if their row has the difficulty Stick and the feature is on. In
    // the remaining modes the answer is false.
    return levels.CurLevelModelType == LevelModelType::NormalModel && Features().isAddStickModelInL &&
           levels.curLevelConfig.Difficult == int(DiffType::Stick);
}

CupLayout StickKind::LayOut(Vec2 room, const std::vector<int>& lines) const {
    return LayOutSticks(room, lines, LevelControl::Instance().CurCupWaterNum());
}

Owned<Vessel> StickKind::Make(TubeBoard& board, int index, const CupLayout::Place& place) const {
    return Owned<Vessel>(new StickItemCtrl(board, index, place));
}

}  // namespace watersort
