#include "watersort/level/tubes/cup_item.h"

#include "engine/scene/object.h"
#include "engine/ui/canvas.h"
#include "framework/screens/pictures.h"
#include "watersort/base/board/water_colors.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/skins/bg_skin_control.h"
#include "watersort/player/skins/cup_skin_control.h"

#include <cmath>

namespace watersort {

namespace {
constexpr int restingOrder = 50;
constexpr float insideHeight = 601;
constexpr float floor = 24;  ///< of the water
constexpr Vec2 rightLip{Glass::width / 2, 292};

float LiftHeight() {
    const std::vector<int>& parts = Setting().cupUpRatio;
    return parts.size() == 2 && parts[1] > 0 ? insideHeight * float(parts[0]) / float(parts[1]) : 0;
}

Vec2 Turned(Vec2 point, float lean) {
    const float angle = glm::radians(-lean), c = std::cos(angle), s = std::sin(angle);
    return {c * point.x - s * point.y, s * point.x + c * point.y};
}
}  // namespace

void CupItem::InitializeComponent() {
    objCup = Get("objCup");
    objCap = Get("objCap");
    objTap = Get("objTap");
    objFlag = Get("objFlag");
    imgCan = Get("imgCan");
    imgNoCan = Get("imgNoCan");
    imgSwiftOff = Get("imgSwiftOff");
    imgSwiftOn = Get("imgSwiftOn");
    imgGlow = Get<Image>("imgGlow");
    imgInside = Get<Image>("imgInside");
    imgFrame = Get<Image>("imgFrame");
    imgCap = Get<Image>("imgCap");
    imgSprout = Get<Image>("imgSprout");
    imgShadow = Get<Image>("imgShadow");
    water = Get<Liquid>("waters");
    marks = Get<LiquidMarks>("marks");
    splash = Get<Particles>("objSplash");
    bubbles = Get<Particles>("objBubbles");
    drops = Get<Particles>("objDrops");
    shake = Get<Animation>("objCup");
}

void CupItem::OnCreate() {
    marks->Follow(*water.Get());
    ShowSkin();
}

void CupItem::ShowSkin() {
    const CupSkinControl& skin = CupSkinControl::Instance();
    SetSpriteNow(imgInside, skin.CupInsidePath());
    SetSpriteNow(imgFrame, skin.CupFramePath());
    SetSpriteNow(imgCap, skin.CapName(), "MainFunUI");
    SetSpriteNow(imgSprout, skin.CapName(), "MainFunUI");
    imgInside->SetAlpha(BgSkinControl::Instance().CupInsideAlpha());
}

// ---- place

void CupItem::Stand(const CupLayout::Place& place, float scale) {
    sceneObject->transform.SetAnchoredPosition(place.middle);
    sceneObject->transform.SetScale(scale);
}

Vec2 CupItem::RestOf(Lip lip) { return {float(lip) * rightLip.x, rightLip.y}; }

Vec2 CupItem::PlaceOf(Lip lip) const {
    const Transform& cup = objCup->transform;
    return cup.AnchoredPosition() + Turned(RestOf(lip), -cup.Angle());
}

void CupItem::Hold(Lip lip, Vec2 at, float lean) {
    const Vec2 middle = at - Turned(RestOf(lip), lean);
    objCup->transform.SetAnchoredPosition(middle);
    objCup->transform.SetAngle(-lean);
    constexpr float far = 200;
    imgShadow->SetAlpha(1 - .7f * std::min(1.f, glm::length(middle) / far));
}

void CupItem::Rest() { Hold(Lip::Right, RestOf(Lip::Right), 0); }

float CupItem::Angle() const {
    const float angle = objCup->transform.Angle();
    return angle > 180 ? angle - 360 : angle;
}

Vec2 CupItem::FromOther(const CupItem& other, Vec2 point) const {
    return Vec2(sceneObject->transform.ToLocal(other.sceneObject->transform.ToWorld(Vec3(point, 0))));
}

void CupItem::SetOrder(int above) { sceneObject->Get<Canvas>()->order = restingOrder + above; }

// ---- motion

void CupItem::StopMoving() { KillTween(moving); }

void CupItem::Lift(Delegate<void()> then, float seconds) {
    StopMoving();
    moving = MoveTo(*objCup.Get(), {0, LiftHeight()}, seconds).Eased(Ease::OutCubic).Then(std::move(then));
    ShowGlow(true);
}

void CupItem::Lower(Delegate<void()> then, float seconds) {
    StopMoving();
    ShowGlow(false);
    constexpr float bounce = 6;
    Sequence way;
    way.Append(MoveTo(*objCup.Get(), {0, 0}, seconds * .55f).Eased(Ease::InQuad));
    way.Append(MoveTo(*objCup.Get(), {0, bounce}, seconds * .2f).Eased(Ease::OutQuad));
    way.Append(MoveTo(*objCup.Get(), {0, 0}, seconds * .25f).Eased(Ease::InQuad));
    moving = way.Run(*this).Then(std::move(then));
}

void CupItem::Shake() { shake->Play(); }
void CupItem::Jumble() { shake->Play("tube-shuffle"); }

void CupItem::Hop(float delay) {
    StopMoving();
    constexpr float height = 36, up = .16f, down = .2f;
    Sequence way;
    way.Wait(delay);
    way.Append(MoveTo(*objCup.Get(), {0, height}, up).Eased(Ease::OutQuad));
    way.Append(MoveTo(*objCup.Get(), {0, 0}, down).Eased(Ease::OutBounce));
    moving = way.Run(*this);
}

void CupItem::SlideFrom(const CupLayout::Place& place, float scale) {
    constexpr float seconds = .24f;
    const Transform& stand = sceneObject->transform;
    const float now = stand.Scale().x;
    if (place.middle == stand.AnchoredPosition() && scale == now) return;
    StopMoving();
    objCup->transform.SetAnchoredPosition((place.middle - stand.AnchoredPosition()) / now);
    objCup->transform.SetScale(scale / now);
    moving = MoveTo(*objCup.Get(), {0, 0}, seconds).Eased(Ease::OutCubic);
    ScaleTo(*objCup.Get(), 1, seconds).Eased(Ease::OutCubic);
}

void CupItem::Appear(float delay) {
    constexpr float below = 70, rise = .26f;
    objCup->transform.SetAnchoredPosition({0, -below});
    moving = MoveTo(*objCup.Get(), {0, 0}, rise).After(delay).Eased(Ease::OutBack);
    FadeTo(*sceneObject.Get(), 0, rise / 2).After(delay).From();
}

// ---- completion

void CupItem::ShowCork(bool isShown) {
    KillTween(corking);
    objCap->SetActive(isShown);
    objCap->transform.SetAnchoredPosition(Vec2(0));
    objCap->transform.SetScale(1);
    imgSprout->transform.SetScale(1);
    imgCap->SetAlpha(1);
    KillTween(swaying);
    if (!isShown) return comEffect.CloseEffect();

    constexpr float sway = 3, swayTime = 1.7f;
    imgSprout->transform.SetAngle(-sway);
    swaying = TurnTo(imgSprout->object, {0, 0, sway}, swayTime).Eased(Ease::InOutSine).Yoyo();
}

void CupItem::PlayCompletion(int effect) {
    KillTween(flashing, true);
    constexpr float lighter = .2f, flashTime = .12f;
    flashing = Change(*water.Get(), 0, lighter, flashTime, [this](float share) {
                   water->flash = share;
                   water->MarkChanged();
               }).Yoyo(2);

    drops->startColor = NameToColor(water->water.Top());
    DropCork();
    comEffect.SetEffectTypeId(effect);
    comEffect.PlayEffect({.position = {0, -cupSize.y / 2, 0}, .parent = sceneObject.Get()});
}

void CupItem::DropCork() {
    ShowCork(true);
    constexpr float height = 90, fall = .16f, squash = .12f, grow = .32f;
    Object& cap = *objCap.Get();
    cap.transform.SetAnchoredPosition({0, height});
    imgCap->SetAlpha(0);
    imgSprout->transform.SetScale(0);

    Sequence way;
    way.Append(MoveYTo(cap, 0, fall).Eased(Ease::InQuad)).Join(FadeTo(imgCap->object, 1, fall / 2));
    way.Call(Delegate<void()>(this, [this] {
        drops->Emit(8);
        water->Ripple(5);
    }));
    way.Append(ScaleTo(cap, Vec3(1 + squash / 2, 1 - squash, 1), .06f).Eased(Ease::OutQuad));
    way.Append(ScaleTo(cap, 1, .14f).Eased(Ease::OutBack));
    way.Join(ScaleTo(imgSprout->object, 1, grow).Eased(Ease::OutBack));
    corking = way.Run(*this);
}

// ---- marks

void CupItem::ShowGlow(bool isShown) {
    KillTween(glowing);
    glowing = FadeTo(imgGlow->object, isShown ? 1 : 0, .08f);
}

void CupItem::ShowFlag(bool isShown, bool canReceive) {
    objFlag->SetActive(isShown);
    imgCan->SetActive(canReceive);
    imgNoCan->SetActive(!canReceive);
}

void CupItem::ShowTap(bool isShown, bool isOpen) {
    objTap->SetActive(isShown);
    imgSwiftOff->SetActive(!isOpen);
    imgSwiftOn->SetActive(isOpen);
}

void CupItem::Splash(Colour colour) {
    splash->startColor = Mix(NameToColor(colour), Color(), .15f);
    splash->transform.SetAnchoredPosition({0, floor + water->Height()});
    splash->Emit(1);

    constexpr float depth = 95;  // they vanish before they reach the surface
    if (!Features().isAddBubbyEff || water->Height() < depth + 40) return;
    bubbles->startColor = NameToParColor(colour);
    bubbles->transform.SetAnchoredPosition({0, floor + water->Height() - depth});
    bubbles->Emit(1);
}

void CupItem::Reset() {
    StopMoving();
    shake->Stop();
    ShowCork(false);
    KillTween(glowing);
    imgGlow->SetAlpha(0);
    ShowFlag(false, false);
    ShowTap(false, false);
    water->streams.clear();
    water->flash = 0;
    water->MarkChanged();
    SetOrder(0);
    Rest();
}

}  // namespace watersort
