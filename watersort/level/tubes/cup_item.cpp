/*
 * Poses and animates one tube around its fixed place on the board. Positions are relative to the
 * middle of that place: objCup moves inside it, while sceneObject serves as the frame for
 * converting between tubes. Hold() writes the same position that Lift() and Lower() animate, so a
 * caller must stop that motion before it poses the tube by a lip. The cork is set to its final
 * state by ShowCompleted(), on which the falling animation builds.
 */
#include "watersort/level/tubes/cup_item.h"

#include "engine/scene/object.h"
#include "engine/ui/looks.h"
#include "framework/screens/pictures.h"
#include "watersort/base/board/water_colors.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/skins/bg_skin_control.h"
#include "watersort/player/skins/cup_skin_control.h"

#include <cmath>

namespace watersort {

namespace {
constexpr float insideHeight = 601;
constexpr float floor = 24;  ///< lower edge of the water
constexpr Vec2 rightLip{Glass::width / 2, 292};

// The setting is a fraction of the inside height: {1, 4} gives 601 * 1 / 4 = 150.25. Without
// exactly two parts and a positive divisor the tube is not raised, but it still glows.
float LiftHeight() {
    const std::vector<int>& parts = Setting().cupUpRatio;
    return parts.size() == 2 && parts[1] > 0 ? insideHeight * float(parts[0]) / float(parts[1]) : 0;
}

// Rotates about the origin, clockwise for a positive lean: at 90 degrees, (0, 1) becomes (1, 0).
Vec2 Turned(Vec2 point, float lean) {
    const float angle = glm::radians(-lean), c = std::cos(angle), s = std::sin(angle);
    return {c * point.x - s * point.y, s * point.x + c * point.y};
}
}  // namespace

void CupItem::BindGlass() {
    VesselItem::InitializeComponent();
    objCap = Get("objCap");
    objFlag = Get("objFlag");
    imgCan = Get("imgCan");
    imgNoCan = Get("imgNoCan");
    imgGlow = Get<Image>("imgGlow");
    imgCap = Get<Image>("imgCap");
    imgShadow = Get<Image>("imgShadow");
    water = Get<Liquid>("waters");
    marks = Get<LiquidMarks>("marks");
    splash = Get<Particles>("objSplash");
    bubbles = Get<Particles>("objBubbles");
}

void CupItem::InitializeComponent() {
    BindGlass();
    objTap = Get("objTap");
    imgSwiftOff = Get("imgSwiftOff");
    imgSwiftOn = Get("imgSwiftOn");
    imgInside = Get<Image>("imgInside");
    imgFrame = Get<Image>("imgFrame");
    imgSprout = Get<Image>("imgSprout");
    drops = Get<Particles>("objDrops");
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
    const CupSizeVConfig& size = skin.Size();
    objTap->transform.SetAnchoredPosition({0, float(size.tapBotomGap) + objTap->transform.Height() / 2});
    // The pivot is at the lower edge of the part that stands out of the neck.
    const auto height = float(std::max(size.capH, 1)), seen = float(size.capTopEmpGap - size.capTopDisGap);
    objCap->transform.SetSize({float(size.capW), height});
    // With capH 100 and gaps of 50 and 20, 30 units stand out and the pivot is at 0.7 of the
    // height. The minimum height of 1 above avoids a division by zero.
    objCap->transform.SetPivot({.5f, 1 - seen / height});
    const bool isUnder = size.capLayoutLevel == 1;
    // Moves the cap only if the order is wrong, since moving it to the frame's index again would
    // swap the two back.
    if (isUnder != (objCap->SiblingIndex() < imgFrame->object.SiblingIndex()))
        objCap->SetSiblingIndex(imgFrame->object.SiblingIndex());
}

// ---- place

Vec2 CupItem::RestOf(Lip lip) { return {float(lip) * rightLip.x, rightLip.y}; }

// Inverse of Hold(): the transform's angle is the negated lean. A pour can thus start from
// wherever a lifted tube is at the moment, without a jump.
Vec2 CupItem::PlaceOf(Lip lip) const {
    const Transform& cup = objCup->transform;
    return cup.AnchoredPosition() + Turned(RestOf(lip), -cup.Angle());
}

void CupItem::Hold(Lip lip, Vec2 at, float lean) {
    // Solves for the middle, since the lip is the middle plus the turned offset of the lip.
    const Vec2 middle = at - Turned(RestOf(lip), lean);
    objCup->transform.SetAnchoredPosition(middle);
    objCup->transform.SetAngle(-lean);
    constexpr float far = 200;
    // The shadow fades with the distance from the place: 1 at rest, 0.65 at 100 units, and 0.3
    // from 200 units on.
    imgShadow->SetAlpha(1 - .7f * std::min(1.f, glm::length(middle) / far));
}

void CupItem::Rest() { Hold(Lip::Right, RestOf(Lip::Right), 0); }

float CupItem::Angle() const {
    const float angle = objCup->transform.Angle();
    // Angles above 180 become negative, so 350 gives -10. The way back from a pour scales this
    // lean down to 0 and would otherwise turn the tube almost full circle.
    return angle > 180 ? angle - 360 : angle;
}

Vec2 CupItem::FromOther(const CupItem& other, Vec2 point) const {
    return Vec2(sceneObject->transform.ToLocal(other.sceneObject->transform.ToWorld(Vec3(point, 0))));
}

// ---- motion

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
    // The three parts share the given time as 55, 20 and 25 percent, and `then` runs only after
    // the small bounce has ended.
    way.Append(MoveTo(*objCup.Get(), {0, 0}, seconds * .55f).Eased(Ease::InQuad));
    way.Append(MoveTo(*objCup.Get(), {0, bounce}, seconds * .2f).Eased(Ease::OutQuad));
    way.Append(MoveTo(*objCup.Get(), {0, 0}, seconds * .25f).Eased(Ease::InQuad));
    moving = way.Run(*this).Then(std::move(then));
}

