/*
 * Animates a vessel by moving its child objCup, while the object itself is put straight into its
 * place. Position tweens are kept in `moving`, so that StopMoving() can end them. Fades act on the
 * whole object, which is why Reset() stops its tweens separately.
 */
#include "watersort/level/tubes/vessel_item.h"

#include "engine/ui/canvas.h"
#include "engine/ui/looks.h"

namespace watersort {

void VesselItem::InitializeComponent() {
    objCup = Get("objCup");
    shake = Get<Animation>("objCup");
    // SetOrder() adds to this value, so 0 restores the order that the canvas had at the start.
    restingOrder = sceneObject->Get<Canvas>()->order;
}

void VesselItem::Stand(const CupLayout::Place& place, float scale) {
    sceneObject->transform.SetAnchoredPosition(place.middle);
    sceneObject->transform.SetScale(scale);
}

void VesselItem::SetOrder(int above) { sceneObject->Get<Canvas>()->order = restingOrder + above; }

void VesselItem::StopMoving() { KillTween(moving); }

void VesselItem::Shake() { shake->Play(); }
void VesselItem::PlayShuffle() { shake->Play("tube-shuffle"); }

void VesselItem::Hop(float delay) {
    StopMoving();
    constexpr float height = 36, up = .16f, down = .2f;
    Sequence way;
    way.Wait(delay);
    way.Append(MoveTo(*objCup.Get(), {0, height}, up).Eased(Ease::OutQuad));
    way.Append(MoveTo(*objCup.Get(), {0, 0}, down).Eased(Ease::OutBounce));
    moving = way.Run(*this);
}

// Call this after Stand(): the object is already in its new place, and only objCup starts from the
// old one.
void VesselItem::SlideFrom(const CupLayout::Place& place, float scale) {
    constexpr float seconds = .24f;
    const Transform& stand = sceneObject->transform;
    const float now = stand.Scale().x;
    if (place.middle == stand.AnchoredPosition() && scale == now) return;
    StopMoving();
    // The offset is divided by the scale because objCup moves in its parent's units: 100 to the
    // left at scale .5 becomes -200.
    objCup->transform.SetAnchoredPosition((place.middle - stand.AnchoredPosition()) / now);
    objCup->transform.SetScale(scale / now);
    moving = MoveTo(*objCup.Get(), {0, 0}, seconds).Eased(Ease::OutCubic);
    ScaleTo(*objCup.Get(), 1, seconds).Eased(Ease::OutCubic);
}

void VesselItem::Appear(float delay) {
    constexpr float below = 70, rise = .26f;
    // Set at once, so the vessel already waits below its place during the delay.
    objCup->transform.SetAnchoredPosition({0, -below});
    moving = MoveTo(*objCup.Get(), {0, 0}, rise).After(delay).Eased(Ease::OutBack);
    FadeTo(*sceneObject.Get(), 0, rise / 2).After(delay).From();
}

void VesselItem::Reset() {
    StopMoving();
    shake->Stop();
    ShowCompleted(false);
    ShowFlag(false, false);
    ShowTap(false, false);
    SetOrder(0);
    StopTweensOf(*sceneObject.Get());  // it may be fading
    // Makes the vessel opaque immediately, as Complete() fades it out on an endless board.
    FadeTo(*sceneObject.Get(), 1, 0).Complete();
}

}  // namespace watersort
