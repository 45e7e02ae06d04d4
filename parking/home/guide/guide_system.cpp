#include "parking/home/guide/guide_system.h"

#include "engine/core/strings.h"
#include "engine/ui/input_block.h"
#include "framework/input/input_manager.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/ui_module.h"
#include "parking/global_event_type.h"
#include "parking/home/guide/guide_ui.h"
#include "parking/level/play/game_parts.h"
#include "parking/player/record/user_data.h"
#include "parking/player/village/build_areas.h"

namespace parking {

namespace {
/// Whether the village is further than the lessons, whose record may be lost or older. A step would then wait forever
/// for something that is already built.
bool IsAhead() {
    const BuildAreaItemData& first = Village().Area(firstArea);
    return !Lessons().IsAllOver() && (first.Has(giftPiece) || (first.IsBuilt() && !Lessons().IsOver(stepOfFirstHouse)));
}
}  // namespace

void GuideSystem::OnInit() {
    Lessons().Prepare();
    if (IsAhead()) Lessons().FinishAll();
    Lessons().onChanged.Add(Bind<&GuideSystem::Follow>(this));
    GuideTargets::Instance().onChanged.Add(Bind<&GuideSystem::Follow>(this));
    GameParts::Instance().onChanged.Add(Bind<&GuideSystem::Follow>(this));
    GuideTargets::Instance().onTapped.Add(Bind<&GuideSystem::OnTapped>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::UIButtonClick, Bind<&GuideSystem::OnButton>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::UserGoldChange, Bind<&GuideSystem::OnGold>(this));
    InputManager::Instance().onTouchBegin.Add(Bind<&GuideSystem::OnTouch>(this));
}

/// Stops listening to the targets, since they exist longer than the record of the lessons.
void GuideSystem::OnDispose() {
    GuideTargets::Instance().onChanged.Remove(Bind<&GuideSystem::Follow>(this));
    End();
}

/// Whether the player is in the village and everything that the step points at exists.
bool GuideSystem::IsReady(const GuideConfig& step) const {
    if (GameParts::Instance().Current() != GamePart::Village) return false;
    return std::ranges::all_of(step.arrowId, [](int id) { return GuideTargets::Instance().Find(id); });
}

void GuideSystem::Follow() {
    const GuideConfig* step = Lessons().Current();
    if (step && step->id == shown && IsReady(*step)) return;
    End();
    if (!step || !IsReady(*step)) return;
    shown = step->id;
    tasks.Run(&GuideSystem::Run, this, *step);
    Lessons().Begin(shown);
}

Task<> GuideSystem::Run(GuideConfig step) {
    {
        const InputBlock block;  // other screens would open below the lesson
        // Waits until screens that have just opened are laid out.
        co_await EndOfFrame();
        co_await EndOfFrame();
        if (step.Kind() == GuideKind::Message) MsgDispatcher::SendMessage(step.openArgs2);
        CheckGold();
        if (shown != step.id) co_return;  // the step has already ended
        if (step.IsSeen()) co_await Show(step);
    }
    if (step.IsSeen()) co_await FollowTarget(step);
    if (step.Kind() != GuideKind::Moment || step.End() == GuideEnd::Gold) co_return;
    co_await RealSeconds(.1);
    Lessons().Finish(step.id);
}

Task<> GuideSystem::Show(GuideConfig step) {
    // In the village the player first sees the result of the last step.
    if (!step.arrowId.empty() && dynamic_cast<GuideTargetInScene*>(GuideTargets::Instance().Find(step.arrowId[0])))
        co_await RealSeconds(.8);
    // Waits until the clouds are gone, since lifted targets are drawn above them.
    co_await Until([] {
        const auto* sky = UIModule::GetUI<ChangeGameUI>();
        return !sky || !sky->IsCloudy();
    });
    GuideUI& screen = UIModule::Show<GuideUI>();
    co_await screen.Await();
    for (const int id : step.arrowId)
        if (GuideTarget* target = GuideTargets::Instance().Find(id)) {
            target->Lift(true);
            lifted.push_back(target);
        }
    screen.Begin(step, !lifted.empty());
}

/// Keeps the hand at the target, which may move, for example with the camera.
Task<> GuideSystem::FollowTarget(GuideConfig step) {
    if (step.Kind() == GuideKind::Words || step.End() == GuideEnd::AnyTap || lifted.empty()) co_return;
    constexpr float still = 4, often = .1f;
    for (Vec2 last{-still}; lifted.front();) {
        const Vec2 now = lifted.front()->OnScreen();
        auto* screen = UIModule::GetUI<GuideUI>();
        if (screen && glm::distance(now, last) >= still) screen->PointAt(last = now, lifted.front()->HasRing());
        co_await RealSeconds(often);
    }
}

void GuideSystem::End() {
    shown = 0;
    tasks.Cancel();
    for (const Ref<GuideTarget>& target : lifted)
        if (target) target->Lift(false);
    lifted.clear();
    UIModule::Close<GuideUI>();
}

// ---- input

void GuideSystem::OnButton(const Args* args) {
    if (Button* button = args->Get<Button*>(0)) OnTapped(&button->object);
}

const GuideConfig* GuideSystem::Shown(GuideEnd end) const {
    const GuideConfig* step = Lessons().Current();
    return step && step->id == shown && step->End() == end ? step : nullptr;
}

void GuideSystem::OnTapped(Object* tapped) {
    const GuideConfig* step = Shown(GuideEnd::Target);
    const GuideTarget* meant =
        step && !step->arrowId.empty() ? GuideTargets::Instance().Find(step->arrowId[0]) : nullptr;
    if (meant && tapped == &meant->Target()) Lessons().Finish(shown);
}

void GuideSystem::CheckGold() {
    const GuideConfig* step = Shown(GuideEnd::Gold);
    if (step && Player().GetGold() >= ParseNumber<int>(step->overArgs1).value_or(0)) Lessons().Finish(shown);
}

void GuideSystem::OnTouch(float, float) {
    auto* screen = UIModule::GetUI<GuideUI>();
    if (screen && screen->IsTyping()) return screen->ShowAll();
    if (!InputBlock::IsOn() && Shown(GuideEnd::AnyTap)) Lessons().Finish(shown);
}

}  // namespace parking
