/*
 * Runs a pop-up with two offers, one paid for with coins and one earned by a video. OpenLater
 * starts three coroutines: two create the props of the offers, the third keeps the countdown up to
 * date. Price, time left and what is sold out come from SpecialGiftUIControl, so after a purchase
 * or a video the pop-up lets copies of the props fly and then redraws itself from that state in
 * ShowOffers.
 */
#include "watersort/extras/basket/special_gift_ui.h"

#include "common/widgets/ui_video_btn.h"
#include "engine/motion/tween.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/global_event_type.h"
#include "watersort/player/items/item_look.h"
#include "watersort/player/items/purse.h"

namespace watersort {

namespace {
SpecialGiftUIControl& Basket() { return SpecialGiftUIControl::Instance(); }
}  // namespace

void SpecialGiftPropItem::SetData(const ComRewardData& prop) {
    constexpr float picture = 128;
    ShowItem(Get<Image>("imgIcon"), prop.RewardType);
    Get("imgIcon")->transform.SetSize(Vec2(picture));
    Get<Text>("textPropNum")->SetWords(std::to_string(prop.RewardNum));
}

void SpecialGiftUI::Refresh() {
    Get<Text>("coinNum")->SetWords(std::to_string(Basket().GiftPrice()));
    ShowOffers();
}

// Both LoadProps tasks append to the same vector and may take turns while they wait, so the order
// in `props` says nothing about the offer. The vector only keeps the props alive.
void SpecialGiftUI::OpenLater() {
    UtilityPopUIBase::OpenLater();
    tasks.Run(&SpecialGiftUI::LoadProps, this, SpecialGiftType::coinGift);
    tasks.Run(&SpecialGiftUI::LoadProps, this, SpecialGiftType::AdGift);
    tasks.Run(&SpecialGiftUI::ShowTimeLeft, this);
}

void SpecialGiftUI::AfterOpenAnim() {
    AddClick(Get<Button>("btnExit"), Bind<&SpecialGiftUI::CloseSelf>(this));
    AddClick(Get<Button>("btnCoinGet"), Bind<&SpecialGiftUI::Buy>(this));
    // The video button reports to the control, not to this pop-up. The pop-up reacts only when the
    // control calls onAdGift.
    Get<UIVideoBtn>("btnAdGet")->playCallbacks.Add(Bind<&SpecialGiftUIControl::OnAdVideo>(&Basket()));
    Basket().onAdGift = Bind<&SpecialGiftUI::OnAdGift>(this);
}

/// Creates the props side by side; three of them stand closer together than two.
Task<> SpecialGiftUI::LoadProps(SpecialGiftType type) {
    const std::vector<ComRewardData> gifts = Basket().PropsOf(type);
    const float gap = gifts.size() == 3 ? 248 : 300;
    for (size_t i = 0; i < gifts.size(); ++i) {
        Owned<SpecialGiftPropItem> prop(new SpecialGiftPropItem());
        const Ref<Object> place = Get(type == SpecialGiftType::coinGift ? "objCoinProps" : "objAdProps");
        if (!co_await prop->Spawn("ui/MainMenu/items/SpecialGiftPropItem", place)) co_return;
        prop->SetData(gifts[i]);
        // Centres the row on its parent. Three props stand at -248, 0 and 248, two at -150 and
        // 150, and a single one at 0.
        prop->sceneObject->transform.SetAnchoredPosition({gap * (float(i) - float(gifts.size() - 1) / 2), 0});
        props.push_back(std::move(prop));
    }
}

Task<> SpecialGiftUI::ShowTimeLeft() {
    for (;;) {
        const int seconds = Basket().CurTimeCount();
        Get("textCountDown")->Parent()->SetActive(seconds > 0);  // also hides the clock icon
        Get<Text>("textCountDown")
            ->SetWords(LangModule::GetFormat("SpecialGiftCountDown", {GetMinSecStr_H(seconds, true)}));
        // The text shows whole seconds. Checking four times a second keeps each change at most
        // about a quarter of a second late.
        co_await RealSeconds(.25);
    }
}

// ---- taking props

void SpecialGiftUI::ShowOffers() {
    const bool isBought = Basket().IsSellOut(SpecialGiftType::coinGift);
    const bool isWatched = Basket().IsSellOut(SpecialGiftType::AdGift);
    // Having exactly the price is enough: with a price of 100, 99 coins are too few and 100 are
    // not.
    const bool isTooDear = Purse::CurCoinNum() < Basket().GiftPrice();
    Get<Text>("texCoinNum")->SetWords(std::to_string(Purse::CurCoinNum()));
    Get("objCoinBuy")->SetActive(!isBought);
    Get("textSellOut1")->SetActive(isBought);
    Get("objAdBuy")->SetActive(!isWatched);
    Get("textSellOut2")->SetActive(isWatched);
    if (isTooDear) SetSprite(Get<Image>("ImageCoin"), "jb_d2", "PublickBK");
    if (isBought || isTooDear) {
        SetSprite(Get<Image>("btnCoinGet"), "mvx_bth_003", "PublickBtn");
        // The sprite only makes the button look disabled; this is what stops the taps.
        Get<Image>("btnCoinGet")->takesTaps = false;
    }
    if (!isWatched) return;
    SetSprite(Get<Image>("btnAdGet"), "mvx_bth_003", "PublickBtn");
    Get<UIVideoBtn>("btnAdGet")->SetEnabled(false);
}

void SpecialGiftUI::Buy() {
    // If the purchase fails, nothing flies and the offers stay as they are.
    if (!Basket().BuyCoinGift()) return;
    MsgDispatcher::SendMessage(GlobalEventType::RefreshCoinShow);
    FlyProps("objCoinProps");
    ShowOffers();
}

void SpecialGiftUI::OnAdGift() {
    FlyProps("objAdProps");
    ShowOffers();
}

/// Lets copies of the props fly to the close button. The props themselves stay.
void SpecialGiftUI::FlyProps(std::string_view place) {
    constexpr float flying = 1, waiting = .4f;
    AudioCtrl::PlayAudio(AudioDefine::unlockSound);
    const Vec3 target = Get("btnExit")->transform.WorldPosition();
    for (Object* prop : Get(place)->Children()) {
        Object& flown = prop->Copy(sceneObject.Get());
        // The copy hangs under the pop-up's own object instead of the row, so it has to be put
        // back over its prop in world space.
        flown.transform.SetWorldPosition(prop->transform.WorldPosition());
        MoveInWorldTo(flown, target, flying).Eased(Ease::InOutCubic);
        // The flight ends after 1 second, the shrinking after 0.4 + 1 = 1.4 seconds. The copy is
        // destroyed by the one that ends last, so no tween is left working on a destroyed object.
        ScaleTo(flown, 0, flying).After(waiting).Then({&flown, [&flown] { flown.Destroy(); }});
    }
}

}  // namespace watersort
