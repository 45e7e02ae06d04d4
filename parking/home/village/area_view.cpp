/*
 * Keeps the signs over one place of the village in step with its state and passes taps on to the
 * village, the shop or the build screen. Refresh chooses the group of signs for a closed, open or
 * built place, then arranges them for the camera's distance, and then updates gold and bubble.
 * That order matters, because RefreshBatch sets `isReady`, on which the bubble depends.
 * HideIfCovered works apart from this: it fades the whole view and leaves the choice of signs
 * alone.
 */
#include "parking/home/village/area_view.h"

#include "engine/ui/alpha_group.h"
#include "engine/ui/animation.h"
#include "engine/ui/looks.h"
#include "framework/language/lang_module.h"
#include "parking/base/screens/clock.h"
#include "parking/base/sound/sounds.h"
#include "parking/base/tips/tip_text_ui.h"
#include "parking/home/guide/guide_targets.h"
#include "parking/home/village/build_ui.h"
#include "parking/home/village/model_icon.h"
#include "parking/home/village/places.h"
#include "parking/home/village/village_scene.h"
#include "parking/player/lessons/guide_data.h"
#include "parking/player/village/boosts.h"
#include "parking/player/village/build_areas.h"
#include "parking/player/village/decorate_offers.h"

#include <algorithm>