// ---- completion

void CupItem::ShowCompleted(bool isShown) {
    // A cork may be stopped in mid-fall, so its position, scales and opacity are all restored
    // here, even when it is being hidden.
    KillTween(corking);
    objCap->SetActive(isShown);
    objCap->transform.SetAnchoredPosition(Vec2(0));
    objCap->transform.SetScale(1);
    imgSprout->transform.SetScale(1);
    imgCap->SetAlpha(1);
    KillTween(swaying);
    if (!isShown) return comEffect.CloseEffect();

    constexpr float sway = 3, swayTime = 1.7f;
    // Starting at one extreme makes the sway symmetric about the upright position.
    imgSprout->transform.SetAngle(-sway);
    swaying = TurnTo(imgSprout->object, {0, 0, sway}, swayTime).Eased(Ease::InOutSine).Yoyo();
}

void CupItem::Flash() {
    KillTween(flashing, true);
    constexpr float lighter = .2f, flashTime = .12f;
    flashing = Change(*water.Get(), 0, lighter, flashTime, [this](float share) {
                   water->flash = share;
                   water->MarkChanged();
               }).Yoyo(2);
}

void CupItem::PlayCompletion(int effect) {
    Flash();
    drops->startColor = NameToColor(water->water.Top());
    DropCork();
    comEffect.SetEffectTypeId(effect);
    // Attached to the place and not to objCup, so the effect doesn't follow the movements of the
    // glass.
    comEffect.PlayEffect({.position = {0, -cupSize.y / 2, 0}, .parent = sceneObject.Get()});
}

void CupItem::DropCork() {
    // Must come before the starting pose is set below, because it stops an earlier fall and puts
    // the cork into its final pose.
    ShowCompleted(true);
    constexpr float fall = .16f, squash = .12f, grow = .32f;
    // capInitPos is a percentage of the tube's height: 20 for a height of 600 starts the cork 120
    // units up.
    const float height = cupSize.y * float(CupSkinControl::Instance().Size().capInitPos) / 100;
    Object& cap = *objCap.Get();
    cap.transform.SetAnchoredPosition({0, height});
    imgCap->SetAlpha(0);
    imgSprout->transform.SetScale(0);

    Sequence way;
    way.Append(MoveYTo(cap, 0, fall).Eased(Ease::InQuad)).Join(FadeTo(imgCap->object, 1, fall / 2));
    // Runs when the fall ends, so drops and ripples appear as the cork lands.
    way.Call(Delegate<void()>(this, [this] {
        drops->Emit(8);
        water->Ripple(5);
    }));
    way.Append(ScaleTo(cap, Vec3(1 + squash / 2, 1 - squash, 1), .06f).Eased(Ease::OutQuad));
    way.Append(ScaleTo(cap, 1, .14f).Eased(Ease::OutBack));
    // Joined to the rebound, so the sprout starts growing together with it but takes longer: 0.32
    // instead of 0.14 seconds.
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

    constexpr float depth = 95;  // bubbles vanish before they reach the surface
    // Needs a water height of at least 135, so that the bubbles start 40 units or more above the
    // floor. Shallower water still gets its splash.
    if (!Features().isAddBubbyEff || water->Height() < depth + 40) return;
    bubbles->startColor = NameToParColor(colour);
    bubbles->transform.SetAnchoredPosition({0, floor + water->Height() - depth});
    bubbles->Emit(1);
}

void CupItem::Reset() {
    VesselItem::Reset();
    KillTween(glowing);
    imgGlow->SetAlpha(0);
    // CupItemCtrl::Receive() looks up its stream by id in each frame and relies on finding it, so
    // no such task may still be running here.
    water->streams.clear();
    water->flash = 0;
    water->MarkChanged();
    Rest();
}

}  // namespace watersort
