/*
 * Deals nine cards, lets the player turn over one or two and sends won coins to the home screen.
 * The click handler gets each reward from EvDayRewardCtrl, which has already paid it when the card
 * starts to turn. After the last pick, or if the player declines the video, ShowOthers reveals the
 * remaining cards, and Collect closes the screen by button or by timer.
 */
#include "watersort/extras/day_reward/ev_day_reward_ui.h"

#include "common/widgets/ui_video_btn.h"
#include "engine/motion/tween.h"
#include "engine/ui/canvas.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/seconds.h"
#include "watersort/extras/day_reward/day_cards.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/player/items/item_look.h"

namespace watersort {

namespace {
EvDayRewardCtrl& Day() { return EvDayRewardCtrl::Instance(); }

constexpr int belowShade = 8, aboveShade = 12;  ///< orders of the cards' canvases

/// Turns over a card that the player hasn't picked.
void Reveal(GiftCardItem& card) {
    constexpr bool isForVideo = false;
    // This reward is only for show: Draw() doesn't give it to the player.
    card.TurnOver(EvDayRewardCtrl::Draw(isForVideo, 1).front());
}
}  // namespace

// ---- a card

void GiftCardItem::ShowFace(bool isFace) const {
    Get("objHid")->SetActive(!isFace);
    Get("objGift")->SetActive(isFace);
}

void GiftCardItem::SetOrder(int order) const { sceneObject->Get<Canvas>()->order = order; }

void GiftCardItem::ShowBack() {
    isTurned = false;
    SetOrder(belowShade);
    // Undoes what an earlier turn may have left behind, since cards come from a pool.
    sceneObject->transform.SetAngles(Vec3(0));
    ShowFace(false);
}

void GiftCardItem::TurnOver(const ComRewardData& reward, Delegate<void()> onTurned) {
    // Set before the animation, so that further clicks on the card are ignored while it turns.
    isTurned = true;
    ShowItem(Get<Image>("imgGift"), reward.RewardType);
    Get<Text>("texNum")->SetWords("+" + std::to_string(reward.RewardNum));
    Sequence turn;
    // At 90 degrees the card is seen edge-on, so the faces can be swapped unnoticed. It then turns
    // back to 0 instead of on to 180, which would mirror the front.
    turn.Append(TurnTo(*sceneObject.Get(), {0, 90, 0}, ToSeconds(Setting().EvCardChangeUp)).Eased(Ease::InQuad));
    turn.Call({this, [this] {
                   ShowFace(true);
                   sparkles.PlayEffect({.parent = sceneObject.Get()});
               }});
    turn.Append(TurnTo(*sceneObject.Get(), {0, 0, 0}, ToSeconds(Setting().EvCardChangeDown)));
    turn.Run(*this).Then(std::move(onTurned));
}

void GiftCardItem::Recycle() {
    // The effect is attached to the card's object, so it is closed before that object goes back to
    // the pool.
    sparkles.CloseEffect();
    PooledItem::Recycle();
}

// ---- the screen

/// Closes the screen if today's cards are already taken, which can happen when the clock was set back.
void EvDayRewardUI::OnCreate() {
    Day().Begin();
    if (Day().Picks() < 1) return CloseSelf();
    OfferMore(false);
}

void EvDayRewardUI::OpenLater() {
    AddClick(Get("texNoAdd"), Bind<&EvDayRewardUI::OnDeclineClick>(this));
    AddClick(Get<Button>("btnGetGift"), Bind<&EvDayRewardUI::Collect>(this));
    Get<UIVideoBtn>("btnAddGiftAD")->playCallbacks.Add(Bind<&EvDayRewardCtrl::OnVideo>(&Day()));
    Day().onMorePicks = Bind<&EvDayRewardUI::OnMorePicks>(this);
    tasks.Run(&EvDayRewardUI::DealCards, this);
}

Task<> EvDayRewardUI::DealCards() {
    constexpr float columns = 280, rows = 360, between = .1f;
    // A card that can't be spawned is skipped and leaves a gap, as its position depends only on i.
    for (int i = 0; i < 9; ++i) {
        Owned<GiftCardItem> card(new GiftCardItem());
        if (!co_await card->Spawn("ui/MainMenu/items/GiftCardItem", Get("objGifts"))) continue;
        // Centres the grid on the parent: card 0 is at (-280, 360), card 4 at (0, 0) and card 5 at
        // (280, 0).
        card->sceneObject->transform.SetAnchoredPosition({float(i % 3 - 1) * columns, float(1 - i / 3) * rows});
        card->ShowBack();
        // The raw pointer stays valid when the vector grows, because each card has its own
        // allocation and only its owner moves.
        AddClick(card->sceneObject, Bind<&EvDayRewardUI::OnCardClick>(this), card.get());
        if (Get("btnGetGift")->IsActive()) Reveal(*card);  // the player has finished before all cards are dealt
        cards.push_back(std::move(card));
        co_await Seconds(between);
    }
}

void EvDayRewardUI::OnCardClick(GiftCardItem* card) {
    if (card->isTurned || Day().Picks() < 1) return;
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    card->SetOrder(aboveShade);
    const ComRewardData reward = Day().Pick();
    // Only picked cards count, not revealed ones. Collect() uses this to decide whether coins fly.
    hasCoins |= reward.RewardType == ItemType::Coin;
    // Must be checked before TurnOver(), which marks this card as turned immediately.
    const bool isFirst = std::ranges::none_of(cards, &GiftCardItem::isTurned);
    if (isFirst && Get("btnAddGiftAD")->IsActive()) {
        card->TurnOver(reward);
        OfferMore(true);
    } else {
        // No further pick is on offer, so the other cards follow as soon as this one has turned.
        card->TurnOver(reward, Bind<&EvDayRewardUI::ShowOthers>(this));
    }
}

void EvDayRewardUI::OfferMore(bool isOffered) const {
    Get("objAddGiftAD")->SetActive(isOffered);
    Get("texNoAdd")->SetActive(isOffered);
}

void EvDayRewardUI::OnMorePicks() { OfferMore(false); }

void EvDayRewardUI::OnDeclineClick() {
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    ShowOthers();
}

void EvDayRewardUI::ShowOthers() {
    OfferMore(false);
    // The active button also tells DealCards() to reveal the cards that it deals from now on.
    Get("btnGetGift")->SetActive(true);
    Get<Text>("texTip")->SetWords(LangModule::Get("EvDayR_TipB"));
    Get("imgMask")->SetActive(true);
    for (const auto& card : cards)
        if (!card->isTurned) Reveal(*card);
    tasks.Run(&EvDayRewardUI::CollectLater, this);
}

// ---- back to home

/// Collects the rewards if the player does nothing for a while.
Task<> EvDayRewardUI::CollectLater() {
    co_await RealSeconds(Setting().autoGetSec);
    Collect();
}

void EvDayRewardUI::Collect() {
    const HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>();
    if (!hasCoins || !home) return CloseSelf();
    // The button and the timer can both get here. Once the coins are flying, the second call is
    // ignored, so the flight isn't restarted.
    if (coinFly) return;
    Get("objFlyCoins")->transform.SetWorldPosition(Get("btnGetGift")->transform.WorldPosition());
    Get("objUI")->SetActive(false);
    // CloseSelf is handed to the flight as its callback instead of being called here, so the
    // screen stays open for the coins.
    coinFly.emplace(*Get("objFlyCoins").Get(), *home->Get("imgIcon").Get(), Bind<&EvDayRewardUI::CloseSelf>(this));
    coinFly->StartFlyCoin();
    AudioCtrl::PlayAudio(AudioDefine::coinsSound);
}

}  // namespace watersort