namespace parking {

namespace {
/// Whether the objects overlap on the screen. The round edges of the sign don't count.
bool IsCovered(const Object& sign, const Object& cover) {
    // Returns two opposite corners on the screen, moved inwards by a share of the size. With {.08,
    // .2}, a sign of 100 by 50 counts from 8 to 92 across and from 10 to 40 upwards. The cover
    // counts in full.
    const auto corners = [](const Object& object, Vec2 edge) {
        const Rect area = object.transform.Rect();
        return std::pair{Canvas::ToScreen(object, area.At(edge)), Canvas::ToScreen(object, area.At(Vec2(1) - edge))};
    };
    const auto [low, high] = corners(sign, {.08f, .2f});
    const auto [coverLow, coverHigh] = corners(cover, {});
    // The areas overlap only if their ranges overlap on both axes. Areas that merely touch don't
    // count, since the comparisons are strict.
    return low.x < coverHigh.x && coverLow.x < high.x && low.y < coverHigh.y && coverLow.y < high.y;
}
}  // namespace

void AreaView::InitializeComponent() {
    NotUnlockObj = Get("NotUnlockObj");
    ToUnLockObj = Get("ToUnLockObj");
    UnLockObj = Get("UnLockObj");
    fingerObj = Get("fingerObj");
    bubble = Get("bubble");
    bubbleIcon = Get("bubbleIcon");
    goldImg = Get("goldImg");
    progressBg = Get("progressBg");
    bar = Get("bar");
    coin = Get("coin");
    lockImg = Get<Button>("lockImg");
    toUnLockBtn = Get<Button>("toUnLockBtn");
    DecorateBtn = Get<Button>("DecorateBtn");
    UnlockLevel = Get<Text>("UnlockLevel");
    moneyNumTxt = Get<Text>("moneyNumTxt");
    progress = Get<Image>("progress");
    goldEffect = Get<Particles>("goldEffect");
}

void AreaView::OnCreate() {
    // The scene's camera draws the signs. Lessons only point at the first place.
    sceneObject->Get<Canvas>()->camera.clear();
    if (area != firstArea)
        for (GuideTarget* target : sceneObject->GetAll<GuideTarget>()) sceneObject->Remove(*target);
    // Must come before Refresh, which puts the bubble at the `bubblePlace` stored here. It may run
    // only once per view, because it adds its offsets to the current positions.
    Place();
    AddClick(toUnLockBtn, Bind<&AreaView::TapBuild>(this));
    AddClick(DecorateBtn, Bind<&AreaView::TapDecorate>(this));
    AddClick(bubble, Bind<&AreaView::TapBubble>(this));
    AddClick(lockImg, Bind<&AreaView::TapLock>(this));
    AddClick(goldImg, Bind<&AreaView::TapGold>(this));
    Refresh();
}

/// Moves the signs to the height of the house below them.
void AreaView::Place() {
    // The table holds whole numbers in ten-thousandths of a unit: 25000 moves a sign by 2.5. Each
    // offset needs three numbers, for x, y and z.
    constexpr float unit = 10000;
    const AreaConfig* row = TableOf<AreaConfig>().Find(area);
    if (!row) return;
    const auto move = [](Object& thing, const std::vector<int>& way) {
        thing.transform.SetPosition(thing.transform.Position() + Vec3(way[0], way[1], way[2]) / unit);
    };
    move(toUnLockBtn->object, row->buildBtnOffect);
    move(DecorateBtn->object, row->decorateBtnOffect);
    move(*progressBg.Get(), row->goldBgOffect);
    move(*bubble.Get(), row->bubbleOffect);
    // Remembered after the move, because SetFar takes the bubble elsewhere and needs the way back.
    bubblePlace = bubble->transform.Position();
    UnlockLevel->SetWords(
        LangModule::GetFormat("KELPS_Area_NotUnLockShowCondition", {std::to_string(row->unlockLevel)}));
}

void AreaView::Refresh() {
    const AreaState state = Village().Area(area).State();
    NotUnlockObj->SetActive(state == AreaState::Closed);
    ToUnLockObj->SetActive(state == AreaState::Open);
    UnLockObj->SetActive(state == AreaState::Built);
    SetFar(VillageScene::Instance().IsFar());
    // For a place that isn't built, `isReady` keeps its initial false, so the bubble isn't held
    // back by a coin.
    if (state == AreaState::Built) RefreshBatch();
    RefreshBubble();
}

/// While many places are visible, each house has only one sign: a coin if there is gold, or else a suggested piece. The
/// player opens the shop by tapping the house.
void AreaView::SetFar(bool isFar) {
    constexpr float inBar = 34, middleOfBar = 75, overHouse = 37, larger = 1.1f, overButton = 72;
    bar->SetActive(!isFar);
    DecorateBtn->object.SetActive(!isFar && !Village().IsComplete(area));
    // From afar the bar is hidden and the coin stands alone, at 75 + 37 = 112 instead of 34 and a
    // little larger.
    coin->transform.SetAnchoredPosition({isFar ? middleOfBar + overHouse : inBar, 1});
    coin->transform.SetScale(isFar ? larger : 1);
    // Before the house is built, the bubble floats 72 above the build button at either distance.
    // Afterwards it takes the coin's place over the house from afar, and its own place when near.
    if (!Village().Area(area).IsBuilt())
        bubble->transform.SetPosition(toUnLockBtn->transform.Position() + Vec3(0, overButton, 0));
    else
        bubble->transform.SetPosition(isFar ? progressBg->transform.Position() + Vec3(overHouse, 0, 0) : bubblePlace);
}

void AreaView::RefreshBatch() {
    const BuildAreaItemData& record = Village().Area(area);
    isReady = !record.IsMaking();
    // A finished batch shows the amount stored in the record, a running one the amount that
    // Batch() gives for it.
    const int gold = isReady ? record.addupMoney : Village().Batch(area);
    progress->SetFill(Village().Share(area));
    moneyNumTxt->SetWords("+" + std::to_string(gold));
    ShowBoosted(Buffs().Runs(Boost::MoreGold));
    goldEffect->object.SetActive(Buffs().Runs(Boost::LessWaiting));
    SetGrayByUIMark(*goldImg.Get(), !isReady);
    // From afar a running batch shows no coin, which leaves the spot to the bubble. RefreshBubble
    // tests the same two conditions the other way round, so the two signs never share it.
    goldImg->SetActive(isReady || !VillageScene::Instance().IsFar());
    // The sign moves while its gold can be collected. Hiding the sign stops the animation, so it may have to start
    // again.
    Animation& waiting = *progressBg->Get<Animation>();
    // Returns if the animation is already in the wanted state, so that a refresh doesn't call
    // Play() on a running one.
    if (isReady == waiting.IsPlaying()) return;
    if (isReady)
        waiting.Play();
    else
        waiting.Stop();
}

/// Shows the amount larger and in a gradient from yellow to pink while the boost MoreGold is active.
void AreaView::ShowBoosted(bool isBoosted) {
    constexpr float usual = 23, large = 40;
    TextStyle style = moneyNumTxt->Style();
    // The gradient itself marks the boosted style, so no extra flag is needed, and the style is
    // set only when it has to change.
    if (style.gradientTop.has_value() == isBoosted) return;
    style.size = isBoosted ? large : usual;
    style.color = isBoosted ? *Color::Parse("#FF69FF") : Color();
    style.gradientTop = isBoosted ? Color::Parse("#FAFA25") : std::nullopt;
    moneyNumTxt->SetStyle(style);
}

void AreaView::RefreshBubble() {
    const DecorateConfig* piece = TableOf<DecorateConfig>().Find(Places::Instance().SuggestedAt(area));
    const bool isCoinThere = isReady && VillageScene::Instance().IsFar();
    // With a suggestion and gold to collect, the bubble shows when near but gives way to the coin
    // from afar. Without a suggestion `piece` is null and the bubble stays hidden.
    bubble->SetActive(piece && !isCoinThere);
    if (piece) ShowModel(bubbleIcon, *piece);
}

void AreaView::SetLookedAt(bool isLookedAt) { sceneObject->SetActive(!isLookedAt); }

void AreaView::HideIfCovered(std::span<const Ref<Object>> covers) {
    constexpr float seconds = .15f;
    // The first active sign stands for the whole view: the bar when near, the coin from afar, or
    // else the build button or the lock.
    const Object* signs[] = {bar.Get(), coin.Get(), &toUnLockBtn->object, &lockImg->object};
    const auto shown = std::ranges::find_if(signs, &Object::IsActiveInScene);
    if (shown == std::end(signs)) return;
    // Stores the new state and returns the old one, so that a fade starts only on a change and not
    // at every call. A cover may be gone by now, hence the test of the reference.
    const bool wasCovered = std::exchange(isCovered, std::ranges::any_of(covers, [&](const Ref<Object>& each) {
                                              return each && each->IsActiveInScene() && IsCovered(**shown, *each.Get());
                                          }));
    if (isCovered == wasCovered) return;
    // Taps change at once, without waiting for the fade, so that a sign that is fading out no
    // longer takes them.
    sceneObject->GetOrAdd<AlphaGroup>().taps = !isCovered;
    // Ends an opposite fade that is still running, which would otherwise work against the new one.
    StopTweensOf(*sceneObject.Get());
    FadeTo(*sceneObject.Get(), isCovered ? 0 : 1, seconds);
}

void AreaView::ShowFinger() {
    constexpr float seconds = 3;
    fingerObj->SetActive(true);
    // The tween also serves as the timer that hides the hand. If TapBuild has hidden it earlier,
    // hiding it again changes nothing.
    ScaleTo(*fingerObj.Get(), 1, seconds).Then(Delegate<void()>(this, [this] { fingerObj->SetActive(false); }));
}

// ---- taps

void AreaView::TapBuild() {
    fingerObj->SetActive(false);
    Sounds::Play(Sound::Open);
    UIModule::Show<BuildUI>(area);
}

void AreaView::TapDecorate() {
    Sounds::Play(Sound::Open);
    Places::Instance().OpenShop(area);
}

void AreaView::TapBubble() { Village().Area(area).IsBuilt() ? TapDecorate() : TapBuild(); }

void AreaView::TapLock() {
    const AreaConfig* row = TableOf<AreaConfig>().Find(area);
    if (row) TipTextUI::Say(LangModule::GetFormat("KELPS_Area_NotUnLockTip", {std::to_string(row->unlockLevel)}));
}

void AreaView::TapGold() {
    if (Village().Area(area).IsMaking()) {
        const std::string left = ToClock(Village().SecondsLeft(area));
        return TipTextUI::Say(LangModule::GetFormat("KELPS_Area_CollectMoneyCD", {left}));
    }
    // Zero means that nothing was paid out, so there is no vibration, no flying start point for
    // listeners and no step in the lesson.
    if (Village().Collect(area) == 0) return;
    Sounds::Vibrate();
    Places::Instance().onCollected(Canvas::ToScreen(*coin.Get()));
    GuideTargets::Tapped(*goldImg.Get());
    Lessons().OnEvent("GetRewardGuide");
}

}  // namespace parking
