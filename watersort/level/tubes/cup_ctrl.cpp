/*
 * Runs the board: turns taps into pours, keeps the tubes on screen in line with `record`, and
 * notices when the level is won. A pour is entered in `record` at once, and the tubes then play
 * it, so the record is ahead of the picture while water flows. Tubes report back through
 * OnCupRested and OnCupCompleted, which lead to CheckLevelCom and finally to LevelCom. Position in
 * `cups`, a tube's Index and its place in `record` must agree, so code that adds or removes tubes
 * changes the record first.
 */
#include "watersort/level/tubes/cup_ctrl.h"

#include "engine/content/content.h"
#include "framework/effects/effect_module.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/event_listener.h"
#include "framework/screens/screens.h"
#include "framework/screens/ui_module.h"
#include "sdk/services/evaluate_ui.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/level/tubes/cup_item_ctrl.h"
#include "watersort/player/ads/ad_control.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/levels/shinming_levels.h"
#include "watersort/player/skins/bg_skin_control.h"
#include "watersort/player/skins/com_effect_skin_control.h"
#include "watersort/player/skins/cup_skin_control.h"
#include "watersort/player/tips/tip_ui.h"

#include <algorithm>

namespace watersort {

namespace {
/// Whether there are colours that some players can't tell apart. The first 8 are clear to everyone.
bool NeedsMarks(const std::vector<Tube>& tubes) {
    constexpr Colour clear = 8;
    return std::ranges::any_of(tubes, [](const Tube& tube) {
        return std::ranges::any_of(tube.units, [](const Unit& unit) { return unit.colour > clear; });
    });
}

/// Arranges the tubes again when the size of their area changes.
class CupRoom : public Component {
    void SizeChanged() override { CupCtrl::Instance().RefreshLayout(); }
};
}  // namespace

CupCtrl::CupCtrl() : record(LevelControl::Instance().board) {
    ResetCupPushSpRatio();
    const auto refresh = Delegate<void()>(this, [this] {
        for (const auto& cup : cups) cup->View().ShowSkin();
    });
    CupSkinControl::Instance().AddRefreshSkinAction(refresh);
    BgSkinControl::Instance().AddRefreshSkinAction(refresh);
}

void CupCtrl::ResetCupPushSpRatio() { AddCupPushSpRatio(likedSpeed); }
void CupCtrl::AddCupPushSpRatio(int times) {
    // Sets the speed and doesn't add to the former one. With a base of .5 and `times` 3 it is 1.5.
    // The lower limit of .1 keeps pours from standing still if the base is 0.
    cupCurOperateSpRatio = std::max(.1f, ProcessControl::Instance().CupSpeedRatioBase()) * float(times);
}

// ---- a level

bool CupCtrl::LoadLevelCups(Object& newArea) {
    // The old board goes first, so if no new one can be loaded, the result is an empty board
    // without tubes.
    RecycleCups();
    LevelControl& levels = LevelControl::Instance();
    levels.InitLevel();
    std::optional<Board> board = levels.LoadBoard();
    if (!board) return false;
    area = &newArea;
    area->GetOrAdd<CupRoom>();
    const auto wanted = std::ranges::find_if(kinds, [](const auto& each) { return each->IsWanted(); });
    kind = wanted == kinds.end() ? nullptr : wanted->get();
    // Must come before MakeCups, because the layout asks CupSkinControl for the size of the tubes.
    CupSkinControl::Instance().lent = kind ? kind->TubeSkin() : 0;
    record = std::move(*board);
    MakeCups(0);
    ShowTaps();
    // Set last, since CheckLevelCom doesn't end a level before this.
    levels.levelLoadCom = true;
    CLog::Log("关卡加载完成");
    return true;
}

void CupCtrl::MakeCups(int first) {
    // The record already holds the new tubes, so the difference is the number to create. With 10
    // tubes on screen, 11 in the record and `first` 4, the tubes from 4 on move up by one and a
    // new one is made at 4.
    const int missing = int(record.Tubes().size() - cups.size());
    for (const auto& cup : cups)
        if (cup->Index() >= first) cup->SetIndex(cup->Index() + missing);
    GoToPlaces();
    constexpr float apart = .025f;
    for (int index = first; index < first + missing; ++index) MakeCup(index).View().Appear(apart * float(index));
}

void CupCtrl::RemoveCup(int index) {
    // The record must have lost the tube already, because the layout is made for the number of
    // tubes in it.
    cups.erase(cups.begin() + index);
    for (const auto& cup : cups)
        if (cup->Index() > index) cup->SetIndex(cup->Index() - 1);
    GoToPlaces();
}

/// Updates the layout and lets the tubes slide to their new places.
void CupCtrl::GoToPlaces() {
    const float oldScale = layout.scale;
    std::vector<CupLayout::Place> old;
    // The old places are copied now, as RefreshLayout moves the tubes to the new ones at once. The
    // slide then starts from the copies.
    for (const auto& cup : cups) old.push_back(cup->Place());
    RefreshLayout();
    for (size_t i = 0; i < cups.size(); ++i)
        if (cups[i]->IsIdle()) cups[i]->View().SlideFrom(old[i], oldScale);
}

Vessel& CupCtrl::MakeCup(int index) {
    Owned<Vessel> made = kind ? kind->Make(*this, index, layout.places[index]) : MakeTube(index);
    // `cups` owns the tube. The reference stays valid when the list grows or shifts, because only
    // the owning pointers move, so the handlers below can keep it.
    Vessel& cup = **cups.insert(cups.begin() + index, std::move(made));

    EventListener& listener = EventListener::Get(*cup.View().sceneObject.Get());
    listener.On(PointerKind::Down) = EventListener::Handler(&cup, [this, &cup](const PointerEvent&) { OnPress(cup); });
    listener.On(PointerKind::Up) =
        EventListener::Handler(&cup, [this](const PointerEvent& event) { OnRelease(event); });
    return cup;
}

Owned<Vessel> CupCtrl::MakeTube(int index) {
    Owned<CupItemCtrl> tube(new CupItemCtrl(*this, index, layout.places[index]));
    tube->view.Marks().showsColours = IsEndless() || NeedsMarks(record.Tubes());  // endless boards bring any colour
    tube->view.Water().glittering = ShinmingLevels::Instance().CurShinmingColorIds();
    return tube;
}

void CupCtrl::RefreshLayout() {
    // There is no area to fill until the first level is loaded.
    if (!area) return;
    const Vec2 room = area->transform.Size();
    const std::vector<int> lines = LevelControl::Instance().Cups(int(record.Tubes().size()));
    layout = kind ? kind->LayOut(room, lines) : LayOutCups(room, lines, CupSkinControl::Instance().Size());
    for (const auto& cup : cups) cup->Stand(layout.places[cup->Index()]);
}

void CupCtrl::ResetAllCups() {
    Forget();
    record.Restart();
    for (const auto& cup : cups) cup->Sync();
}

void CupCtrl::RecycleCups() {
    Forget();
    cups.clear();
    record = Board();
    CupSkinControl::Instance().lent = 0;
}

/// Forgets everything that was under way.
void CupCtrl::Forget() {
    // This also drops a LevelCom that is still waiting, so a restarted level doesn't get the
    // settlement of the former try.
    tasks.Cancel();
    isHaveComing = isHurried = false;
    selected = dragged = nullptr;
    topOrder = 0;
}

// ---- the player's hand

/// Taps a tube. A tube that is already lifted is put down only on release, so that it can also be dragged.
void CupCtrl::OnPress(Vessel& cup) {
    // Noted before Tap, which changes `selected`. OnRelease needs it to tell the tap that lifted
    // the tube from a second one that puts it down.
    wasLifted = selected == &cup;
    if (!wasLifted) Tap(cup);
    dragged = cup.IsLifted() ? &cup : nullptr;
}

/// Pours a dragged tube into the one on which it is released.
void CupCtrl::OnRelease(const PointerEvent& event) {
    const Ref<Vessel> source = std::exchange(dragged, nullptr);
    // The tube may have been put down or poured since the press. It is then no longer `selected`,
    // and the release means nothing.
    if (!source || source != selected || !event.hit) return;
    for (const auto& cup : cups) {
        // On its own tube a release counts only if the tube was already up before the press. On
        // another tube it counts only if dragging is enabled.
        const bool counts = cup.get() == source.Get() ? wasLifted : Features().isOpenDragPush;
        if (counts && event.hit->IsBelow(*cup->View().sceneObject.Get())) return Tap(*cup);
    }
}

void CupCtrl::Tap(Vessel& cup) {
    // The level is won and its ending is under way, so taps no longer count.
    if (isHaveComing) return;
    if (cup.State() == CupState::WaitPush) {
        selected = nullptr;
        cup.PutDown();
    } else if (selected) {
        // With a tube in hand, the tapped one is the target, even while it still receives water.
        // With an empty hand, a tap on a receiving tube hurries its pours instead.
        if (cup.IsWithinReach() || cup.IsReceiving()) PourFromHand(cup);
    } else if (cup.IsReceiving()) {
        cup.HurrySources();
    } else if (cup.IsWithinReach() && !cup.IsCom() && !TubeOf(cup).IsEmpty()) {
        selected = &cup;
        cup.Lift();
    }
    ShowFlags();
    onTap(cup);
}

void CupCtrl::PourFromHand(Vessel& target) {
    // A completed tube is ignored, and the tube in hand stays lifted.
    if (target.IsCom()) return;
    // The hand is emptied before the outcome is known, because the source leaves it either way: it
    // pours or is put down.
    Vessel& source = *std::exchange(selected, nullptr).Get();
    // Changes the record right away, so the next tap is judged by the board as it will be after
    // this pour.
    const std::optional<Step> step = record.Pour({source.Index(), target.Index()});
    if (!step) {
        CLog::Log("不可倒水放下");
        target.Refuse();
        return source.PutDown();
    }
    CLog::Log(fmt::format("管子{}向管子{}开始倒水", step->from, step->to));
    if (step->type == PushWaterType::TapPush) ShowTaps();
    source.PourInto(target, *step);
    // Automatic random play would soon have no pours left.
    if (!AdjustToolMono::Instance().IsRandomPassTest()) LevelControl::Instance().StepOperate(-1);
    onPour(*step);
}

void CupCtrl::ShowFlags() {
    const bool isShown = selected && isShowPutTip;
    for (const auto& cup : cups) {
        // Only idle tubes other than the one in hand get a flag. Whether it says yes or no comes
        // from ChoosePour.
        const bool isAsked = isShown && cup->IsIdle() && cup.get() != selected.Get();
        cup->View().ShowFlag(isAsked, isAsked && ChoosePour(TubeOf(*selected.Get()), TubeOf(*cup), IsTapReady()));
    }
}

// ---- props

void CupCtrl::PutDown() {
    dragged = nullptr;
    if (Vessel* held = std::exchange(selected, nullptr).Get()) held->PutDown();
    ShowFlags();
}

std::optional<Step> CupCtrl::Undo() {
    // Water must not be flowing, because the tubes are set directly to the restored content below.
    if (!CheckWaterOperateIsOver() || isHaveComing) return std::nullopt;
    const std::optional<Board::Undone> undone = record.Undo();
    if (!undone) return std::nullopt;
    PutDown();
    LevelControl& levels = LevelControl::Instance();
    if (!undone->sentBack.empty()) levels.Endless()->TakeBack(undone->sentBack);
    // Takes back the second tube that Replace inserted. If tube 3 was replaced by two, the extra
    // one stands at 4 and goes. This must happen before the tubes are looked up by index below.
    if (undone->sentBack.size() > 1) RemoveCup(undone->step.to + 1);
    for (const int index : {undone->step.from, undone->step.to}) {
        cups[index]->Sync();
        cups[index]->View().Hop(0);
    }
    ShowTaps();
    levels.SetCurLevelcomCupNum(CompletedCups());
    // Gives back the step that PourFromHand took.
    levels.StepOperate(1);
    onUndone();
    return undone->step;
}

void CupCtrl::AddCup() {
    record.AddTube(LevelControl::Instance().CurCupWaterNum());
    // The new tube goes to the end, so no other tube changes its index.
    MakeCups(int(cups.size()));
}

void CupCtrl::PlayRearrAnim() {
    for (const auto& cup : cups) cup->View().PlayShuffle();
}

void CupCtrl::Redeal(std::vector<Tube> tubes) {
    // The tube in hand isn't put down with a movement, since Sync sets all tubes to the new
    // content anyway.
    selected = dragged = nullptr;
    record.Redeal(std::move(tubes));
    for (const auto& cup : cups) cup->Sync();
    ShowTaps();
}

void CupCtrl::FindWay(WaySearch& search, Delegate<void(const Way&)> answer) const {
    // An ordinary level is left to `search`, which gets `answer` to call. An endless board asks
    // for just one useful move, and `answer` is called before this returns, with an empty Way if
    // there is none.
    if (!IsEndless()) return search.Ask(Tubes(), IsTapReady(), std::move(answer));
    search.Cancel();
    const std::optional<Move> move = FirstUsefulMove(Tubes(), IsTapReady());
    answer(move ? Way{true, {*move}} : Way());
}

void CupCtrl::SetTapReady(bool isReady) {
    record.isTapReady = isReady;
    // The bottoms are revealed before the tubes are drawn again, so that the idle ones show them.
    if (isReady) record.RevealBottoms();
    for (const auto& cup : cups)
        if (cup->IsIdle()) cup->ShowContent();
    ShowTaps();
}

/// Shows the taps of all tubes that can pour through them.
void CupCtrl::ShowTaps() {
    for (const auto& cup : cups) {
        const Tube& tube = TubeOf(*cup);
        // Empty and completed tubes have nothing to pour. A tube that is pouring is left alone
        // until OnCupRested calls this again.
        if (!cup->IsPouring()) cup->View().ShowTap(IsTapReady() && !tube.IsEmpty() && !tube.IsFilled(), false);
    }
}

// ---- state of the board, and events of the tubes

bool CupCtrl::IsLevelCom() const { return LevelControl::Instance().IsLevelCom(); }

bool CupCtrl::IsEndless() const { return LevelControl::Instance().Endless(); }

bool CupCtrl::IsAtRest() const {
    return std::ranges::all_of(cups, [](const auto& cup) { return cup->IsAtRest(); });
}

bool CupCtrl::CheckWaterOperateIsOver() const {
    // False for an empty board, where none_of alone would be true.
    return !cups.empty() && std::ranges::none_of(cups, [](const auto& cup) { return cup->IsPouring(); });
}

int CupCtrl::CompletedCups() const { return int(std::ranges::count_if(record.Tubes(), &Tube::IsFilled)); }

int CupCtrl::NeededCups() const {
    int units = 0;
    for (const Tube& tube : record.Tubes()) units += tube.Count();
    // With 40 units and 4 to a tube, 10 tubes have to be completed. The max avoids a division by
    // zero.
    return units / std::max(1, LevelControl::Instance().CurCupWaterNum());
}

bool CupCtrl::IsReplacementDue() const { return IsEndless() && CompletedCups() > 0; }

int CupCtrl::ComEffectId() const {
    constexpr int common = 1015;
    switch (ProcessControl::Instance().curDyProcessConfig.comEffSetRule) {
        case ComEffSetRule::Origin: return CupSkinControl::Instance().CupComEffID();
        case ComEffSetRule::RandomSet: return LevelControl::Instance().curComEffectId;
        case ComEffSetRule::SkinPageSet: return ComEffectSkinControl::Instance().CurResId();
        default: return common;
    }
}

// Rises from 0 for the first completed tube to 1 for the last. With 10 needed, the fourth gives 3
// / 9, about .33. If just one is needed, the max keeps the divisor at 1.
float CupCtrl::ComSoundHeight() const { return float(CompletedCups() - 1) / float(std::max(NeededCups() - 1, 1)); }

void CupCtrl::Vibrate() { AudioCtrl::PlayVibrative(); }

void CupCtrl::OnCupRested(Vessel&) {
    ShowFlags();
    ShowTaps();
    CheckLevelCom();
}

void CupCtrl::OnCupCompleted(Vessel& cup) {
    // Comes before the count, which then reflects the board with the new tubes on it.
    if (IsEndless()) Replace(cup);
    LevelControl::Instance().SetCurLevelcomCupNum(CompletedCups());
    onCupCompleted();
    CheckLevelCom();
}

void CupCtrl::Replace(Vessel& completed) {
    std::vector<Tube> next = LevelControl::Instance().Endless()->NextTubes();
    // Without a successor the completed tube stays where it is.
    if (next.empty()) return;
    record.ReplaceCompleted(completed.Index(), next.front(),
                            next.size() > 1 ? std::optional(next.back()) : std::nullopt);
    // The first new tube reuses the completed one on screen. Only a second one needs a tube of its
    // own, to the right of it in the order.
    if (next.size() > 1) MakeCups(completed.Index() + 1);
    completed.Sync();
    ShowTaps();
    completed.View().Appear(0);
    constexpr int light = 1012;  ///< effect id
    for (size_t i = 0; i < next.size(); ++i) {
        // The lookup by index works only after MakeCups has inserted the second tube.
        Object* cup = cups[size_t(completed.Index()) + i]->View().sceneObject.Get();
        EffectModule::Show(light, {.position = {0, -cupSize.y / 2, 0}, .parent = cup});
    }
    onArrived();
}

void CupCtrl::HurryEnd() {
    if (!IsLevelCom()) return;
    isHurried = true;
    for (const auto& cup : cups) cup->HurrySources();
    // Needed because the tubes may all be idle already, in which case no further event would bring
    // the check.
    CheckLevelCom();
}

void CupCtrl::CheckLevelCom() {
    const bool isOver =
        isHurried ? std::ranges::all_of(cups, [](const auto& cup) { return cup->IsIdle(); }) : IsAtRest();
    if (!isOver || cups.empty()) return;
    topOrder = 0;
    // Called whenever the board comes to rest, whether the level is won or not.
    onRest();
    if (!IsLevelCom() || isHaveComing || !LevelControl::Instance().levelLoadCom) return;
    // Several tubes can come to rest after the win. This lets only the first of them start the
    // ending, and also blocks taps and Undo.
    isHaveComing = true;
    tasks.Run(&CupCtrl::LevelCom, this);
}

Task<> CupCtrl::LevelCom() {
    constexpr float apart = .04f, hop = .36f;
    for (const auto& cup : cups) cup->View().Hop(apart * float(cup->Index()));
    ShowTips(ReplaceAll(LangModule::Get("GameSettleUI_LevelCom"), "\n", " "));
    // The last tube starts its hop latest, so the wait grows with the board: 10 tubes take .04 *
    // 10 + .36 = .76 seconds. HurryEnd cuts it short.
    const double end = Frame::Current().realTime + apart * float(cups.size()) + hop;
    co_await Until([=, this] { return isHurried || Frame::Current().realTime >= end; });
    AdControl::Instance().ShowInsertAD();
    co_await NextFrame();
    // The settlement waits until the rating screen is closed and the game isn't paused.
    co_await Until([] { return !UIModule::GetUI<EvaluateUI>() && !GameFrameEntry::IsPauseGame(); });
    LevelControl::Instance().ShowSettlement();
}

}  // namespace watersort
