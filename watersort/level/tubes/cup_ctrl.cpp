#include "watersort/level/tubes/cup_ctrl.h"

#include "engine/content/content.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/event_listener.h"
#include "framework/screens/screens.h"
#include "framework/screens/ui_module.h"
#include "sdk/services/evaluate_ui.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/switches/process_control.h"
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
/// Up to here colours can be told apart by everyone.
bool NeedsMarks(const std::vector<Tube>& tubes) {
    constexpr Colour clear = 8;
    return std::ranges::any_of(tubes, [](const Tube& tube) {
        return std::ranges::any_of(tube.units, [](const Unit& unit) { return unit.colour > clear; });
    });
}

/// Lets the tubes follow the size of their room.
class CupRoom : public Component {
    void SizeChanged() override { CupCtrl::Instance().RefreshLayout(); }
};
}  // namespace

CupCtrl::CupCtrl() : record(LevelControl::Instance().board) {
    ResetCupPushSpRatio();
    const auto refresh = Delegate<void()>(this, [this] {
        for (const auto& cup : cups) cup->view.ShowSkin();
    });
    CupSkinControl::Instance().AddRefreshSkinAction(refresh);
    BgSkinControl::Instance().AddRefreshSkinAction(refresh);
}

void CupCtrl::ResetCupPushSpRatio() { AddCupPushSpRatio(likedSpeed); }
void CupCtrl::AddCupPushSpRatio(int times) {
    cupCurOperateSpRatio = std::max(.1f, ProcessControl::Instance().CupSpeedRatioBase()) * float(times);
}

// ---- a level

bool CupCtrl::LoadLevelCups(Object& newArea) {
    RecycleCups();
    LevelControl& levels = LevelControl::Instance();
    levels.InitLevel();
    std::optional<Board> board = levels.LoadBoard();
    if (!board) return false;
    area = &newArea;
    area->GetOrAdd<CupRoom>();
    record = std::move(*board);
    MakeCups();
    ShowTaps();
    levels.levelLoadCom = true;
    CLog::Log(fmt::format("关卡加载完成:{}", levels.CurLevelIndex()));
    return true;
}

void CupCtrl::MakeCups() {
    const CupLayout old = layout;
    RefreshLayout();
    for (const auto& cup : cups)
        if (cup->IsIdle()) cup->view.SlideFrom(old.places[cup->index], old.scale);
    constexpr float apart = .025f;
    while (cups.size() < record.Tubes().size()) {
        CupItemCtrl& cup = MakeCup();
        cup.view.Appear(apart * float(cup.index));
    }
}

CupItemCtrl& CupCtrl::MakeCup() {
    const int index = int(cups.size());
    CupItemCtrl& cup = *cups.emplace_back(new CupItemCtrl(*this, index, layout.places[index]));
    cup.view.Marks().showsColours = NeedsMarks(record.Tubes());
    cup.view.Water().glittering = ShinmingLevels::Instance().CurShinmingColorIds();

    EventListener& listener = EventListener::Get(*cup.view.sceneObject.Get());
    listener.On(PointerKind::Down) = EventListener::Handler(&cup, [this, &cup](const PointerEvent&) { OnPress(cup); });
    listener.On(PointerKind::Up) =
        EventListener::Handler(&cup, [this](const PointerEvent& event) { OnRelease(event); });
    return cup;
}

void CupCtrl::RefreshLayout() {
    if (!area) return;
    layout = LayOutCups(area->transform.Size(), LevelControl::Instance().Cups(int(record.Tubes().size())),
                        CupSkinControl::Instance().Size());
    for (const auto& cup : cups) cup->Stand(layout.places[cup->index]);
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
}

/// What was under way.
void CupCtrl::Forget() {
    tasks.Cancel();
    isHaveComing = isHurried = false;
    selected = dragged = nullptr;
    topOrder = 0;
}

// ---- the player's hand

/// The lifted tube is set down only when it is let go, so that it can also be dragged from where it waits.
void CupCtrl::OnPress(CupItemCtrl& cup) {
    wasLifted = selected == &cup;
    if (!wasLifted) Tap(cup);
    dragged = cup.IsLifted() ? &cup : nullptr;
}

/// A tube is poured where it is let go.
void CupCtrl::OnRelease(const PointerEvent& event) {
    const Ref<CupItemCtrl> source = std::exchange(dragged, nullptr);
    if (!source || source != selected || !event.hit) return;
    for (const auto& cup : cups) {
        const bool counts = cup.get() == source.Get() ? wasLifted : Features().isOpenDragPush;
        if (counts && event.hit->IsBelow(*cup->view.sceneObject.Get())) return Tap(*cup);
    }
}

void CupCtrl::Tap(CupItemCtrl& cup) {
    if (isHaveComing) return;
    if (cup.State() == CupState::WaitPush) {
        selected = nullptr;
        cup.PutDown();
    } else if (selected) {
        if (cup.IsIdle() || cup.IsReceiving()) PourFromHand(cup);
    } else if (cup.IsReceiving()) {
        cup.HurrySources();
    } else if (cup.IsIdle() && !cup.IsCom() && !TubeOf(cup).IsEmpty()) {
        selected = &cup;
        cup.Lift();
    }
    ShowFlags();
    onTap(cup);
}

void CupCtrl::PourFromHand(CupItemCtrl& target) {
    if (target.IsCom()) return;
    CupItemCtrl& source = *std::exchange(selected, nullptr).Get();
    const std::optional<Step> step = record.Pour({source.index, target.index});
    if (!step) {
        target.Refuse();
        return source.PutDown();
    }
    CLog::Log(fmt::format("倒水:{}->{} x{}", step->from, step->to, step->amount));
    if (step->type == PushWaterType::TapPush) ShowTaps();
    source.PourInto(target, *step);
    LevelControl::Instance().StepOperate(-1);
    onPour(*step);
}

