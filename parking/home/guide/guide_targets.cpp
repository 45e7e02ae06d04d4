/*
 * Keeps the shared list of objects at which the tutorial can point, and draws them above the
 * dimmed screen on request. A target with a usable number joins the list when it is enabled and
 * leaves it when it is disabled. Both changes are reported, so that GuideSystem can check again
 * whether its step can be shown. Lifting moves a target on a screen to the top sorting layer, and
 * one in the scene to a layer of its own.
 */
#include "parking/home/guide/guide_targets.h"

#include "engine/motion/tween.h"
#include "engine/physics/box.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"
#include "framework/screens/pictures.h"
#include "parking/player/lessons/guide_data.h"

#include <algorithm>

namespace parking {

void GuideTarget::Enabled() {
    if (id < 1) return;
    GuideTargets& all = GuideTargets::Instance();
    all.targets.push_back(this);
    all.onChanged();
}

void GuideTarget::Disabled() {
    GuideTargets& all = GuideTargets::Instance();
    // A target with an id below 1 was never listed, so nothing is erased and no change is
    // reported.
    if (std::erase(all.targets, this) > 0) all.onChanged();
}

Vec2 GuideTarget::OnScreen() const {
    const Object& point = foucsPos ? *foucsPos.Get() : Target();
    return Canvas::ToScreen(point, point.transform.Rect().Center());
}

void GuideArrowTargetUI::Lift(bool isLifted) {
    GuideTarget::Lift(isLifted);
    Canvas& canvas = Target().GetOrAdd<Canvas>();
    canvas.layer = isLifted ? SortingLayer::Top : SortingLayer::Inherited;
    if (outline) outline->Destroy();
    if (!isLifted) return;  // if the game is ending, the lessons may be gone
    const GuideConfig* step = Lessons().Current();
    if (step && step->End() == GuideEnd::AnyTap) Blink();
}

/// Shows a blinking frame around a target that the player should only look at.
void GuideArrowTargetUI::Blink() {
    constexpr float seconds = .6f;
    outline = &Object::Create("tempOutLine", &Target());
    outline->transform.FillParent();
    Image& frame = outline->Add<Image>();
    SetSpriteNow(&frame, "UIOutLine", "Guide");
    frame.SetColor({1, .92f, .016f, 0});
    Change(frame, 0, 1, seconds, [&frame](float alpha) { frame.SetAlpha(alpha); })
        .Yoyo(4)
        .OnRealTime()
        .Then(Bind<&Object::Destroy>(outline.Get()));
}

void GuideTargetInScene::Lift(bool isLifted) {
    // Lifting twice would store liftedLayer as the usual layer, and the object would stay there
    // after it is lowered.
    if (isLifted == IsLifted()) return;
    GuideTarget::Lift(isLifted);
    if (isLifted) usualLayer = object.layer;
    object.SetLayerBelow(isLifted ? GuideTargets::liftedLayer : usualLayer);
}

Vec2 GuideArrowTarget3DArea::OnScreen() const {
    const Camera* camera = Camera::Find("SceneCamera");
    if (!camera) return Vec2(0);
    // Points just inside the front corner, since the house would hide the hand further up.
    constexpr float toCorner = .36f;
    const Box* box = object.Get<Box>();
    // A box of 2 by 3 gives an offset of (0.72, 0, 1.08); without a box the hand points at the
    // object's origin.
    const Vec3 front = box ? Vec3(box->size.x, 0, box->size.z) * toCorner : Vec3(0);
    return camera->ToScreen(object.transform.WorldPosition() + front);
}

bool GuideTargets::IsAnyLifted() const { return std::ranges::any_of(targets, &GuideTarget::IsLifted); }

GuideTarget* GuideTargets::Find(int id) const {
    const auto found = std::ranges::find(targets, id, &GuideTarget::id);
    return found == targets.end() ? nullptr : *found;
}

}  // namespace parking
