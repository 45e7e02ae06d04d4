/*
 * Shows a tube that turns into a lip balm when it is completed, and supplies such tubes to the
 * levels of the series. The view holds two overlaid pictures, the tube and the balm, and blends
 * between them. ShowCompleted sets either final state at once, while PlayCompletion starts from
 * the uncompleted state and animates to the completed one.
 */
#include "watersort/extras/balms/balm_tube.h"

#include "watersort/level/tubes/cup_item_ctrl.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/skins/cup_skin_control.h"

namespace watersort {

namespace {
constexpr float fading = .8f, rising = .5f, dropping = .25f;
/// Heights of the balm's tip: out, and hidden in its case.
constexpr float tipOut = 76, tipIn = -30;
}  // namespace

void LipStickCupItem::InitializeComponent() {
    BindGlass();
    tube = Get<AlphaGroup>("objCup");
    objCupCom = Get<AlphaGroup>("objCupCom");
    imgCupComTop = Get("imgCupComTop");
    ComLigEff = Get("ComLigEff");
}

void LipStickCupItem::SetComAlpha(float balm) {
    // The two values add up to 1, so one picture appears as the other fades.
    tube->alpha = 1 - balm;
    objCupCom->alpha = balm;
}

void LipStickCupItem::ShowCompleted(bool isShown) {
    // A completion that is still running would overwrite the state set here.
    KillTween(corking);
    SetComAlpha(isShown ? 1 : 0);
    imgCupComTop->transform.SetAnchoredPosition({0, tipOut});
    objCap->SetActive(isShown);
    objCap->transform.SetAnchoredPosition(Vec2(0));
    // The completed state leaves the effects alone; only going back to a tube ends them.
    if (isShown) return;
    capGlow.CloseEffect();
    light.CloseEffect();
}

/// Plays the effect of glowing, warm wax that runs in.
void LipStickCupItem::ShowFilling(bool isFilling) {
    constexpr float mouth = 300;
    isFilling ? wax.PlayEffect({.position = {0, mouth, 0}, .parent = sceneObject.Get()}) : wax.CloseEffect();
}

void LipStickCupItem::Reset() {
    CupItem::Reset();
    ShowFilling(false);
}

// Equals the length of the steps in PlayCompletion, 0.8 + 0.5 + 0.25 = 1.55 seconds. A step added
// there has to be added here too.
float LipStickCupItem::CompletionTime() const { return fading + rising + dropping; }

void LipStickCupItem::PlayCompletion(int) {
    constexpr float height = 90;
    // Stops an earlier run and hides the cap. The tip is then lowered separately, because this
    // call leaves it out.
    ShowCompleted(false);
    Flash();
    light.PlayEffect({.parent = ComLigEff.Get()});
    imgCupComTop->transform.SetAnchoredPosition({0, tipIn});

    Sequence way;
    way.Append(Change(*this, 0, 1, fading, [this](float balm) { SetComAlpha(balm); }));
    way.Append(MoveYTo(*imgCupComTop.Get(), tipOut, rising));
    // The cap appears only when the tip is out, 90 above its final place, and then drops to 0.
    way.Call({this, [this] {
                  objCap->SetActive(true);
                  objCap->transform.SetAnchoredPosition({0, height});
              }});
    way.Append(MoveYTo(*objCap.Get(), 0, dropping).Eased(Ease::InQuad));
    way.Call({this, [this] { capGlow.PlayEffect({.parent = objCap.Get()}); }});
    corking = way.Run(*this);
}

// ---- the levels with balm tubes

bool BalmKind::IsWanted() const { return LevelControl::Instance().CurLevelModelType == LevelModelType::LipstickLevel; }

CupLayout BalmKind::LayOut(Vec2 room, const std::vector<int>& lines) const {
    constexpr float higherCaps = 90;  // difference to corks
    // Lays out the tubes in a room that is 90 lower, then moves them down by half of that. The
    // whole 90 is thus free above them: a room of 1000 is used as 910, shifted by 45.
    CupLayout layout = LayOutCups({room.x, room.y - higherCaps}, lines, CupSkinControl::Instance().Size());
    for (CupLayout::Place& place : layout.places) place.middle.y -= higherCaps / 2;
    return layout;
}

Owned<Vessel> BalmKind::Make(TubeBoard& board, int index, const CupLayout::Place& place) const {
    return Owned<Vessel>(new CupItemCtrl(board, index, place, Owned<CupItem>(new LipStickCupItem())));
}

}  // namespace watersort