void CupCtrl::ShowFlags() {
    const bool isShown = selected && isShowPutTip;
    for (const auto& cup : cups) {
        const bool isAsked = isShown && cup->IsIdle() && cup.get() != selected.Get();
        cup->view.ShowFlag(isAsked, isAsked && ChoosePour(TubeOf(*selected.Get()), TubeOf(*cup), IsTapReady()));
    }
}

// ---- props

void CupCtrl::PutDown() {
    dragged = nullptr;
    if (CupItemCtrl* held = std::exchange(selected, nullptr).Get()) held->PutDown();
    ShowFlags();
}

std::optional<Step> CupCtrl::Undo() {
    if (!CheckWaterOperateIsOver() || isHaveComing) return std::nullopt;
    const std::optional<Board::Undone> undone = record.Undo();
    if (!undone) return std::nullopt;
    PutDown();
    for (const int index : {undone->step.from, undone->step.to}) {
        cups[index]->Sync();
        cups[index]->view.Hop(0);
    }
    ShowTaps();
    LevelControl& levels = LevelControl::Instance();
    levels.SetCurLevelcomCupNum(CompletedCups());
    levels.StepOperate(1);
    return undone->step;
}

void CupCtrl::AddCup() {
    record.AddTube(LevelControl::Instance().CurCupWaterNum());
    MakeCups();
}

void CupCtrl::PlayRearrAnim() {
    for (const auto& cup : cups) cup->view.Jumble();
}

void CupCtrl::Redeal(std::vector<Tube> tubes) {
    selected = dragged = nullptr;
    record.Redeal(std::move(tubes));
    for (const auto& cup : cups) cup->Sync();
    ShowTaps();
}

void CupCtrl::SetTapReady(bool isReady) {
    record.isTapReady = isReady;
    if (isReady) record.RevealBottoms();
    for (const auto& cup : cups)
        if (cup->IsIdle()) cup->view.Water().Sync(TubeOf(*cup));
    ShowTaps();
}

/// Where something can run out of them.
void CupCtrl::ShowTaps() {
    for (const auto& cup : cups) {
        const Tube& tube = TubeOf(*cup);
        if (!cup->IsPouring()) cup->view.ShowTap(IsTapReady() && !tube.IsEmpty() && !tube.IsFilled(), false);
    }
}

// ---- what tubes report

bool CupCtrl::IsAtRest() const {
    return std::ranges::all_of(cups, [](const auto& cup) { return cup->IsAtRest(); });
}

bool CupCtrl::CheckWaterOperateIsOver() const {
    return !cups.empty() && std::ranges::none_of(cups, [](const auto& cup) { return cup->IsPouring(); });
}

int CupCtrl::CompletedCups() const { return int(std::ranges::count_if(record.Tubes(), &Tube::IsFilled)); }

int CupCtrl::NeededCups() const {
    int units = 0;
    for (const Tube& tube : record.Tubes()) units += tube.Count();
    return units / std::max(1, LevelControl::Instance().CurCupWaterNum());
}

int CupCtrl::ComEffectId() const {
    constexpr int common = 1015;
    switch (ProcessControl::Instance().curDyProcessConfig.comEffSetRule) {
        case ComEffSetRule::Origin: return CupSkinControl::Instance().CupComEffID();
        case ComEffSetRule::RandomSet: return LevelControl::Instance().curComEffectId;
        case ComEffSetRule::SkinPageSet: return ComEffectSkinControl::Instance().CurResId();
        default: return common;
    }
}

void CupCtrl::Vibrate() { AudioCtrl::PlayVibrative(); }

void CupCtrl::OnCupRested(CupItemCtrl&) {
    ShowFlags();
    ShowTaps();
    CheckLevelCom();
}

void CupCtrl::OnCupCompleted(CupItemCtrl&) {
    LevelControl::Instance().SetCurLevelcomCupNum(CompletedCups());
    onCupCompleted();
    CheckLevelCom();
}

void CupCtrl::HurryEnd() {
    if (!IsLevelCom()) return;
    isHurried = true;
    for (const auto& cup : cups) cup->HurrySources();
    CheckLevelCom();
}

void CupCtrl::CheckLevelCom() {
    const bool isOver =
        isHurried ? std::ranges::all_of(cups, [](const auto& cup) { return cup->IsIdle(); }) : IsAtRest();
    if (!isOver || cups.empty()) return;
    topOrder = 0;
    onRest();
    if (!IsLevelCom() || isHaveComing || !LevelControl::Instance().levelLoadCom) return;
    isHaveComing = true;
    tasks.Run(&CupCtrl::LevelCom, this);
}

Task<> CupCtrl::LevelCom() {
    constexpr float apart = .04f, hop = .36f;
    for (const auto& cup : cups) cup->view.Hop(apart * float(cup->index));
    ShowTips(ReplaceAll(LangModule::Get("GameSettleUI_LevelCom"), "\n", " "));
    const double end = Frame::Current().realTime + apart * float(cups.size()) + hop;
    co_await Until([=, this] { return isHurried || Frame::Current().realTime >= end; });
    AdControl::Instance().ShowInsertAD();
    co_await NextFrame();
    co_await Until([] { return !UIModule::GetUI<EvaluateUI>() && !GameFrameEntry::IsPauseGame(); });
    LevelControl::Instance().ShowSettlement();
}

}  // namespace watersort
