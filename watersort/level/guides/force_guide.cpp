/*
 * Covers the screen except for one element and waits for a press there. ForceGuideCtrl keeps the
 * contents and refreshes ForceGuideUI after a change; the screen reads them, digs the hole and
 * places Finger over the target. Finger receives the pointer events: EventPermeate forwards them
 * to the target, and OnPressed reports the click. Show must come before the calls for text and
 * hand, because it clears both.
 */
#include "watersort/level/guides/force_guide.h"

#include "engine/ui/canvas.h"
#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"

#include <algorithm>

namespace watersort {

// ---- contents of the guide

void ForceGuideCtrl::Show(Object& newTarget, GuideHole newHole, Delegate<void()> newOnClick) {
    target = &newTarget;
    hole = newHole;
    onClick = std::move(newOnClick);
    line.reset();
    hand.reset();
    UIModule::Refresh(UIModule::Show<ForceGuideUI>());
}

void ForceGuideCtrl::SetGuideTexShow(std::string text, Vec2 place) {
    line = {std::move(text), place};
    UIModule::Refresh<ForceGuideUI>();
}

void ForceGuideCtrl::SetHandRectPos(Vec2 place, Vec2 turn) {
    hand = {place, turn};
    UIModule::Refresh<ForceGuideUI>();
}

void ForceGuideCtrl::CloseForceGuideUI() { UIModule::Close<ForceGuideUI>(); }

// ---- events that pass through the hole

bool EventPermeate::Handles(PointerKind kind) const {
    return kind == PointerKind::Down || kind == PointerKind::Up || kind == PointerKind::Click ||
           kind == PointerKind::Exit;
}

/// Passes events on while the pointer is over the target. The release is always passed on, so that a press on the
/// target also ends there.
void EventPermeate::OnPointer(PointerKind kind, const PointerEvent& event) {
    if (!target) return;
    // Finger lies above the target, so the target is searched among all hits, not just the
    // topmost. Objects below it in the hierarchy count as well, such as the label of a button.
    const std::vector<Object*> hits = PointerEvents::Instance().HitAll(event.position);
    const bool isOver = std::ranges::any_of(
        hits, [&](const Object* hit) { return hit == target.Get() || hit->IsBelow(*target.Get()); });
    if (isOver || kind == PointerKind::Up) PointerEvents::Send(*target.Get(), kind, event);
}

// ---- the screen

void ForceGuideUI::InitializeComponent() {
    guide_mask = Get<Image>("guide_mask");
    Finger = Get("Finger");
    hand = &Finger->Child(0);
    texContent = Get<Text>("texContent");
}

void ForceGuideUI::OnCreate() {
    Get<Button>("Finger")->clicked.Add(Bind<&ForceGuideUI::OnPressed>(this));  // AddClick would report the click twice
    tasks.Run(&ForceGuideUI::FollowTarget, this);
}

void ForceGuideUI::OnPressed() {
    // A copy, because the callback may call Show for the next target and so replace onClick while
    // it still runs.
    const Delegate<void()> told = ForceGuideCtrl::Instance().onClick;
    told();
}

void ForceGuideUI::Refresh() {
    const ForceGuideCtrl& guide = ForceGuideCtrl::Instance();
    if (!guide.target) return;
    Finger->Get<EventPermeate>()->target = guide.target;
    guide_mask->SetAlpha(guide.hole.maskAphaV);
    texContent->object.SetActive(guide.line.has_value());
    if (guide.line) texContent->SetWords(guide.line->text);
    if (guide.hand) {
        hand->transform.SetAnchoredPosition(guide.hand->place);
        hand->transform.SetAngles(Vec3(guide.hand->turn, 0));
    }
    DigHole();
}

Task<> ForceGuideUI::FollowTarget() {
    for (uint32_t changes = 0;;) {
        // Waits for the end of the frame, so that the hole follows movements made during it.
        co_await EndOfFrame();
        const Ref<Object>& target = ForceGuideCtrl::Instance().target;
        if (!target || !target->IsActiveInScene()) co_return CloseSelf();  // nothing else could be pressed
        // The exchange stores the new count and returns the old one. The hole is dug again only if
        // they differ, since DigHole makes a new material each time.
        if (std::exchange(changes, target->transform.Changes()) != target->transform.Changes()) DigHole();
    }
}

void ForceGuideUI::DigHole() {
    const ForceGuideCtrl& guide = ForceGuideCtrl::Instance();
    const Transform& place = guide.target->transform;
    // The minimum plus half the size is the middle wherever the pivot lies.
    const Vec2 middle = place.Rect().min + place.Size() / 2.f;
    Finger->transform.SetSize(guide.hole.tapSize == Vec2(0) ? place.Size() : guide.hole.tapSize);
    Finger->transform.SetWorldPosition(place.ToWorld(Vec3(middle, 0)));
    // Needs Finger at its new place, since the text is placed relative to it.
    if (guide.line) texContent->transform.SetAnchoredPosition(Finger->transform.AnchoredPosition() + guide.line->place);

    // The target may belong to another canvas, so its middle goes through screen coordinates into
    // those of the cover's root canvas.
    const Vec2 center =
        Canvas::ToRect(Canvas::RootOf(*sceneObject.Get())->object, Canvas::ToScreen(*guide.target.Get(), middle));
    const Vec2 half = guide.hole.size / 2.f;
    auto material = std::make_shared<Material>();
    material->shader = "hole";
    // A centre of (10, 20) and a size of 120 give (10, 20, 60, 60) here and 60 for _R.
    material->values["_Center"] = Vec4(center, half);
    material->values["_R"] = Vec4(half.x);
    material->values[guide.hole.isCircle ? "GuideCircle" : "GuideRect"] = Vec4(1);
    guide_mask->SetMaterial(std::move(material));
}

}  // namespace watersort
